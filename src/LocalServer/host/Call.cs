using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Host;

/// <summary>One request being worked on: who asks, when, and what it gives and takes.</summary>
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

    /// <summary>The player who asks. On the paths before the sign-in there is none.</summary>
    public Player Player => player ?? throw new Refusal(ServerErrorCode.JWT_TOKEN_INVALID);

    /// <summary>UTC; it stands still while the request is worked on.</summary>
    public DateTime Now { get; }

    /// <summary>Now as records carry it: Unix ms.</summary>
    public long Time => ServerCalendar.Stamp(Now);

    /// <summary>See <see cref="RequestHeaders.Entry"/>; empty for none.</summary>
    public string Entry { get; }

    public Goods Goods { get; }
    public QuestBook Quests { get; }

    /// <summary>All whose state the request may have changed.</summary>
    public List<Player> Touched { get; } = [];

    /// <summary>Another player, for requests that run alone; nothing for an unknown id or one without an account.</summary>
    public Player? Other(ulong id)
    {
        if (id > int.MaxValue || Realm.Players.Find((int)id) is not { HasAccount: true } other) return null;
        if (!Touched.Contains(other)) Touched.Add(other);
        return other;
    }
}
