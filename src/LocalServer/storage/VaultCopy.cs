using System.Diagnostics;
using Engine;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Storage;

/// <summary>A copy of all accounts beside their file, a few minutes old. Those who play don't wait for it.</summary>
internal sealed class VaultCopy(SqliteConnection connection, string path, TimeSpan shortestPause)
{
    /// <summary>The pauses are this many times as long as the copying, which keeps the disk busy.</summary>
    private const int Rest = 120;

    /// <summary>SQLite finds the rest of a file by its name, and takes over what belongs to an earlier one.</summary>
    private static readonly string[] parts = ["", "-wal", "-shm", "-journal"];

    private readonly TimeSpan shortestPause = shortestPause;
    private readonly Stopwatch sinceLast = Stopwatch.StartNew();
    private TimeSpan pause = shortestPause;
    private Task renewal = Task.CompletedTask;
    private volatile bool isInDoubt;

    /// <summary>The accounts were there once, and their file is gone or empty.</summary>
    public static bool IsNeededFor(string path) => File.Exists(NameOf(path)) && new FileInfo(path) is not { Exists: true, Length: > 0 };

    public bool Exists => File.Exists(NameOf(path));

    /// <summary>Keeps the damaged file under another name.</summary>
    /// <returns>False when there is no good copy; then nothing has changed.</returns>
    public static bool Restore(string path)
    {
        if (!File.Exists(NameOf(path))) return false;
        var fresh = path + ".new";
        // The journal of a copy that was cut off would empty this one.
        foreach (var part in parts) File.Delete(fresh + part);
        File.Copy(NameOf(path), fresh);
        if (!VaultFile.IsWhole(fresh))
        {
            File.Delete(fresh);
            return false;
        }

        // What the old file still had to take over is no part of the copy.
        foreach (var part in parts)
            if (File.Exists(path + part)) File.Move(path + part, $"{path}.broken{part}", overwrite: true);
        File.Move(fresh, path);
        return true;
    }

    /// <summary>Of the accounts themselves. At the next start the last good copy takes their place, and what comes after it is lost.</summary>
    public SqliteException? Damage { get; private set; }

    /// <summary>The copying has met damage. A disk that fails for a moment looks the same, so <see cref="Renew"/> must look again.</summary>
    public bool IsInDoubt => isInDoubt;

    /// <param name="onDoubt">Runs on another thread.</param>
    public void RenewWhenDue(Action onDoubt)
    {
        if (isInDoubt || !renewal.IsCompleted || sinceLast.Elapsed <= pause) return;
        renewal = Task.Factory.StartNew(() =>
        {
            if (FindDamage(CopyAside) == null) return;
            isInDoubt = true;
            onDoubt();
        }, TaskCreationOptions.LongRunning);
    }

    /// <summary>Nobody else may use the connection meanwhile.</summary>
    public void Renew()
    {
        isInDoubt = false;
        Damage = FindDamage(() =>
        {
            VaultFile.Check(connection);
            Damage = null;
            Write(connection);
        }) ?? Damage;
    }

    /// <summary>The last copy has all that was saved.</summary>
    public void End()
    {
        renewal.Wait();
        Renew();
    }

    /// <summary>SQLite takes a disk that is away for a damaged file.</summary>
    /// <returns>What is wrong with the disk; nothing when the accounts are damaged indeed.</returns>
    public Exception? TryDisk()
    {
        var fault = VaultFile.LookPatiently(() =>
        {
            using var trial = new FileStream(path + ".trial", FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            trial.WriteByte(0);
            trial.Flush(flushToDisk: true);
            lock (connection) VaultFile.Check(connection);
        });
        return fault == null ? new IOException("The disk has failed for a moment.") : VaultFile.IsDamage(fault) ? null : fault;
    }

    private SqliteException? FindDamage(Action copy)
    {
        sinceLast.Restart();
        SqliteException? damage = null;
        try
        {
            copy();
        }
        catch (SqliteException fault) when (VaultFile.IsDamage(fault))
        {
            damage = fault;
        }
        catch (Exception fault)
        {
            Log.Warning($"The accounts could not be copied: {fault.Message}");
        }

        pause = sinceLast.Elapsed * Rest > shortestPause ? sinceLast.Elapsed * Rest : shortestPause;
        sinceLast.Restart();
        return damage;
    }

    /// <summary>While others save. What they do waits in the log, and the file itself stays as it is.</summary>
    private void CopyAside()
    {
        try
        {
            lock (connection)
            {
                VaultFile.HoldStill(connection);
                if (!File.Exists(path))
                {
                    // Somebody has deleted it. Only the connection still has what was in it.
                    Write(connection);
                    return;
                }
            }

            using var still = VaultFile.ConnectToStill(path);
            VaultFile.Check(still);
            File.Delete(path + ".new"); // Of a server that was killed: it takes the room of the next one.
            if (!HasRoom()) throw new IOException("The disk has too little room.");
            Write(still);
        }
        finally
        {
            lock (connection) VaultFile.LetGo(connection);
        }
    }

    /// <summary>For the copy and what is saved meanwhile. Else it is the players who would find the disk full.</summary>
    private bool HasRoom()
    {
        try
        {
            return new DriveInfo(path).AvailableFreeSpace > 1.25 * new FileInfo(path).Length;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true; // Nobody knows, as for a shared folder on Windows, which belongs to no drive.
        }
    }

    /// <summary>The old copy stays until the new one is whole.</summary>
    private void Write(SqliteConnection source)
    {
        var fresh = path + ".new";
        File.Delete(fresh);
        try
        {
            VaultFile.Run(source, $"VACUUM INTO '{fresh.Replace("'", "''")}'");
            using var file = File.OpenWrite(fresh);
            file.Flush(flushToDisk: true);
        }
        catch (SqliteException)
        {
            // A part of a copy would only take the room that may be missing.
            File.Delete(fresh);
            throw;
        }

        File.Move(fresh, NameOf(path), overwrite: true);
    }

    private static string NameOf(string path) => path + ".copy";
}
