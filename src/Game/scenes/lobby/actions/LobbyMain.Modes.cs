using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the selection of modes and stages, and claims stage rewards. Sweeping a stage gives its rewards without a battle.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_CombatBtn() => windowController.OpenWindowType<UIBattleModeWindow>();

    public void OnClick_BattleModeBtn(BattleMode mode)
    {
        switch (mode)
        {
            case BattleMode.Stage: windowController.OpenWindowType<UIChapterSelectWindow>(); break;
            case BattleMode.DailyDungeon: Server.GetDailyDungeon(); break;
            case BattleMode.InfiniteTower: Server.GetInfiniteTower(); break;
            case BattleMode.Trial: Server.GetTrialDungeon(); break;
            case BattleMode.BattleGround: Server.GetBattleGround(); break;
            case BattleMode.AlchemistDungeon: Server.GetAlchemistDungeon(); break;
        }
    }

    public void OnClick_StageBattleMode(StageBattleMode battleMode) => Device.StageBattleMode = battleMode;

    /// <summary>Selects normal mode if the selected stage mode is locked, because the server would refuse every victory in a locked mode.</summary>
    private static void LeaveClosedMode()
    {
        // An unlocked mode can become locked again if the account is restored to an older state.
        if (!State.CheckContentsOpen(Device.StageBattleMode.GetContentsOpenType(), out _)) Device.StageBattleMode = StageBattleMode.NormalMode;
    }

    public void OnClick_BattleChapter(int sceneId)
    {
        Device.SelectScene(sceneId, SceneType.Stage);
        switch (Device.StageBattleMode)
        {
            case StageBattleMode.NormalMode: windowController.OpenWindowType<UIStageInfoWindow>(); break;
            case StageBattleMode.TwoXMode: windowController.OpenWindowType<UIStageInfoTwoXWindow>(); break;
            case StageBattleMode.TotalWarMode: windowController.OpenWindowType<UIStageInfoTotalWarWindow>(); break;
        }
    }

    public void OnClick_EventBossDungeon(GameEventType gameEventType, int subId) => Server.GetEventBossDungeon(gameEventType, subId);

    public void OnClick_EventBossDungeonChallenge(int sceneId, int difficulty)
    {
        Device.SelectedEventBossDungeonDifficulty = difficulty;
        Device.SelectScene(sceneId, SceneType.EventBossDungeon);
        OnClick_StartBattle(sceneId);
    }

    public void OnClick_StageTotalWarEditSquad() => OpenEditSquad(PresetBattleMode.StageTotalWar);

    public void OnClick_SweepStageBtn(int sceneId, int difficulty) =>
        windowController.OpenWindowType<UIStageSweepSettingWindow>(window => (window.sceneId, window.difficulty) = (sceneId, difficulty));

    public void OnClick_SweepStageCountBtn(int sceneId, int difficulty, int sweepCount)
    {
        var presetId = Device.LastSelectedPresetId;
        WarnOfFullRunes(() => Server.SweepStageBattle(sceneId, difficulty, sweepCount, presetId));
    }

    /// <summary>If the rune inventory is full, asks the player for confirmation, because new runes would be dismantled automatically.</summary>
    private void WarnOfFullRunes(Action start)
    {
        if (State.CheckFullRuneCount()) Confirm("StageEnterFullRuneCountDesc", start);
        else start();
    }

    /// <summary>Sweeps a daily dungeon, which gives its rewards without a battle.</summary>
    public void OnClick_SweepDailyDungeon(int sceneId, int difficulty)
    {
        // If an earlier victory hasn't been reported yet, report it instead, because the last attempt may belong to that victory.
        if (FindFoughtScene()?.Id != sceneId || !TrySendReport()) Server.SweepDailyDungeon(sceneId, difficulty);
    }

    public void OnClick_StageBattleMissionBtn(int sceneId) =>
        windowController.OpenWindowType<UIStageBattleMissionWindow>(window => window.sceneId = sceneId);

    public void OnClick_StateBattleMissionReward(int sceneId) => Server.RewardStageBattleMission(sceneId, Device.SelectedWorldDifficulty);

    public void OnClick_BattleRoundReward(int sceneId, int difficulty, int round) => Server.RewardStageRound(sceneId, difficulty, round);

    public void OnClick_StageTreasureBox() => windowController.OpenWindowType<UIOpenStageTreasureWindow>();

    public void OnClick_OpenStageTreasure(int openCount)
    {
        if (Data.GetShopDataRandomBox(ShopOffers.StageTreasureBox) is { } box) Server.BuyShopProduct(box.Id, openCount);
    }

    public void OnClick_AddEntranceBtn() => windowController.OpenWindowType<UIBuyEntrancePointWindow>();

    public void OnReward_PrevBattleGroundRanking() => Server.RewardBattleGroundRanking();

    public void OnClick_BattleGroundRankingReward() => windowController.OpenWindowType<UIBattleGroundRewardInfoWindow>();
}
