using Karvex.LocalServer.Content;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Host;

/// <summary>The state shared by all requests. Requests from different players run in parallel, except those that use other players' state.</summary>
internal sealed class Realm : IDisposable
{
    private readonly ReaderWriterLockSlim order = new();
    private readonly Vault vault;
    private readonly ServerTables tables;
    private readonly CurrentWeek week;

    /// <summary>The time of the last check for unused data, and a task that completes when all earlier changes are on disk.</summary>
    private (long Time, Task Saved) lastUnload = (0, Task.CompletedTask);

    /// <summary>Whether a change couldn't be saved. The state in memory is then ahead of the disk until the accounts are reloaded.</summary>
    private volatile bool isAhead;

    public Realm(GameServerOptions options)
    {
        tables = ServerTables.Of(options.Content);
        ComputerPlayers = new ComputerPlayers(Data);
        Clock = options.Clock;
        Chance = new Chance(options.Seed);
        vault = new Vault(options.DataFolder);
        vault.Recover = drop => RunAlone(() =>
        {
            drop();
            return isAhead = true;
        });
        try
        {
            week = new CurrentWeek(vault);
            Players = new PlayerRegister(vault);
            Guilds = new GuildRegister(vault);
            FillGuilds();
        }
        catch (SqliteException fault)
        {
            vault.Dispose();
            // The disk must be at fault, even if SQLite reports a corrupt database, because the vault has just checked the database.
            throw new IOException($"The accounts in {options.DataFolder} cannot be read at the moment: {fault.Message}", fault);
        }
    }

    public ClientDataStore Data => tables.Data;
    public Func<DateTime> Clock { get; }
    public Chance Chance { get; }
    public string Release => tables.Release;
    public ServerTexts Texts => tables.Texts;
    public FontCharacters FontCharacters => tables.FontCharacters;
    public PlayerRegister Players { get; }
    public ComputerPlayers ComputerPlayers { get; }
    public GuildRegister Guilds { get; }
    public SimulatedFailures SimulatedFailures { get; } = new();

    /// <summary>Whether the accounts were replaced with a backup, usually a few minutes old, when the server started.</summary>
    public bool IsRestored => vault.IsRestored;

    public Action<string> TellTrouble { set => vault.TellTrouble = value; }

    private long Now => ServerCalendar.Stamp(Clock());

    /// <summary>Called with the ids of the player and the guild when a guild has accepted the player's application.</summary>
    public Action<int, int> AcceptedByGuild { get; set; } = static (_, _) => { };

    /// <summary>Called with the player's id when a player has left a guild. The second argument is true if the player was banished.</summary>
    public Action<int, bool> LeftGuild { get; set; } = static (_, _) => { };

    /// <summary>Runs a request in parallel with requests from other players.</summary>
    public T Run<T>(Func<Player> find, Func<Player, T> work)
    {
        order.EnterReadLock();
        try
        {
            var player = find();
            lock (player) return work(player);
        }
        finally
        {
            order.ExitReadLock();
        }
    }

    /// <summary>Waits until all other requests have ended, and keeps new ones waiting while <paramref name="work"/> runs.</summary>
    public T RunAlone<T>(Func<T> work)
    {
        order.EnterWriteLock();
        try
        {
            return work();
        }
        finally
        {
            order.ExitWriteLock();
        }
    }

    /// <summary>
    /// Reloads the accounts if a change couldn't be saved, and begins a new week if the old one is over. Every ten minutes, unloads unused data.
    /// </summary>
    /// <remarks>Must be called before each request. As long as reloading fails, all requests are refused.</remarks>
    public void RunDueWork()
    {
        if (isAhead) RunAlone(ReadAgain);
        if (week.IsOver(Now)) RunAlone(SettleWeek);
        if (IsUnloadDue) RunAlone(UnloadUnused);
    }

    /// <summary>Whether the last check for unused data was more than ten minutes ago, or the clock was set back by as much.</summary>
    private bool IsUnloadDue => Math.Abs(Now - lastUnload.Time) > TimeSpan.FromMinutes(10).TotalMilliseconds;

    private bool UnloadUnused()
    {
        // Do nothing if another request has unloaded the data while this request was waiting.
        if (!IsUnloadDue) return false;
        var isOnDisk = lastUnload.Saved.IsCompletedSuccessfully;
        lastUnload = (Now, vault.Save([]));
        // All changes from before the last check are on disk. Data that hasn't been used since then has no newer changes, so it can be unloaded.
        if (isOnDisk) Players.UnloadUnused();
        return true;
    }

    private bool ReadAgain()
    {
        // Do nothing if another request has reloaded the data while this request was waiting.
        if (!isAhead) return false;
        Players.ReadAll();
        Guilds.ReadAll();
        FillGuilds();
        week.Read();
        return isAhead = false;
    }

    /// <summary>Creates the computer players' guilds if there are none: on a new server, or if they couldn't be saved before.</summary>
    private void FillGuilds()
    {
        if (!Guilds.Cards.Any())
        {
            ComputerGuilds.Found(Guilds, ComputerPlayers, Now);
            vault.Save(Guilds.FindChanges());
        }

        Guilds.Mark(ComputerPlayers);
    }

    private Task SettleWeek()
    {
        // Do nothing if another request has ended the week while this request was waiting.
        if (!week.IsOver(Now)) return Task.CompletedTask;
        var call = new Call(this, player: null);
        try
        {
            if (week.Renew(call.Time) is { } ended) WeekEnd.Settle(call, ended);
            return SaveAll(call.Touched);
        }
        catch
        {
            call.Touched.ForEach(one => one.Undo());
            Guilds.Undo();
            week.Undo();
            throw;
        }
    }

    /// <summary>Saves the changes to the data of these players.</summary>
    /// <returns>A task that completes when these and all earlier changes are on disk.</returns>
    /// <param name="receipt">Returns one more database row to save, or null. Not called if nothing has changed.</param>
    public Task Save(IEnumerable<Player> touched, Func<Row?>? receipt = null) =>
        Save([.. touched.SelectMany(Players.FindChanges)], receipt);

    /// <summary>Saves all changes that a request has made within <see cref="RunAlone"/>, to players, guilds and the current week.</summary>
    public Task SaveAll(IEnumerable<Player> touched, Func<Row?>? receipt = null) =>
        Save([.. touched.SelectMany(Players.FindAllChanges), .. Guilds.FindChanges(), .. week.FindChanges()], receipt);

    /// <param name="changes">All changes of a request. They must be complete, because the request can't be undone after this call.</param>
    private Task Save(List<Row> changes, Func<Row?>? receipt)
    {
        // This request can't be saved, because it may depend on the earlier change that couldn't be saved.
        if (isAhead) return Task.FromException(new IOException("An earlier change could not be saved."));
        if (changes.Count > 0 && receipt?.Invoke() is { } row) changes.Add(row);
        return vault.Save(changes);
    }

    public void Dispose()
    {
        vault.Dispose();
        order.Dispose();
    }
}
