using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>All that requests share. It keeps their order: one at a time for a player, and nobody beside one that runs alone.</summary>
internal sealed class Realm : IDisposable
{
    private readonly ReaderWriterLockSlim order = new();
    private readonly Vault vault;
    private readonly ServerTables tables;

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
            Players!.ReadAll();
            Guilds!.ReadAll();
            return 0;
        });
        Players = new PlayerRegister(vault);
        Guilds = new GuildRegister(vault);
        if (!Guilds.Cards.Any())
        {
            ComputerGuilds.Found(Guilds, ComputerPlayers, ServerCalendar.Stamp(Clock()));
            SaveAll([]);
        }

        Guilds.Mark(ComputerPlayers);
    }

    public ClientDataStore Data => tables.Data;
    public Func<DateTime> Clock { get; }
    public Chance Chance { get; }
    public ServerTexts Texts => tables.Texts;
    public PlayerRegister Players { get; }
    public ComputerPlayers ComputerPlayers { get; }
    public GuildRegister Guilds { get; }
    public Trials Trials { get; } = new();

    /// <summary>For the talk, which the player must no longer hear.</summary>
    public Action<int> LeftGuild { get; set; } = static _ => { };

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

    /// <summary>Ends when all changes of these players are on disk, together with every earlier one.</summary>
    /// <param name="receipt">Saved too if anything has changed.</param>
    public Task Save(IEnumerable<Player> touched, Func<Row?>? receipt = null) =>
        Save([.. touched.SelectMany(Players.TakeChanges)], receipt);

    /// <summary>As above, for what ran alone and so may have changed what belongs to all.</summary>
    public Task SaveAll(List<Player> touched, Func<Row?>? receipt = null)
    {
        touched.ForEach(Players.Follow);
        return Save([.. touched.SelectMany(Players.TakeChanges), .. Guilds.TakeChanges()], receipt);
    }

    private Task Save(List<Row> changes, Func<Row?>? receipt)
    {
        if (changes.Count > 0 && receipt?.Invoke() is { } row) changes.Add(row);
        return vault.Save(changes);
    }

    public void Dispose()
    {
        vault.Dispose();
        order.Dispose();
    }
}
