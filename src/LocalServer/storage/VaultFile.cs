using System.Diagnostics;
using Engine;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Storage;

/// <summary>Opens and checks the account database, and replaces it with its backup if it is corrupt.</summary>
internal static class VaultFile
{
    private const int SecondsToWait = 2;
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    // SQLite result codes.
    private const int NoPermission = 3, IsLocked = 5, IsReadOnly = 8, Damaged = 11, IsFull = 13, CannotOpen = 14, IsNoDatabase = 26;

    /// <summary>Opens the account database and makes sure that it is intact and writable. Without a folder, the database is only in memory.</summary>
    /// <param name="isRestored">Whether the backup has replaced the database.</param>
    public static SqliteConnection Open(string? folder, out bool isRestored)
    {
        isRestored = false;
        if (folder == null) return Connect(":memory:");
        try
        {
            var path = Path.Combine(MakeFolder(folder), "players.db");
            try
            {
                // Check this first, because SQLite would report a read-only file as a disk error.
                if (new FileInfo(path) is { Exists: true, IsReadOnly: true }) throw new UnauthorizedAccessException();
                if (VaultBackup.IsNeededFor(path)) throw new SqliteException("The file is missing or empty.", Damaged);
                return Connect(path);
            }
            catch (SqliteException fault) when (IsDamage(fault))
            {
                // Try to open the database again before restoring the backup, because all changes since the backup would be lost.
                if (!VaultBackup.IsNeededFor(path) && ConnectAfterAll(path) is { } connection) return connection;
                isRestored = VaultBackup.Restore(path);
                if (!isRestored) throw;
                Log.Warning($"{path} cannot be used: {fault.Message} It was replaced with its backup.");
                return Connect(path);
            }
        }
        catch (Exception fault) when (fault is SqliteException or UnauthorizedAccessException)
        {
            throw new IOException($"The accounts in {folder} {Describe(fault)}", fault);
        }
    }

    /// <summary>Returns the key of the text that tells players about the fault, or null if there is none.</summary>
    public static string? FindText(Exception fault) =>
        fault is SqliteException { SqliteErrorCode: IsFull } ? "DiskFull" : IsDamage(fault) ? "AccountsDamaged" : null;

    /// <summary>Describes what has happened to the accounts and what the user can do. The text must never advise deleting them.</summary>
    /// <param name="hasBackup">Whether there is a backup that the next start will try.</param>
    public static string Describe(Exception fault, bool hasBackup = false) => fault switch
    {
        SqliteException { SqliteErrorCode: IsLocked } => "are in use; is the game already running?",
        SqliteException { SqliteErrorCode: IsFull } => "cannot be saved: the disk is full. Free some space on it.",
        UnauthorizedAccessException or SqliteException { SqliteErrorCode: NoPermission or IsReadOnly or CannotOpen } =>
            "cannot be written by this user. Give this user write permission for the folder and its files. The accounts are unchanged.",
        SqliteException known when IsDamage(known) && hasBackup =>
            "are damaged, and changes are no longer saved. At the next start a copy that is a few minutes old replaces them.",
        SqliteException known when IsDamage(known) =>
            "are damaged, and there is no good copy of them. Nothing was changed. If you have a backup of players.db, restore it.",
        _ => $"cannot be used: {fault.Message}",
    };

    /// <summary>
    /// Throws a <see cref="SqliteException"/> if the database is corrupt. Also checks every text value, because an intact page can contain garbage.
    /// </summary>
    public static void Check(SqliteConnection connection)
    {
        ForgetPages(connection);
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA quick_check(1)";
        if (command.ExecuteScalar() is not "ok") throw new SqliteException("Some of its pages are corrupt.", Damaged);
        // Every text must be valid JSON. In some rows, a line with a key precedes the JSON.
        command.CommandText = """
            SELECT count(*) FROM (SELECT CAST(text AS TEXT) AS text FROM state) WHERE NOT json_valid(substr(text, instr(text, char(10)) + 1))
            """;
        if (command.ExecuteScalar() is not 0L) throw new SqliteException("It contains invalid data.", Damaged);
    }

    /// <summary>Empties the page cache, which may contain wrong data from a failing disk. The next reads come from the disk.</summary>
    public static void ForgetPages(SqliteConnection connection) => Run(connection, "PRAGMA shrink_memory");

    /// <summary>Retries a check for up to a second, because disk errors can be temporary.</summary>
    /// <param name="look">The check. It must throw if something is wrong.</param>
    /// <returns>The last error, or null if the check succeeded.</returns>
    public static Exception? RetryCheck(Action look)
    {
        for (var time = Stopwatch.StartNew(); ; Thread.Sleep(patience / 20))
        {
            try
            {
                look();
                return null;
            }
            catch (Exception fault) when (fault is SqliteException or IOException or UnauthorizedAccessException)
            {
                if (time.Elapsed > patience) return fault;
            }
        }
    }

    /// <summary>Writes the write-ahead log into the database file. Then keeps new changes in the log, so that the file stays the same.</summary>
    public static void Freeze(SqliteConnection connection)
    {
        Run(connection, "PRAGMA wal_autocheckpoint = 0");
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA wal_checkpoint(TRUNCATE)";
        if (command.ExecuteScalar() is not 0L) throw new SqliteException("The log is in use.", IsLocked);
    }

    /// <summary>Ends <see cref="Freeze"/>: SQLite again writes the log into the database file whenever the log gets long.</summary>
    public static void Unfreeze(SqliteConnection connection) => Run(connection, "PRAGMA wal_autocheckpoint = 1000");

    /// <summary>
    /// Opens the database file for reading while another connection uses it. Call <see cref="Freeze"/> first, so that the file doesn't change.
    /// </summary>
    public static SqliteConnection ConnectToFrozen(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = $"file:{Uri.EscapeDataString(path)}?immutable=1", Mode = SqliteOpenMode.ReadOnly, Pooling = false,
        }.ToString());
        connection.Open();
        return connection;
    }

    public static bool IsWhole(string path)
    {
        try
        {
            Connect(path).Dispose();
            return true;
        }
        catch (SqliteException fault) when (IsDamage(fault))
        {
            return false;
        }
    }

    public static void Run(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    public static bool IsDamage(Exception fault) => fault is SqliteException { SqliteErrorCode: Damaged or IsNoDatabase };

    /// <summary>Tries for another second to open the database. Returns null if the database really is corrupt.</summary>
    private static SqliteConnection? ConnectAfterAll(string path)
    {
        SqliteConnection? connection = null;
        var fault = RetryCheck(() => connection = Connect(path));
        return fault == null || IsDamage(fault) ? connection : throw fault;
    }

    /// <summary>Opens the database and locks it, because another server wouldn't see the state that this one keeps in memory.</summary>
    private static SqliteConnection Connect(string source)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = source, Pooling = false, DefaultTimeout = SecondsToWait,
        }.ToString());
        try
        {
            connection.Open();
            Run(connection, "PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
            Run(connection, "CREATE TABLE IF NOT EXISTS state (owner INTEGER, name TEXT, text BLOB, PRIMARY KEY (owner, name))");
            Check(connection);
            // Write something now, so that a read-only database or a full disk causes an error here and not at the first request.
            Run(connection, "PRAGMA user_version = 1");
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Creates the folder. Only the current user can read it (except on Windows), because it contains guest ids, which are enough to sign in.
    /// </summary>
    private static string MakeFolder(string path)
    {
        var folder = Directory.CreateDirectory(path);
        if (!OperatingSystem.IsWindows()) folder.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        return folder.FullName;
    }
}
