/*
 * Runs the alchemist dungeon, a chain of nodes that a player clears in order with squads that must
 * be locked first. Confirm locks the squads, Start opens a battle for the node after the last
 * cleared one, and Finish closes it, saves the progress and offers buff cards. Select or Skip then
 * answers that offer, Delete drops a buff that was taken, and Reset starts the run over for gems.
 * The state is kept in the player's Modes, and the rules for squads and cards are in Alchemy.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class AlchemistPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetAlchemistDungeonRequest, GetAlchemistDungeonResponse>("/battle/getAlchemistDungeon", Get);
        routes.Add<ContinueAlchemistDungeonRequest, StartAlchemistDungeonDungeonResponse>("/battle/startAlchemistDungeon", Start);
        routes.AddReport<FinishAlchemistDungeonRequest, FinishAlchemistDungeonResponse>("/battle/finishAlchemistDungeon", Finish);
        routes.Add<ConfirmAlchemistDungeonFormationRequest, ConfirmAlchemistDungeonFormationResponse>(
            "/battle/confirmAlchemistDungeonFormation", Confirm);
        routes.Add<ResetAlchemistDungeonRequest, ResetAlchemistDungeonResponse>("/character/resetAlchemistDungeon", Reset);
        routes.Add<SelectAlchemistDungeonBuffRequest, SelectAlchemistDungeonBuffResponse>("/character/selectAlchemistDungeonBuff", Select);
        routes.Add<SkipAlchemistBuffSelectRequest, SkipAlchemistBuffSelectResponse>("/character/skipAlchemistBuffSelect", Skip);
        routes.Add<DeleteAlchemistDungeonBuffRequest, DeleteAlchemistDungeonBuffResponse>("/character/deleteAlchemistDungeonBuff", Delete);
    }

    private static GetAlchemistDungeonResponse Get(Call call, GetAlchemistDungeonRequest request) => new()
    {
        alchemistDungeon = call.Player.Modes.alchemist,
        alchemistDungeonFormations = Alchemy.Squads(call),
        advertisementRewards = call.Player.Trade.adverts,
        alchemistDungeonBuffs = call.Player.Modes.alchemistBuffs,
        alchemistDungeonDrawnBuffs = call.Player.Modes.alchemistOffers,
    };

    /// <summary>Starts a battle. An interrupted battle can be continued without paying again.</summary>
    private static StartAlchemistDungeonDungeonResponse Start(Call call, ContinueAlchemistDungeonRequest request)
    {
        // Continuing works just when the open battle is of this kind. Otherwise the request falls
        // through and is handled as a new start, with all its checks.
        if (request.isContinue && call.Player.Battle is { kind: BattleKind.AlchemistDungeon } battle)
            return Enter(call, battle.subId, Battles.Reopen(call), Alchemy.Squad(call, battle.presetId));
        Stages.NeedOpen(call, ContentsOpenType.AlchemistDungeon);
        WeeklyModes.NeedOpen(call);
        var squad = Alchemy.Squad(call, request.presetId);
        // The squad gets locked through Confirm, so a start before that is refused with its own
        // error code.
        Refusal.Unless(squad.locked, ServerErrorCode.NO_SET_ALCHEMIST_FULL_SQUAD_MEMBER);
        // The next node is the last cleared one plus one. After node 4 this looks up node 5, and
        // if there is no such row, the dungeon is finished and the start is refused.
        var node = call.Data.GetAlchemistNodeData(call.Player.Modes.alchemist.clearNodeId + 1) ?? throw new Refusal();
        // The node's id is stored as the battle's subId, which is how Finish and a continued start
        // know the node again.
        return Enter(call, node.Id, Battles.Open(call, BattleKind.AlchemistDungeon, node.SceneId, request.presetId, subId: node.Id), squad);
    }

    /// <summary>
    /// Builds the same response for new and continued battles. It also selects the squad's preset
    /// for this battle mode.
    /// </summary>
    private static StartAlchemistDungeonDungeonResponse Enter(
        Call call, int nodeId, ServerStageBattle ticket, ServerAlchemistDungeonFormation squad) => new()
        {
            battleId = nodeId,
            stageBattle = ticket,
            alchemistDungeonFormation = squad,
            battleModePreset = SquadRules.Choose(call, (int)PresetBattleMode.AlchemistDungeon, squad.presetId),
        };

    /// <summary>Ends a battle. This request contains the difficulty, because the client doesn't send it when the battle starts.</summary>
    private static FinishAlchemistDungeonResponse Finish(Call call, FinishAlchemistDungeonRequest request)
    {
        var battle = Battles.Close(call, BattleKind.AlchemistDungeon, request.token);
        // The node comes from the closed battle, while the client picks just the difficulty. A
        // difficulty without a row for this node is refused.
        var node = call.Data.GetAlchemistNodeData(battle.subId, (AlchemistDifficultyType)request.difficulty) ?? throw new Refusal();
        // A battle can start in one week and end in the next. Its node must then not count for the
        // new week's run, so the progress and the cards are skipped, but the reward below is still
        // given.
        if (WeeklyModes.IsFromThisWeek(call, battle))
        {
            call.Player.Modes.alchemist.clearNodeId = node.Id;
            Alchemy.OfferCards(call);
        }

        call.Goods.Give(node.RewardTypes, node.RewardIds, node.RewardCounts);
        return new FinishAlchemistDungeonResponse
        {
            alchemistDungeon = call.Player.Modes.alchemist,
            alchemistDungeonFormations = Alchemy.Squads(call),
            alchemistDungeonDrawnBuffs = call.Player.Modes.alchemistOffers,
        };
    }

    private static ConfirmAlchemistDungeonFormationResponse Confirm(Call call, ConfirmAlchemistDungeonFormationRequest request)
    {
        WeeklyModes.NeedOpen(call);
        Alchemy.Lock(call);
        return new ConfirmAlchemistDungeonFormationResponse { alchemistDungeonFormations = Alchemy.Squads(call) };
    }

    private static ResetAlchemistDungeonResponse Reset(Call call, ResetAlchemistDungeonRequest request)
    {
        var run = call.Player.Modes.alchemist;
        // The limit is checked before the payment, so a player who has used up the resets isn't
        // charged. With a limit of 2, the counts 0 and 1 pass.
        Refusal.Unless(run.resetCount < call.Data.GetGameConfigValueInt("AlchemistDungeonMaxResetCount"));
        call.Goods.PayGem(call.Prices.AlchemistReset);
        run.resetCount++;
        Alchemy.Reset(call);
        // The response returns the run object that was read before the reset, so it is right as
        // long as Alchemy.Reset changes that object in place and doesn't replace it.
        return new ResetAlchemistDungeonResponse
        {
            alchemistDungeon = run,
            alchemistDungeonFormations = Alchemy.Squads(call),
            alchemistDungeonBuffs = call.Player.Modes.alchemistBuffs,
            alchemistDungeonDrawnBuffs = call.Player.Modes.alchemistOffers,
        };
    }

    private static SelectAlchemistDungeonBuffResponse Select(Call call, SelectAlchemistDungeonBuffRequest request)
    {
        Alchemy.TakeCard(call, request.order);
        return new SelectAlchemistDungeonBuffResponse
        {
            alchemistDungeonBuffs = call.Player.Modes.alchemistBuffs, alchemistDungeon = call.Player.Modes.alchemist,
        };
    }

    /// <summary>
    /// Ends the choice of a card without taking one.
    /// </summary>
    private static SkipAlchemistBuffSelectResponse Skip(Call call, SkipAlchemistBuffSelectRequest request)
    {
        Alchemy.EndChoice(call.Player.Modes);
        return new SkipAlchemistBuffSelectResponse { alchemistDungeon = call.Player.Modes.alchemist };
    }

    private static DeleteAlchemistDungeonBuffResponse Delete(Call call, DeleteAlchemistDungeonBuffRequest request)
    {
        // RemoveAll returns the number of removed buffs, so an order that matches no buff is
        // refused.
        Refusal.Unless(call.Player.Modes.alchemistBuffs.RemoveAll(one => one.order == request.order) > 0);
        return new DeleteAlchemistDungeonBuffResponse { alchemistDungeonBuffs = call.Player.Modes.alchemistBuffs };
    }
}
