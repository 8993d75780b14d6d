using System.Diagnostics;
using Engine;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Storage;

/// <summary>The file with the accounts on its way into use: opened, checked, and replaced by its copy when it is damaged.</summary>
internal static class VaultFile
{
    private const int SecondsToWait = 2;
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    // Result codes of SQLite.
    private const int MayNot = 3, IsLocked = 5, IsReadOnly = 8, Damaged = 11, IsFull = 13, CannotOpen = 14, IsNoDatabase = 26;

    /// <param name="isRestored">The copy has taken the place of the file.</param>
    /// <returns>A database that is whole and can be written. One without a folder lasts as long as the connection.</returns>
    public static SqliteConnection Open(string? folder, out bool isRestored)
    {
        isRestored = false;
        if (folder == null) return Connect(":memory:");
        try
        {
            var path = Path.Combine(MakeFolder(folder), "players.db");
            try
            {
                // SQLite would speak of a fault of the disk.
                if (new FileInfo(path) is { Exists: true, IsReadOnly: true }) throw new UnauthorizedAccessException();
                if (VaultCopy.IsNeededFor(path)) throw new SqliteException("The file is missing or empty.", Damaged);
                return Connect(path);
            }
            catch (SqliteException fault) when (IsDamage(fault))
            {
                // What has come since the copy would be lost.
                if (!VaultCopy.IsNeededFor(path) && ConnectAfterAll(path) is { } connection) return connection;
                isRestored = VaultCopy.Restore(path);
                if (!isRestored) throw;
                Log.Warning($"{path} cannot be used: {fault.Message} Its copy takes its place.");
                return Connect(path);
            }
        }
        catch (Exception fault) when (fault is SqliteException or UnauthorizedAccessException)
        {
            throw new IOException($"The accounts in {folder} {Describe(fault)}", fault);
        }
    }

    /// <summary>Key of the text for those who play; nothing when they can do nothing about it.</summary>
    public static string? FindText(Exception fault) =>
        fault is SqliteException { SqliteErrorCode: IsFull } ? "DiskFull" : IsDamage(fault) ? "AccountsDamaged" : null;

    /// <summary>What has happened to the accounts, and what can be done about it. To remove them is never the way.</summary>
    /// <param name="hasCopy">One that the next start will look at.</param>
    public static string Describe(Exception fault, bool hasCopy = false) => fault switch
    {
        SqliteException { SqliteErrorCode: IsLocked } => "are in use; does the game run already?",
        SqliteException { SqliteErrorCode: IsFull } => "cannot be saved: the disk is full. Make some room on it.",
        UnauthorizedAccessException or SqliteException { SqliteErrorCode: MayNot or IsReadOnly or CannotOpen } =>
            "cannot be written by this user. Make the folder and its files your own, with the right to write; the accounts stay as they are.",
        SqliteException known when IsDamage(known) && hasCopy =>
            "are damaged, and nothing more is saved. At the next start a copy that is a few minutes old takes their place.",
        SqliteException known when IsDamage(known) =>
            "are damaged, and there is no good copy of them. Nothing was changed; put players.db back if you have it in a backup.",
        _ => $"are out of reach: {fault.Message}",
    };

    /// <summary>Reads all there is. A page may be whole as a part of the file and yet hold nonsense.</summary>
    public static void Check(SqliteConnection connection)
    {
        ForgetPages(connection);
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA quick_check(1)";
        if (command.ExecuteScalar() is not "ok") throw new SqliteException("Its pages do not fit together.", Damaged);
        // Every text is JSON, perhaps below a first line with a key.
        command.CommandText = """
            SELECT count(*) FROM (SELECT CAST(text AS TEXT) AS text FROM state) WHERE NOT json_valid(substr(text, instr(text, char(10)) + 1))
            """;
        if (command.ExecuteScalar() is not 0L) throw new SqliteException("It holds nonsense.", Damaged);
    }

    /// <summary>The next ones come from the disk. What a failing one has given would else be believed for ever.</summary>
    public static void ForgetPages(SqliteConnection connection) => Run(connection, "PRAGMA shrink_memory");

    /// <summary>What a disk gives that fails for a moment looks like damage. So it gets a second to come back.</summary>
    /// <param name="look">Fails when something is wrong.</param>
    /// <returns>What is still wrong at the end, if anything.</returns>
    public static Exception? LookPatiently(Action look)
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

    /// <summary>From now on nothing is written into the file, only into its log.</summary>
    public static void HoldStill(SqliteConnection connection)
    {
        Run(connection, "PRAGMA wal_autocheckpoint = 0");
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA wal_checkpoint(TRUNCATE)";
        if (command.ExecuteScalar() is not 0L) throw new SqliteException("The log is in use.", IsLocked);
    }

    /// <summary>The next change takes the log over into the file again.</summary>
    public static void LetGo(SqliteConnection connection) => Run(connection, "PRAGMA wal_autocheckpoint = 1000");

    /// <summary>
    /// Reads the file alone, past the lock and the log of the connection that uses it. Only for as long as that <see cref="HoldStill">holds it
    /// still</see>: else what is read does not fit together.
    /// </summary>
    public static SqliteConnection ConnectToStill(string path)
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

    /// <returns>Nothing when the file is damaged indeed.</returns>
    private static SqliteConnection? ConnectAfterAll(string path)
    {
        SqliteConnection? connection = null;
        var fault = LookPatiently(() => connection = Connect(path));
        return fault == null || IsDamage(fault) ? connection : throw fault;
    }

    /// <summary>A second server would not see what this one keeps in memory, so the file is locked.</summary>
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
            // Shows now, and not with the first request, whether anything can be saved.
            Run(connection, "PRAGMA user_version = 1");
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Closed to other users of the machine: a guest's id is all that it takes to sign in as the guest.</summary>
    private static string MakeFolder(string path)
    {
        var folder = Directory.CreateDirectory(path);
        if (!OperatingSystem.IsWindows()) folder.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        return folder.FullName;
    }
}
