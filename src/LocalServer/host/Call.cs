using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Host;

/// <summary>A request that is being handled: its player, its time, and everything that it gives and takes.</summary>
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

    /// <summary>The player who sent the request. Requests before the sign-in have no player, and are refused if they need one.</summary>
    public Player Player => player ?? throw new Refusal(ServerErrorCode.JWT_TOKEN_INVALID);

    /// <summary>The time in UTC. It doesn't change while the request is handled.</summary>
    public DateTime Now { get; }

    /// <summary>The value of <see cref="Now"/> in Unix milliseconds, as records store it.</summary>
    public long Time => ServerCalendar.Stamp(Now);

    /// <summary>See <see cref="RequestHeaders.Entry"/>. Empty if the client sent none, or one that is too long.</summary>
    public string Entry { get; }

    public Goods Goods { get; }
    public QuestBook Quests { get; }

    /// <summary>All players whose state the request may have changed.</summary>
    public List<Player> Touched { get; } = [];

    /// <summary>Returns another player, or null if the id is unknown or has no account. Only for requests that run alone.</summary>
    public Player? Other(ulong id)
    {
        if (id > int.MaxValue || Realm.Players.Find((int)id) is not { HasAccount: true } other) return null;
        if (!Touched.Contains(other)) Touched.Add(other);
        return other;
    }
}
