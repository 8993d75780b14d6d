/*
 * Runs the player's duels in their modes, from saving a formation to the final score. The usual
 * path is GetStatus, which reports whether a formation is needed, then SetFormation, FindRival and
 * Finish. FindRival opens a battle that holds the opponent's id, and Finish closes that battle to
 * learn who was fought, so the two depend on the same battle kind from Duels.KindOf. GetRanking
 * and GetFormation only read, and show other players' scores and armies.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class PvPPaths
{
    private const int Ranked = 50;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetPvPStatusRequest, GetPvPStatusResponse>("/pvp/getPvPStatus", GetStatus);
        routes.Add<StartSetPvPFormationRequest, StartSetPvPFormationResponse>("/pvp/startSetFormation", StartFormation);
        routes.Add<SetPvPFormationRequest, SetPvPFormationResponse>("/pvp/setFormation", SetFormation);
        routes.AddShared<PvPMatchmakingRequest, PvPMatchmakingResponse>("/pvp/matchmaking", FindRival);
        routes.AddReport<FinishPvPRequest, FinishPvPResponse>("/pvp/finishPvP", Finish, isAlone: true);
        routes.AddShared<GetPvPTopRankingRequest, GetPvPTopRankingResponse>("/pvp/getTopRanking", GetRanking);
        routes.AddShared<GetPvPOtherFormationRequest, GetPvPOtherFormationResponse>("/pvp/getOtherFormation", GetFormation);
    }

    private static GetPvPStatusResponse GetStatus(Call call, GetPvPStatusRequest request)
    {
        // C# lets any number be cast to an enum, so an undefined type has to be refused here,
        // before it is used to choose formations.
        Refusal.Unless(Enum.IsDefined((PvPType)request.pvpType));
        // Type 0 gets the formations of Normal and TotalWar joined in one list, and any other type
        // gets only its own. The states cover both modes whatever type was requested.
        return new GetPvPStatusResponse
        {
            pvpStatus = call.Player.Modes.pvp,
            formation = SavedFormations.Of(call.Player, request.pvpType == 0
                ? [.. SavedFormationModes.Of(PvPType.Normal), .. SavedFormationModes.Of(PvPType.TotalWar)]
                : SavedFormationModes.Of((PvPType)request.pvpType)),
            pvpRecentRecord = Duels.RecordsOf(call),
            pvpType = (PvPType)request.pvpType,
            states = [StateOf(call, PvPType.Normal), StateOf(call, PvPType.TotalWar)],
        };
    }

    /// <summary>Returns the player's state in a duel mode. It tells the client whether a formation must be saved first.</summary>
    private static ServerPvPState StateOf(Call call, PvPType type) =>
        new() { type = type, state = SavedFormations.Stands(call.Player, type) ? PvPState.Progress : PvPState.SetFormation };

    /// <summary>
    /// Only checks that the week's mode is open and that a formation change is left. The count
    /// isn't lowered here but in SetFormation, so starting and then giving up costs nothing.
    /// </summary>
    private static StartSetPvPFormationResponse StartFormation(Call call, StartSetPvPFormationRequest request)
    {
        WeeklyModes.NeedOpen(call);
        Refusal.Unless(Duels.Of(call, (PvPType)request.pvpType).setFormationCount > 0);
        return new StartSetPvPFormationResponse { pvpStatus = call.Player.Modes.pvp, pvpType = (PvPType)request.pvpType };
    }

    private static SetPvPFormationResponse SetFormation(Call call, SetPvPFormationRequest request)
    {
        var (type, modes) = ((PvPType)request.pvpType, SavedFormationModes.Of((PvPType)request.pvpType));
        // A duel type can have several battle modes, each with its own formation. The mode to save
        // must be one of those that belong to the requested type.
        Refusal.Unless(modes.Contains(request.battleMode));
        // Whether this save uses up a change is decided by the first mode of the type, whichever
        // mode is being saved. If IsSpent is false, the count stays as it is. Otherwise the value
        // before the decrement is compared: 1 passes and leaves 0, while 0 is refused before
        // anything is saved.
        if (FormationChanges.IsSpent(call.Player.Formations.saved, (SavedFormationBattleMode)modes[0]))
            Refusal.Unless(Duels.Of(call, type).setFormationCount-- > 0);
        SavedFormations.Save(call, request.battleMode, request.presetId, request.characters);
        return new SetPvPFormationResponse { characters = request.characters, formation = SavedFormations.Of(call.Player, modes) };
    }

    /// <summary>Finds an opponent. If the player hasn't fought the previous opponent yet, returns the same opponent again at no cost.</summary>
    private static PvPMatchmakingResponse FindRival(Call call, PvPMatchmakingRequest request)
    {
        var type = (PvPType)request.pvpType;
        Stages.NeedOpen(call, ContentsOpenType.PvP);
        WeeklyModes.NeedOpen(call);
        Refusal.Unless(SavedFormations.Stands(call.Player, type), ServerErrorCode.NOW_BATTLE_SET_FORMATION_STATE);
        // If the last duel is still open, return the same opponent. The duel was never fought, because clients report even interrupted fights.
        var open = call.Player.Battle;
        // The subId of a duel is the opponent's id, stored by Battles.Open below. The rival is
        // null if the open battle is of another kind, including a duel of the other type, or if no
        // player is found for the id. In both cases a new opponent is picked.
        var rival = open.kind == Duels.KindOf(type) ? Everybody.Find(call, (ulong)open.subId) : null;
        if (rival == null)
        {
            rival = Opponents.Pick(call, type);
            var scene = Stages.SceneOf(call, type == PvPType.TotalWar ? SceneType.PvPBattleTotalWar : SceneType.PvPBattleNormal);
            // Opening the battle is what makes the choice last: the next matchmaking call finds
            // this rival through kind and subId, and Finish needs the same kind to close it.
            Battles.Open(call, Duels.KindOf(type), scene, presetId: 0, subId: rival.Id);
        }

        return new PvPMatchmakingResponse { opponent = Opponents.Describe(call, rival, type), pvpType = type, pvpStatus = call.Player.Modes.pvp };
    }

    private static FinishPvPResponse Finish(Call call, FinishPvPRequest request)
    {
        var (type, result) = ((PvPType)request.pvpType, (PvPResult)request.pvpResult);
        // Without this check, an undefined result would fall into the default case of the coin
        // switch below and earn 4 coins.
        Refusal.Unless(Enum.IsDefined(result));
        Duels.Of(call, type);
        // Closing returns the battle that FindRival opened. Its subId tells Duels.Finish which
        // opponent the result counts against, so the opponent comes from saved state and not from
        // the request.
        var battle = Battles.Close(call, Duels.KindOf(type));
        var changed = Duels.Finish(call, type, result, battle.subId);
        // A win pays 10 coins and a draw 6. The other defined results pay 4, so a lost duel is
        // still rewarded.
        var coins = result switch { PvPResult.Win => 10, PvPResult.Draw => 6, _ => 4 };
        call.Goods.Give(RewardType.Item, call.Data.GetItemDataItemType(ItemType.PvPCoin)!.Id, coins);
        call.Quests.Count(QuestEventType.PvPBattle);
        return new FinishPvPResponse
        {
            pvpResult = result,
            pvpStatus = call.Player.Modes.pvp,
            changedScore = changed,
            pvpRecentRecord = Duels.RecordsOf(call),
        };
    }

    private static GetPvPTopRankingResponse GetRanking(Call call, GetPvPTopRankingRequest request)
    {
        var type = (PvPType)request.pvpType;
        Duels.Of(call, type);
        // Players without a score in this mode count with the default value, so they can fill the
        // end of the list. Ties keep the order of Everybody.All, because the sort is stable, and
        // fewer than 50 players simply give a shorter list.
        var best = Everybody.All(call).OrderByDescending(one => one.Scores.GetValueOrDefault(type)).Take(Ranked).ToList();
        // Both ranker lists are built from the same sorted list, so equal positions describe the
        // same player. The caller's own rank is worked out separately and doesn't depend on being
        // among the 50.
        return new GetPvPTopRankingResponse
        {
            pvpType = type,
            myRank = Duels.RankOf(call, type),
            rankerScores = best.ConvertAll(
                one => new ServerPvpRankerScore { id = one.Id, score = one.Scores.GetValueOrDefault(type), pvpType = (int)type }),
            rankerInfos = best.ConvertAll(one => new ServerPvpRankerInfo
            {
                accountId = (ulong)one.Id, nickName = one.NameFor(call), profilePortraitId = one.PortraitId, pvpType = (int)type,
            }),
        };
    }

    private static GetPvPOtherFormationResponse GetFormation(Call call, GetPvPOtherFormationRequest request)
    {
        // The army is built once and supplies the whole reply, so the formations, heroes,
        // artifacts and pets belong together. Only the formations are narrowed to the requested
        // type.
        var (type, army) = ((PvPType)request.pvpType, Everybody.Get(call, request.opponentId).Army());
        return new GetPvPOtherFormationResponse
        {
            pvpType = type,
            formation = army.Saved.Only(SavedFormationModes.Of(type)),
            characters = army.Heroes,
            artifacts = army.Artifacts,
            pets = army.Pets,
        };
    }
}
