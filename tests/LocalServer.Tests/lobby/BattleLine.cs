using Engine;
using Engine.Tests;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// A connection that randomly loses requests and responses and delays others. It records the first player's payments for battles, and the reports.
/// </summary>
internal sealed class BattleLine(GameServer server, int seed) : Relay(server)
{
    private readonly GameServer server = server;
    private readonly Random random = new(seed);

    /// <summary>Whether requests and responses may get lost or delayed. Off at first.</summary>
    public bool IsBad { get; set; }

    public int Lost { get; private set; }

    /// <summary>The number of battles whose report the server has accepted.</summary>
    public int Reported { get; private set; }

    /// <summary>
    /// For each payment id that the client has sent with the start of a battle: what was spent under this id minus refunds, and the price of the last
    /// battle that was started with it.
    /// </summary>
    public Dictionary<string, (int Spent, int Price)> Entries { get; } = [];

    /// <summary>The refused reports, and all other requests that the server considers invalid.</summary>
    public List<string> Refusals { get; } = [];

    private Player Player => server.Realm.Players.Find(1)!;

    protected override TestAnswer Pass(TestRequest request)
    {
        var luck = IsBad ? random.Next(100) : 100;
        if (luck < 10) return Lose();
        if (luck < 20) Thread.Sleep(random.Next(100));
        var answer = AskAndNote(request);
        return luck is >= 20 and < 30 ? Lose() : answer;
    }

    private TestAnswer Lose()
    {
        Lost++;
        return 502;
    }

    private string AskAndNote(TestRequest request)
    {
        var (before, purse) = (Player.Battle.kind, CountEntries());
        var answer = Ask(request);
        var battle = Player.Battle;
        if (request.Headers[RequestHeaders.Entry] is { Length: > 0 } entry)
        {
            // A duel that was started with another payment id is already paid for, because its opponent was kept.
            var isFree = battle.purse == EntryPayment.None || battle.entry != entry;
            Entries[entry] = (Entries.GetValueOrDefault(entry).Spent + purse - CountEntries(), isFree ? 0 : battle.price);
        }

        var isReport = request.Path.Contains("/finish", StringComparison.OrdinalIgnoreCase) || request.Path.Contains("/clear");
        var code = (ServerErrorCode)RecordJson.Read<HttpResponse>(answer).errorCode;
        if (code == ServerErrorCode.INVALID_REQUEST || (isReport && code != 0)) Refusals.Add($"{request.Path}: {code}");
        else if (isReport && before != BattleKind.None && battle.kind == BattleKind.None) Reported++;
        return answer;
    }

    private int CountEntries() => Player.Account.entrancePoint + Player.Modes.dailyDungeons.Sum(static one => one.entranceCount)
        + Player.Modes.alchemistFormations.Sum(static one => one.entranceCount) + Player.Modes.pvp.Sum(static one => one.entranceCount)
        + server.Realm.Guilds.All.Sum(static guild => guild.memberRaids.Sum(static one => one.entranceCount))
        + (Player.Contacts.unfoughtBoss == 0 ? 0 : 1); // The guild refunds this attempt later.
}
