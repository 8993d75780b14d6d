using Engine;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Storage;

/// <summary>Saves the state of all players and guilds. Each call to <c>Save</c> saves all its rows or none. The calls are saved in order.</summary>
/// <remarks>Waiting calls share one transaction, because the disk takes as long for many rows as for one.</remarks>
internal sealed class Vault : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly VaultBackup? backup;
    private readonly Thread writer;
    private readonly Lock gate = new();
    private readonly AutoResetEvent hasWork = new(false);
    private Batch waiting = new();
    private Task saving = Task.CompletedTask;
    private bool isClosing;

    public Vault(string? folder) : this(folder, TimeSpan.FromMinutes(1)) { }

    /// <param name="backupPause">The shortest time between two backups of the database.</param>
    public Vault(string? folder, TimeSpan backupPause)
    {
        connection = VaultFile.Open(folder, out var isRestored);
        IsRestored = isRestored;
        if (folder != null) backup = new VaultBackup(connection, connection.DataSource, backupPause);
        writer = new Thread(Write) { Name = "Vault", IsBackground = true };
        writer.Start();
    }

    /// <summary>Whether the server replaced the database with its backup, usually a few minutes old, when it started.</summary>
    public bool IsRestored { get; }

    /// <summary>Called with the key of a text that tells players why nothing can be saved.</summary>
    public Action<string> TellTrouble { get; set; } = static _ => { };

    /// <summary>Called after a failed save, with an action that drops all waiting changes.</summary>
    /// <remarks>
    /// The callback must run the action while no request is running, and then reload the state, because the memory still contains unsaved changes.
    /// </remarks>
    public Action<Action> Recover { get; set; } = static drop => drop();

    /// <summary>Saves the rows. Returns a task that completes when these rows and all earlier ones are on disk.</summary>
    public Task Save(IReadOnlyCollection<Row> rows)
    {
        // Make the in-memory updates now, because the request can't be undone any more.
        foreach (var row in rows) row.OnGiven?.Invoke();
        lock (gate)
        {
            foreach (var row in rows) waiting.Rows[(row.Owner, row.Name)] = row.Text;
            if (rows.Count > 0) hasWork.Set();
            return waiting.Rows.Count > 0 ? waiting.Saved.Task : saving;
        }
    }

    public byte[]? Read(int owner, string name)
    {
        lock (connection)
        {
            VaultFile.ForgetPages(connection);
            using var query = connection.CreateCommand();
            query.CommandText = "SELECT text FROM state WHERE owner = $owner AND name = $name";
            query.Parameters.AddWithValue("$owner", owner);
            query.Parameters.AddWithValue("$name", name);
            return (byte[]?)query.ExecuteScalar();
        }
    }

    /// <summary>Returns the rows with the given name, one for each owner.</summary>
    public List<(int Owner, byte[] Text)> ReadAll(string name)
    {
        lock (connection)
        {
            VaultFile.ForgetPages(connection);
            using var query = connection.CreateCommand();
            query.CommandText = "SELECT owner, text FROM state WHERE name = $name ORDER BY owner";
            query.Parameters.AddWithValue("$name", name);
            using var rows = query.ExecuteReader();
            var found = new List<(int, byte[])>();
            while (rows.Read()) found.Add((rows.GetInt32(0), (byte[])rows[1]));
            return found;
        }
    }

    /// <summary>Saves the last changes and closes the database.</summary>
    public void Dispose()
    {
        lock (gate) isClosing = true;
        hasWork.Set();
        writer.Join();
        backup?.End();
        connection.Dispose();
        hasWork.Dispose();
    }

    private void Write()
    {
        while (true)
        {
            hasWork.WaitOne();
            Batch batch;
            lock (gate)
            {
                (batch, waiting) = (waiting, new Batch());
                saving = batch.Rows.Count > 0 ? batch.Saved.Task : Task.CompletedTask;
                if (isClosing && batch.Rows.Count == 0) return;
                if (isClosing) hasWork.Set();
            }

            if (batch.Rows.Count > 0 || backup is { IsInDoubt: true }) Write(batch);
        }
    }

    private void Write(Batch batch)
    {
        try
        {
            // Check the database again, because the disk may only have been unreachable for a moment.
            if (backup is { Damage: not null } or { IsInDoubt: true }) lock (connection) backup.Renew();
            // Don't save to a corrupt database, because the backup will replace it at the next start, and newer changes would be lost.
            if (backup?.Damage is { } damage) throw damage;
            lock (connection) Save(batch);
            batch.Saved.SetResult();
            backup?.RenewWhenDue(onDoubt: () => hasWork.Set());
        }
        catch (Exception fault)
        {
            Recover(() => Drop(fault));
            batch.Saved.TrySetException(fault);
            // Let the waiting requests fail before reporting the error, because TryDisk can take a second.
            Tell(VaultFile.IsDamage(fault) ? backup?.TryDisk() ?? fault : fault);
        }
    }

    private void Tell(Exception fault)
    {
        Log.Error($"The accounts {VaultFile.Describe(fault, backup is { Exists: true })}");
        if (VaultFile.FindText(fault) is { } key) TellTrouble(key);
    }

    /// <summary>Drops the waiting changes, because they build on changes that were lost.</summary>
    private void Drop(Exception fault)
    {
        lock (gate)
        {
            waiting.Saved.SetException(fault);
            (waiting, saving) = (new Batch(), Task.CompletedTask);
        }
    }

    private void Save(Batch batch)
    {
        using var transaction = connection.BeginTransaction();
        using var put = connection.CreateCommand();
        put.CommandText = "INSERT OR REPLACE INTO state (owner, name, text) VALUES ($owner, $name, $text)";
        using var delete = connection.CreateCommand();
        delete.CommandText = "DELETE FROM state WHERE owner = $owner AND name = $name";
        foreach (var command in new[] { put, delete })
        {
            command.Parameters.Add("$owner", SqliteType.Integer);
            command.Parameters.Add("$name", SqliteType.Text);
        }

        put.Parameters.Add("$text", SqliteType.Blob);
        foreach (var ((owner, name), text) in batch.Rows)
        {
            var command = text == null ? delete : put;
            (command.Parameters[0].Value, command.Parameters[1].Value) = (owner, name);
            if (text != null) command.Parameters[2].Value = text;
            command.ExecuteNonQuery();
        }

        transaction.Commit();
    }

    private sealed class Batch
    {
        public Dictionary<(int Owner, string Name), byte[]?> Rows { get; } = [];

        public TaskCompletionSource Saved { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
