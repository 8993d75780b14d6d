using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Host;

/// <summary>A request that is being handled: the player who sent it, its time, and what the player pays and receives.</summary>
internal sealed class Call
{
    private readonly Player? player;

    public Call(Realm realm, Player? player, string entry = "")
    {
        (Realm, this.player, Now, Entry) = (realm, player, realm.Clock(), entry);
        Goods = new Goods(this);
        Quests = new QuestBook(this);
        if (player != null) Touched.Add(player);
    }

    public Realm Realm { get; }
    public ClientDataStore Data => Realm.Data;
    public Prices Prices => new(Data);
    public Chance Chance => Realm.Chance;

    /// <summary>The player who sent the request. Refuses a request that was sent before the sign-in, because it has no player.</summary>
    public Player Player => player ?? throw new Refusal(ServerErrorCode.JWT_TOKEN_INVALID);

    /// <summary>The time in UTC. It doesn't change while the request is handled.</summary>
    public DateTime Now { get; }

    /// <summary>The value of <see cref="Now"/> in Unix milliseconds, the unit in which records store times.</summary>
    public long Time => ServerCalendar.Stamp(Now);

    /// <summary>The request's <see cref="RequestHeaders.Entry"/>. Empty if it is missing or too long.</summary>
    public string Entry { get; }

    public Goods Goods { get; }
    public QuestBook Quests { get; }

    /// <summary>All players whose state the request may have changed.</summary>
    public List<Player> Touched { get; } = [];

    /// <summary>Returns the player with this id, or null if there is no such account. Call this only within <see cref="Realm.RunAlone"/>.</summary>
    public Player? Other(ulong id)
    {
        if (id > int.MaxValue || Realm.Players.Find((int)id) is not { HasAccount: true } other) return null;
        if (!Touched.Contains(other)) Touched.Add(other);
        return other;
    }
}
