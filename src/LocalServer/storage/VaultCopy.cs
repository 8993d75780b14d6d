using System.Diagnostics;
using Engine;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Storage;

/// <summary>A copy of all accounts beside their file, never more than a few minutes of play behind it.</summary>
internal sealed class VaultCopy(SqliteConnection connection, string path, TimeSpan shortestPause)
{
    /// <summary>Nobody is answered meanwhile, so the pauses are this many times as long as the copying.</summary>
    private const int Rest = 1000;

    private readonly TimeSpan shortestPause = shortestPause;
    private readonly Stopwatch sinceLast = Stopwatch.StartNew();
    private TimeSpan pause = shortestPause;

    /// <summary>The accounts were there once, and their file is gone or empty.</summary>
    public static bool IsNeededFor(string path) => File.Exists(NameOf(path)) && new FileInfo(path) is not { Exists: true, Length: > 0 };

    public bool Exists => File.Exists(NameOf(path));

    /// <summary>Keeps the damaged file under another name.</summary>
    /// <returns>False when there is no good copy; then nothing has changed.</returns>
    public static bool Restore(string path)
    {
        if (!File.Exists(NameOf(path))) return false;
        var fresh = path + ".new";
        File.Copy(NameOf(path), fresh, overwrite: true);
        if (!VaultFile.IsWhole(fresh))
        {
            File.Delete(fresh);
            return false;
        }

        // What the old file still had to take over is no part of the copy.
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + part)) File.Move(path + part, $"{path}.broken{part}", overwrite: true);
        File.Move(fresh, path);
        return true;
    }

    /// <summary>Of the accounts themselves. At the next start the last good copy takes their place, and what comes after it is lost.</summary>
    public SqliteException? Damage { get; private set; }

    public void RenewWhenDue()
    {
        if (sinceLast.Elapsed > pause) Renew();
        // A disk that fails for a moment looks damaged.
        if (Damage != null) Renew();
    }

    /// <summary>The old copy stays until the new one is whole.</summary>
    public void Renew()
    {
        sinceLast.Restart();
        try
        {
            VaultFile.Check(connection);
            Damage = null;
            Write(path + ".new");
            File.Move(path + ".new", NameOf(path), overwrite: true);
        }
        catch (SqliteException fault) when (VaultFile.IsDamage(fault))
        {
            Damage = fault;
        }
        catch (Exception fault) when (fault is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The accounts could not be copied: {fault.Message}");
        }

        pause = sinceLast.Elapsed * Rest > shortestPause ? sinceLast.Elapsed * Rest : shortestPause;
        sinceLast.Restart();
    }

    /// <summary>SQLite takes a disk that is away for a damaged file.</summary>
    /// <returns>What is wrong with the disk; nothing when the accounts are damaged indeed.</returns>
    public Exception? TryDisk()
    {
        var fault = VaultFile.LookPatiently(() =>
        {
            using var trial = new FileStream(path + ".new", FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            trial.WriteByte(0);
            trial.Flush(flushToDisk: true);
            lock (connection) VaultFile.Check(connection);
        });
        return fault == null ? new IOException("The disk has failed for a moment.") : VaultFile.IsDamage(fault) ? null : fault;
    }

    private void Write(string fresh)
    {
        File.Delete(fresh);
        try
        {
            VaultFile.Run(connection, $"VACUUM INTO '{fresh.Replace("'", "''")}'");
            using var file = File.OpenWrite(fresh);
            file.Flush(flushToDisk: true);
        }
        catch (SqliteException)
        {
            // A part of a copy would only take the room that may be missing.
            File.Delete(fresh);
            throw;
        }
    }

    private static string NameOf(string path) => path + ".copy";
}
