using System.Diagnostics;
using Engine;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Storage;

/// <summary>Keeps a backup of the account database next to it, usually a few minutes old. Players don't wait for the backup.</summary>
internal sealed class VaultBackup(SqliteConnection connection, string path, TimeSpan shortestPause)
{
    /// <summary>The shortest pause after a backup, as a multiple of the backup's duration. It is needed because backups keep the disk busy.</summary>
    private const int Rest = 120;

    /// <summary>
    /// The suffixes of an SQLite database's files. Rename or delete these files together, because SQLite would apply an old log to a new database.
    /// </summary>
    private static readonly string[] parts = ["", "-wal", "-shm", "-journal"];

    private readonly TimeSpan shortestPause = shortestPause;
    private readonly Stopwatch sinceLast = Stopwatch.StartNew();
    private TimeSpan pause = shortestPause;
    private Task renewal = Task.CompletedTask;
    private volatile bool isInDoubt;

    /// <summary>Whether the database is missing or empty although there is a backup.</summary>
    public static bool IsNeededFor(string path) => File.Exists(NameOf(path)) && new FileInfo(path) is not { Exists: true, Length: > 0 };

    public bool Exists => File.Exists(NameOf(path));

    /// <summary>
    /// Replaces the database with its backup, and adds ".broken" to the names of the damaged files. Returns false if there is no usable backup.
    /// </summary>
    public static bool Restore(string path)
    {
        if (!File.Exists(NameOf(path))) return false;
        var fresh = path + ".new";
        // Delete all leftovers first, because the journal of an interrupted backup would empty the new file.
        foreach (var part in parts) File.Delete(fresh + part);
        File.Copy(NameOf(path), fresh);
        if (!VaultFile.IsWhole(fresh))
        {
            File.Delete(fresh);
            return false;
        }

        // Rename the log of the old database as well, because SQLite would apply it to the backup.
        foreach (var part in parts)
            if (File.Exists(path + part)) File.Move(path + part, $"{path}.broken{part}", overwrite: true);
        File.Move(fresh, path);
        return true;
    }

    /// <summary>The error if the database is corrupt, otherwise null. The last backup replaces a corrupt database at the next start.</summary>
    public SqliteException? Damage { get; private set; }

    /// <summary>
    /// Whether the database seemed to be corrupt during a backup. <see cref="Renew"/> checks again, because the disk may have failed for a moment.
    /// </summary>
    public bool IsInDoubt => isInDoubt;

    /// <summary>Starts a backup in the background if the last one is old enough.</summary>
    /// <param name="onDoubt">Called on another thread if the database seems to be corrupt.</param>
    public void RenewWhenDue(Action onDoubt)
    {
        if (isInDoubt || !renewal.IsCompleted || sinceLast.Elapsed <= pause) return;
        renewal = Task.Factory.StartNew(() =>
        {
            if (FindDamage(BackUpFrozen) == null) return;
            isInDoubt = true;
            onDoubt();
        }, TaskCreationOptions.LongRunning);
    }

    /// <summary>Checks the database and backs it up immediately. Nothing else may use the connection during the call.</summary>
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

    /// <summary>Waits for a running backup, and then makes a final one with all saved changes.</summary>
    public void End()
    {
        renewal.Wait();
        Renew();
    }

    /// <summary>Returns the disk error that SQLite has reported as a corrupt database, or null if the database really is corrupt.</summary>
    public Exception? TryDisk()
    {
        var fault = VaultFile.RetryCheck(() =>
        {
            using var trial = new FileStream(path + ".trial", FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            trial.WriteByte(0);
            trial.Flush(flushToDisk: true);
            lock (connection) VaultFile.Check(connection);
        });
        return fault == null ? new IOException("The disk was unreachable for a moment.") : VaultFile.IsDamage(fault) ? null : fault;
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
            Log.Warning($"The accounts could not be backed up: {fault.Message}");
        }

        pause = sinceLast.Elapsed * Rest > shortestPause ? sinceLast.Elapsed * Rest : shortestPause;
        sinceLast.Restart();
        return damage;
    }

    /// <summary>
    /// Makes a backup while the server continues to save changes. New changes stay in the write-ahead log, so that the database file doesn't change.
    /// </summary>
    private void BackUpFrozen()
    {
        try
        {
            lock (connection)
            {
                VaultFile.Freeze(connection);
                if (!File.Exists(path))
                {
                    // If the file was deleted, back it up through the open connection, which can still read the contents.
                    Write(connection);
                    return;
                }
            }

            using var frozen = VaultFile.ConnectToFrozen(path);
            VaultFile.Check(frozen);
            File.Delete(path + ".new"); // A killed server may have left this file, which would take up the space for the new backup.
            if (!HasRoom()) throw new IOException("There is too little space on the disk.");
            Write(frozen);
        }
        finally
        {
            lock (connection) VaultFile.Unfreeze(connection);
        }
    }

    /// <summary>Whether the disk has room for the backup and for the changes that are saved during the backup.</summary>
    private bool HasRoom()
    {
        try
        {
            return new DriveInfo(path).AvailableFreeSpace > 1.25 * new FileInfo(path).Length;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true; // The free space is unknown, for example on a Windows network share, which has no drive.
        }
    }

    /// <summary>Writes a new backup. The old one stays until the new one is complete.</summary>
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
            // Delete the incomplete backup, because it would only take up space on a disk that may be full.
            File.Delete(fresh);
            throw;
        }

        File.Move(fresh, NameOf(path), overwrite: true);
    }

    private static string NameOf(string path) => path + ".copy";
}
