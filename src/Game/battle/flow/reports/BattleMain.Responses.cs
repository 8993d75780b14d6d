/*
 * Takes the server's answer to each kind of finished battle. Each handler named after a mode first
 * calls AcceptResponse, which moves the phase to Answered, clears the report and keeps a copy of
 * the reward list. It then writes the mode's new values into State and opens the result window
 * after that, so the store is already up to date when the window opens.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the server's responses to the report of a run, and shows the result.</summary>
public sealed partial class BattleMain
{
    /// <summary>
    /// Applies the changes in what the player owns. The handlers below don't do this themselves, so
    /// a new handler mustn't add the rewards again.
    /// </summary>
    public override void OnResponse(HttpResponse envelope) => State.UpdateHavingChange(envelope.changeHavingResults);

    public void OnClearStageBattle(ClearStageBattleResponse response)
    {
        AcceptResponse(response);
        State.SetStageClearInfo(response.sceneId, response.gold);
        State.ChangeBattleScene(response.battleScene);
        State.ChangeStageBattleMissions(response.stageBattleMissions);
        State.ChangeStageRoundReward(response.stageRoundRewards);
        // A null battleScene simply fails the pattern, so nothing is offered. The offer is looked
        // up by clearedSceneId, not by the sceneId used above.
        if (response is { isClear: true, battleScene.worldDifficulty: (int)WorldDifficulty.Normal }) RegisterFirstClearOffer(response.clearedSceneId);
        // Here the server's isClear chooses between the clear and the fail window, so a lost stage
        // also passes through this handler.
        ShowClearResultWindow(response.isClear);
    }

    public void OnClearDailyDungeon(ClearDailyDungeonResponse response)
    {
        AcceptResponse(response);
        State.SetStageClearInfo(response.sceneId, response.gold);
        State.ChangeBattleScene(response.battleScene);
        State.ChangeDailyDungeon(response.dailyDungeon);
        ShowClearResultWindow(true);
    }

    public void OnFinishPvP(FinishPvPResponse response)
    {
        // Must be read before AcceptResponse, which sets report to null; read afterwards, this
        // would be false for every battle. Without a report it is false as well.
        var isCutShort = report is { isCutShort: true };
        AcceptResponse(response);
        State.SetPvPStatus(response.pvpStatus);
        State.SetPvPResult(response.pvpResult, response.changedScore);
        State.SetPvPRecentRecord(response.pvpRecentRecord);
        ShowResult<UIBattlePvPResultWindow>(response.pvpResult == PvPResult.Win, window => window.isCutShort = isCutShort);
        // Drops the saved run right here, without waiting for OnEnd_ClearResultDirection.
        InterruptedRun.Forget();
    }

    public void OnFinishInfiniteTower(FinishInfiniteTowerResponse response)
    {
        AcceptResponse(response);
        State.SetInfiniteTower(response.infiniteTower);
        ShowClearResultWindow(true);
    }

    public void OnFinishBattleGround(FinishBattleGroundResponse response)
    {
        AcceptResponse(response);
        State.ChangeBattleGroundScore(response.prevBestScore, response.bestScore, response.lastScore);
        State.SetDailyDungeon(response.dailyDungeon);
        State.SetBattleGround(response.battleGround, response.rankingInfo, response.prevRanking);
        ShowResult<UIBattleGroundClearWindow>(isWon: true);
    }

    public void OnFinishGuildRaid(FinishGuildRaidResponse response)
    {
        // Read before AcceptResponse clears the report, as in OnFinishPvP. The damage shown comes
        // from the response, whereas ShowUnreported uses the locally counted guildRaidDamage.
        var isCutShort = report is { isCutShort: true };
        AcceptResponse(response);
        State.SetGuildRaids(response.guildRaids);
        State.SetGuildMemberRaids(response.guildMemberRaids);
        ShowGuildRaidResult(response.damage, isCutShort);
    }

    public void OnFinishEventBossDungeon(FinishEventBossDungeonResponse response)
    {
        AcceptResponse(response);
        State.SetEventDungeonBoss(response.eventBossDungeon);
        ShowClearResultWindow(true);
    }

    public void OnFinishAlchemistDungeonDungeon(FinishAlchemistDungeonResponse response)
    {
        AcceptResponse(response);
        State.SetAlchemistDungeon(response.alchemistDungeon);
        State.SetAlchemistDungeonFormation(response.alchemistDungeonFormations);
        State.SetAlchemistDungeonDrawnBuff(response.alchemistDungeonDrawnBuffs);
        ShowClearResultWindow(true);
    }

    public void OnFinishTrialDungeonDungeon(FinishTrialDungeonResponse response)
    {
        AcceptResponse(response);
        State.SetTrialDungeon(response.trialDungeon);
        State.RemoveBattleFormationPreset(GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID);
        ShowClearResultWindow(true);
    }

    /// <summary>Registers the timed shop offer that the first clear of a stage can unlock.</summary>
    private void RegisterFirstClearOffer(int clearedSceneId)
    {
        var offer = Data.GetShopData().Find(row =>
            row.EOutBreakType == ShopOutbreakType.ClearFirstNormalStage && row.OutbreakId == clearedSceneId && row.PackageId == 0);
        // Registers an offer only if the store doesn't hold it yet. This matters because a report
        // that is sent again gets the same response, which would otherwise register the offer
        // twice.
        if (offer != null && State.GetShopOutbreakProduct(offer.Id) == null) Server.RegisterShopOutbreak(offer.Id);
    }
}
