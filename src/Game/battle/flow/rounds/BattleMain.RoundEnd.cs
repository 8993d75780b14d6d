using Karvex.Battle.AI;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Won and lost rounds: a pause, a banner, then the next round or the end of the run.</summary>
public sealed partial class BattleMain
{
    private const float PauseAfterRound = 2;

    /// <summary>No enemy is left.</summary>
    private void OnClearStage()
    {
        StopRound();
        Board.Rejoice(TeamType.Blue);
        if (TryNextTotalWarSquad(TeamType.Red, BattleUIState.PvPTotalWarRoundWin)) return;
        if (!phase.TryGo(BattleMainState.BattleFinish)) return;
        if (IsLastRound) DecideRun(isWon: true);
        Restart(nameof(ClearStageProcess), PauseAfterRound);
    }

    /// <summary>The player's team is gone, time is up or the player gives up.</summary>
    /// <param name="isForce">The whole total war is given up, not only its present squad.</param>
    private void OnFailStage(bool isForce)
    {
        StopRound();
        Board.Rejoice(TeamType.Red);
        if (!isForce && TryNextTotalWarSquad(TeamType.Blue, BattleUIState.PvPTotalWarRoundLose)) return;
        if (!phase.TryGo(BattleMainState.BattleFinish)) return;
        Board.SetForceBattleState(BattleState.GameOver);
        if (IsLastLife) DecideRun(isWon: false);
        Restart(nameof(FailStageProcess), PauseAfterRound);
    }

    private void StopRound()
    {
        Board.ForceChangeAllPlayerState(IdleState.Instance);
        CancelCalls(nameof(DamageUpPvPLongTime));
        CancelDueLessons();
        roundLimitTimer.Stop();
        // The unit or field that they tell about is gone.
        windowController.CloseWindow<UIBattleStatusTooltip>(isCheckOnlyBaseWindow: false);
        windowController.CloseWindow<UIBattleFieldStatusTooltip>(isCheckOnlyBaseWindow: false);
    }

    private void ClearStageProcess()
    {
        LogRound("round_win");
        isBattleSpeedUpTutorial = false;
        ResetTimeScale();
        BattleObjectPool.Instance.ReturnAllObject();
        windowController.OpenBattleStateWindow(BattleUIState.Victory, 0);
    }

    private void FailStageProcess()
    {
        ResetTimeScale();
        battleData.FailProcess();
        LogRound("round_lose");
        // Before the units are placed anew, whose auras must stay.
        BattleObjectPool.Instance.ReturnAllObject();
        if (SceneType.IsShowFailState()) windowController.OpenBattleStateWindow(BattleUIState.Fail, 0);
        else FailProcess();
    }

    /// <summary>A banner has closed by itself.</summary>
    public void CloseBattleStateWindow(BattleUIState state)
    {
        switch (state)
        {
            case BattleUIState.Victory: ClearProcess(); break;
            case BattleUIState.Fail: FailProcess(); break;
            case BattleUIState.StartBattleGroundRound:
                StartBattle();
                break;
            case BattleUIState.StartStageRound: TweenCameraWaitingRoom(); break;
            case BattleUIState.StartInfiniteTower or BattleUIState.StartGuildRaidBoss or BattleUIState.StartDailyDungeon: BattleStartProcess(); break;
            case BattleUIState.PvPTotalWarRoundWin: StartPvPTotalWarNextRound(TeamType.Blue); break;
            case BattleUIState.PvPTotalWarRoundLose: StartPvPTotalWarNextRound(TeamType.Red); break;
            case BattleUIState.PvPTotalWarRoundStart: StartTotalWarFight(); break;
        }
    }

    /// <summary>A duel is over when a side has no squad left, however many rounds that took.</summary>
    private bool IsLastRound => SceneType.IsPvPBattle()
        || battleData.GetCurrentRound() >= CodeHelper.GetMaxRoundCount(selectedSceneData, Device.SelectedWorldDifficulty);

    /// <summary>Only stages and dungeons can be tried again.</summary>
    private bool IsLastLife =>
        SceneType.IsPvPBattle() || SceneType is SceneType.GuildRaidBoss or SceneType.BattleGround || battleData.GameLifeCount <= 1;

    private void ClearProcess()
    {
        if (IsLastRound)
        {
            EndRun(isWon: true);
            return;
        }

        Board.ClearStageProcess(SceneType != SceneType.BattleGround);
        battleData.ChangeBattleGold(GetRoundClearGold());
        battleData.IncreaseRound();
        if (SceneType.IsBattleRoundType())
        {
            RefreshSaleForRound();
            WaitingWindow?.SetSaleLock(false);
        }

        RespawnPlayers(isNewRound: true);
        windowController.RefreshWindow();
        SaveBattleDataLocal();
    }

    private void FailProcess()
    {
        if (phase.IsRunOver) EndRun(isWon: false);
        else TryAgain();
    }

    /// <summary>The same round once more, with some gold as a comfort.</summary>
    private void TryAgain()
    {
        WaitingWindow?.ShowBattleStartBtn(false);
        var gold = GetFailGold();
        battleData.ChangeBattleGold(gold);
        windowController.OpenToastMessage(string.Format(Text("GiveFailBattleGoldDesc"), gold));
        RespawnPlayers(isNewRound: false);
        RefreshSaleForRound();
        windowController.RefreshWindow();
        phase.TryGo(BattleMainState.Start);
        TweenCameraWaitingRoom();
    }
}
