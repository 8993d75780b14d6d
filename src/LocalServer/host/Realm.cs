using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Host;

/// <summary>All that requests share. It keeps their order: one at a time for a player, and nobody beside one that runs alone.</summary>
internal sealed class Realm : IDisposable
{
    private readonly ReaderWriterLockSlim order = new();
    private readonly Vault vault;
    private readonly ServerTables tables;
    private readonly CurrentWeek week;

    /// <summary>When what nobody needs last left the memory, and whether all that was saved until then is on disk.</summary>
    private (long Time, Task Saved) lastLook = (0, Task.CompletedTask);

    /// <summary>A change could not be saved. What is in memory builds on it until the accounts are read again.</summary>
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
            // The accounts were whole a moment ago, whatever SQLite says now.
            vault.Dispose();
            throw new IOException($"The accounts in {options.DataFolder} cannot be read at the moment: {fault.Message}", fault);
        }
    }

    public ClientDataStore Data => tables.Data;
    public Func<DateTime> Clock { get; }
    public Chance Chance { get; }
    public ServerTexts Texts => tables.Texts;
    public PlayerRegister Players { get; }
    public ComputerPlayers ComputerPlayers { get; }
    public GuildRegister Guilds { get; }
    public Trials Trials { get; } = new();

    /// <summary>The accounts were damaged and are as of some minutes earlier.</summary>
    public bool IsRestored => vault.IsRestored;

    public Action<string> TellTrouble { set => vault.TellTrouble = value; }

    private long Now => ServerCalendar.Stamp(Clock());

    /// <summary>For the talk, which the player must no longer hear. Told whether the player was sent home.</summary>
    public Action<int, bool> LeftGuild { get; set; } = static (_, _) => { };

    /// <summary>Runs beside the requests of other players.</summary>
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
    /// Before every request: the first one after a failure goes on from what is on disk, and is refused as long as that cannot be read. The
    /// first one of a new week finds the old one settled, whoever it is from.
    /// </summary>
    public void KeepUp()
    {
        if (isAhead) RunAlone(ReadAgain);
        if (week.IsOver(Now)) RunAlone(SettleWeek);
        if (IsTimeToForget) RunAlone(ForgetUnwanted);
    }

    /// <summary>Every ten minutes, also after the clock was set back.</summary>
    private bool IsTimeToForget => Math.Abs(Now - lastLook.Time) > TimeSpan.FromMinutes(10).TotalMilliseconds;

    private bool ForgetUnwanted()
    {
        // Another request may have waited for the same.
        if (!IsTimeToForget) return false;
        var isOnDisk = lastLook.Saved.IsCompletedSuccessfully;
        lastLook = (Now, vault.Save([]));
        // What nobody has looked at since the last time has not changed since then, either.
        if (isOnDisk) Players.ForgetUnwanted();
        return true;
    }

    private bool ReadAgain()
    {
        // Another request may have waited for the same.
        if (!isAhead) return false;
        Players.ReadAll();
        Guilds.ReadAll();
        FillGuilds();
        week.Read();
        return isAhead = false;
    }

    /// <summary>A new server has none, and still none when the first ones could not be saved.</summary>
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
        // Another request may have waited for the same.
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

    /// <summary>Ends when all changes of these players are on disk, together with every earlier one.</summary>
    /// <param name="receipt">Saved too if anything has changed.</param>
    public Task Save(IEnumerable<Player> touched, Func<Row?>? receipt = null) =>
        Save([.. touched.SelectMany(Players.FindChanges)], receipt);

    /// <summary>As above, for what ran alone and so may have changed what belongs to all.</summary>
    public Task SaveAll(IEnumerable<Player> touched, Func<Row?>? receipt = null) =>
        Save([.. touched.SelectMany(Players.FindAllChanges), .. Guilds.FindChanges(), .. week.FindChanges()], receipt);

    /// <param name="changes">To find them may fail, and then they are undone. Nothing counts as saved before the vault has them all.</param>
    private Task Save(List<Row> changes, Func<Row?>? receipt)
    {
        // Whoever had begun before the failure was known.
        if (isAhead) return Task.FromException(new IOException("What this builds on could not be saved."));
        if (changes.Count > 0 && receipt?.Invoke() is { } row) changes.Add(row);
        return vault.Save(changes);
    }

    public void Dispose()
    {
        vault.Dispose();
        order.Dispose();
    }
}
