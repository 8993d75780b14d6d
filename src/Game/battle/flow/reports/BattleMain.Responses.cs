using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the server's responses to the report of a run, and shows the result.</summary>
public sealed partial class BattleMain
{
    public override void OnResponse(HttpResponse envelope) => State.UpdateHavingChange(envelope.changeHavingResults);

    public void OnClearStageBattle(ClearStageBattleResponse answer)
    {
        TakeAnswer(answer);
        State.SetStageClearInfo(answer.sceneId, answer.gold);
        State.ChangeBattleScene(answer.battleScene);
        State.ChangeStageBattleMissions(answer.stageBattleMissions);
        State.ChangeStageRoundReward(answer.stageRoundRewards);
        if (answer is { isClear: true, battleScene.worldDifficulty: (int)WorldDifficulty.Normal }) RegisterFirstClearOffer(answer.clearedSceneId);
        ShowClearResultWindow(answer.isClear);
    }

    public void OnClearDailyDungeon(ClearDailyDungeonResponse answer)
    {
        TakeAnswer(answer);
        State.SetStageClearInfo(answer.sceneId, answer.gold);
        State.ChangeBattleScene(answer.battleScene);
        State.ChangeDailyDungeon(answer.dailyDungeon);
        ShowClearResultWindow(true);
    }

    public void OnFinishPvP(FinishPvPResponse answer)
    {
        var isCutShort = report is { isCutShort: true };
        TakeAnswer(answer);
        State.SetPvPStatus(answer.pvpStatus);
        State.SetPvPResult(answer.pvpResult, answer.changedScore);
        State.SetPvPRecentRecord(answer.pvpRecentRecord);
        ShowResult<UIBattlePvPResultWindow>(answer.pvpResult == PvPResult.Win, window => window.isCutShort = isCutShort);
        InterruptedRun.Forget();
    }

    public void OnFinishInfiniteTower(FinishInfiniteTowerResponse answer)
    {
        TakeAnswer(answer);
        State.SetInfiniteTower(answer.infiniteTower);
        ShowClearResultWindow(true);
    }

    public void OnFinishBattleGround(FinishBattleGroundResponse answer)
    {
        TakeAnswer(answer);
        State.ChangeBattleGroundScore(answer.prevBestScore, answer.bestScore, answer.lastScore);
        State.SetDailyDungeon(answer.dailyDungeon);
        State.SetBattleGround(answer.battleGround, answer.rankingInfo, answer.prevRanking);
        ShowResult<UIBattleGroundClearWindow>(isWon: true);
    }

    public void OnFinishGuildRaid(FinishGuildRaidResponse answer)
    {
        var isCutShort = report is { isCutShort: true };
        TakeAnswer(answer);
        State.SetGuildRaids(answer.guildRaids);
        State.SetGuildMemberRaids(answer.guildMemberRaids);
        ShowGuildRaidResult(answer.damage, isCutShort);
    }

    public void OnFinishEventBossDungeon(FinishEventBossDungeonResponse answer)
    {
        TakeAnswer(answer);
        State.SetEventDungeonBoss(answer.eventBossDungeon);
        ShowClearResultWindow(true);
    }

    public void OnFinishAlchemistDungeonDungeon(FinishAlchemistDungeonResponse answer)
    {
        TakeAnswer(answer);
        State.SetAlchemistDungeon(answer.alchemistDungeon);
        State.SetAlchemistDungeonFormation(answer.alchemistDungeonFormations);
        State.SetAlchemistDungeonDrawnBuff(answer.alchemistDungeonDrawnBuffs);
        ShowClearResultWindow(true);
    }

    public void OnFinishTrialDungeonDungeon(FinishTrialDungeonResponse answer)
    {
        TakeAnswer(answer);
        State.SetTrialDungeon(answer.trialDungeon);
        State.RemoveBattleFormationPreset(GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID);
        ShowClearResultWindow(true);
    }

    /// <summary>Registers the timed shop offer that the first clear of a stage can unlock.</summary>
    private void RegisterFirstClearOffer(int clearedSceneId)
    {
        var offer = Data.GetShopData().Find(row =>
            row.EOutBreakType == ShopOutbreakType.ClearFirstNormalStage && row.OutbreakId == clearedSceneId && row.PackageId == 0);
        if (offer != null && State.GetShopOutbreakProduct(offer.Id) == null) Server.RegisterShopOutbreak(offer.Id);
    }
}
