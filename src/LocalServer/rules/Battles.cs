using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>A started battle is a ticket for one report. Whoever starts another one before has abandoned it.</summary>
internal static class Battles
{
    /// <param name="isGoingOn">Blows have fallen in it before: it has been paid for, as has one that was begun under the same entry.</param>
    public static ServerStageBattle Open(
        Call call, BattleKind kind, int sceneId, int presetId, int difficulty = 0, int subId = 0, bool isGoingOn = false)
    {
        var battle = call.Player.Battle;
        FirstNight.SendPresents(call, sceneId);
        var isSame = IsUnfought(call) && (battle.kind, battle.sceneId, battle.subId) == (kind, sceneId, subId) && !IsOtherPurse(battle, presetId);
        if (!isSame) GiveBack(call, isReplaced: true);
        (battle.kind, battle.sceneId, battle.presetId, battle.difficulty, battle.subId) = (kind, sceneId, presetId, difficulty, subId);
        (battle.started, battle.isEntryGone) = (call.Time, false);
        if (!isSame) Begin(call, battle, isGoingOn);
        Keep(call.Player, "", default, []);
        return new ServerStageBattle { token = battle.token, sceneId = sceneId };
    }

    private static void Begin(Call call, OpenBattle battle, bool isGoingOn)
    {
        (battle.token, battle.entry, battle.purse, battle.isPaid) = (PlayerRegister.MakeToken(), call.Entry, EntryPurse.None, false);
        if (!isGoingOn) BattleEntries.Pay(call, battle);
    }

    /// <summary>Its start may have been answered, but the answer was lost, or the program ended before the first blow.</summary>
    public static bool IsUnfought(Call call) =>
        call.Entry.Length > 0 && call.Player.Battle.entry == call.Entry && call.Player.Battle.kind != BattleKind.None;

    /// <summary>Each squad of the cellar has entries of its own.</summary>
    private static bool IsOtherPurse(OpenBattle battle, int presetId) => battle.kind == BattleKind.AlchemistDungeon && battle.presetId != presetId;

    /// <summary>The client does not know of the battle. The rival of a duel waits for it.</summary>
    /// <param name="isReplaced">The client wants another battle.</param>
    public static void GiveBack(Call call, bool isReplaced = false)
    {
        var isDuel = call.Player.Battle.kind is BattleKind.PvP or BattleKind.TotalWar;
        if (IsUnfought(call) && (isReplaced || !isDuel)) BattleEntries.GiveBack(call, call.Player.Battle);
    }

    /// <summary>The answer to this very report, if it has been given since the last battle began.</summary>
    public static byte[]? FindAnswer(Player player, string path, ReadOnlyMemory<byte> report) =>
        player.Reported is { answer.Length: > 0 } last && last.path == path && report.Span.SequenceEqual(last.report) ? last.answer : null;

    public static byte[] Keep(Player player, string path, ReadOnlyMemory<byte> report, byte[] answer)
    {
        var last = player.Reported;
        (last.path, last.report, last.answer) = (path, report.ToArray(), answer);
        return answer;
    }

    /// <summary>The client has lost its ticket with the rest of an interrupted run.</summary>
    public static ServerStageBattle Reopen(Call call)
    {
        call.Player.Battle.token = PlayerRegister.MakeToken();
        return new ServerStageBattle { token = call.Player.Battle.token, sceneId = call.Player.Battle.sceneId };
    }

    /// <summary>A battle of that kind can no longer be reported.</summary>
    public static void Abandon(Player player, BattleKind kind)
    {
        if (player.Battle.kind == kind) (player.Battle.kind, player.Battle.token) = (BattleKind.None, "");
    }

    /// <summary>Gives the battle as it was started.</summary>
    public static OpenBattle Close(Call call, BattleKind kind, string token)
    {
        Refusal.Unless(call.Player.Battle.token == token && token.Length > 0);
        return Close(call, kind);
    }

    /// <summary>For the kinds whose report brings no token.</summary>
    public static OpenBattle Close(Call call, BattleKind kind)
    {
        var battle = call.Player.Battle;
        Refusal.Unless(battle.kind == kind);
        var closed = new OpenBattle
        {
            kind = kind,
            sceneId = battle.sceneId,
            presetId = battle.presetId,
            difficulty = battle.difficulty,
            subId = battle.subId,
            started = battle.started,
            isEntryGone = battle.isEntryGone,
        };
        Abandon(call.Player, kind);
        return closed;
    }
}
