using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Manages the player's open battle. Its result can be reported once. Starting another battle abandons the open one.</summary>
internal static class Battles
{
    /// <summary>Starts a battle, or returns the open battle if the same battle was started with the same entry id.</summary>
    /// <param name="isGoingOn">Whether the player resumes a battle that is already paid for.</param>
    public static ServerStageBattle Open(
        Call call, BattleKind kind, int sceneId, int presetId, int difficulty = 0, int subId = 0, bool isGoingOn = false)
    {
        var battle = call.Player.Battle;
        TutorialBattle.SendPresents(call, sceneId);
        var isSame = IsUnfought(call) && (battle.kind, battle.sceneId, battle.subId) == (kind, sceneId, subId) && !IsFromOtherSquad(battle, presetId);
        if (!isSame) GiveBack(call, isReplaced: true);
        (battle.kind, battle.sceneId, battle.presetId, battle.difficulty, battle.subId) = (kind, sceneId, presetId, difficulty, subId);
        (battle.started, battle.isEntryGone) = (isGoingOn ? battle.started : call.Time, false);
        if (!isSame) Begin(call, battle, isGoingOn);
        Keep(call.Player, "", default, []);
        return new ServerStageBattle { token = battle.token, sceneId = sceneId };
    }

    private static void Begin(Call call, OpenBattle battle, bool isGoingOn)
    {
        (battle.token, battle.entry, battle.purse, battle.isPaid) = (PlayerRegister.MakeToken(), call.Entry, EntryPayment.None, false);
        if (!isGoingOn) BattleEntries.Pay(call, battle);
    }

    /// <summary>Whether the open battle was started with the entry id of this request and hasn't been fought yet.</summary>
    /// <remarks>This happens if the first response was lost, or if the program ended before the first fight.</remarks>
    public static bool IsUnfought(Call call) =>
        call.Entry.Length > 0 && call.Player.Battle.entry == call.Entry && call.Player.Battle.kind != BattleKind.None;

    /// <summary>Whether the open battle uses another squad's attempts. Only the alchemist's dungeon has attempts for each squad.</summary>
    private static bool IsFromOtherSquad(OpenBattle battle, int presetId) => battle.kind == BattleKind.AlchemistDungeon && battle.presetId != presetId;

    /// <summary>Refunds the price of an open battle that was never fought. Duels stay open, so that the player keeps the same opponent.</summary>
    /// <param name="isReplaced">Whether another battle replaces the open one. If so, even duels are refunded.</param>
    public static void GiveBack(Call call, bool isReplaced = false)
    {
        var isDuel = call.Player.Battle.kind is BattleKind.PvP or BattleKind.TotalWar;
        if (IsUnfought(call) && (isReplaced || !isDuel)) BattleEntries.GiveBack(call, call.Player.Battle);
    }

    /// <summary>Returns the saved response if exactly this report has been handled since the last battle began, otherwise null.</summary>
    public static byte[]? FindResponse(Player player, string path, ReadOnlyMemory<byte> report) =>
        player.Reported is { answer.Length: > 0 } last && last.path == path && report.Span.SequenceEqual(last.report) ? last.answer : null;

    public static byte[] Keep(Player player, string path, ReadOnlyMemory<byte> report, byte[] response)
    {
        var last = player.Reported;
        (last.path, last.report, last.answer) = (path, report.ToArray(), response);
        return response;
    }

    /// <summary>Gives the open battle a new token, because the client lost the old token when the battle was interrupted.</summary>
    public static ServerStageBattle Reopen(Call call)
    {
        call.Player.Battle.token = PlayerRegister.MakeToken();
        return new ServerStageBattle { token = call.Player.Battle.token, sceneId = call.Player.Battle.sceneId };
    }

    /// <summary>Ends the open battle if it is of the given kind, so that it can't be reported any more.</summary>
    public static void Abandon(Player player, BattleKind kind)
    {
        if (player.Battle.kind == kind) (player.Battle.kind, player.Battle.token) = (BattleKind.None, "");
    }

    /// <summary>Ends the open battle and returns a copy of its data.</summary>
    public static OpenBattle Close(Call call, BattleKind kind, string token)
    {
        Refusal.Unless(call.Player.Battle.token == token && token.Length > 0);
        return Close(call, kind);
    }

    /// <summary>Ends the open battle and returns a copy of its data. Use this for battles whose reports contain no token.</summary>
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
