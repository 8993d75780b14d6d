using Engine;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>All that requests share. It keeps their order: one at a time for a player, and nobody beside one that runs alone.</summary>
internal sealed class Realm : IDisposable
{
    private readonly ReaderWriterLockSlim order = new();
    private readonly Vault vault;

    public Realm(GameServerOptions options)
    {
        var content = new ContentIndex(options.Content);
        Data = ClientDataStore.Read(key => content.TryFind(key, out var file) ? new TextAsset(file.Name, file.ReadText()) : null);
        Clock = options.Clock;
        Chance = new Chance(options.Seed);
        vault = new Vault(options.DataFolder);
        vault.Recover = drop => RunAlone(() =>
        {
            drop();
            Players!.ReadAll();
            return 0;
        });
        Players = new PlayerRegister(vault);
    }

    public ClientDataStore Data { get; }
    public Func<DateTime> Clock { get; }
    public Chance Chance { get; }
    public PlayerRegister Players { get; }
    public Trials Trials { get; } = new();

    /// <summary>Beside the requests of other players.</summary>
    public T Run<T>(Player player, Func<T> work)
    {
        order.EnterReadLock();
        try
        {
            lock (player) return work();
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
    public Task Save(IEnumerable<Player> touched) => vault.Save([.. touched.SelectMany(player => player.TakeChanges())]);

    public void Dispose()
    {
        vault.Dispose();
        order.Dispose();
    }
}
