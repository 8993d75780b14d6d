using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The end of a round: usually a pause and a banner, then the next round or the end of the run.</summary>
public sealed partial class BattleMain
{
    private const float PauseAfterRound = 2;

    /// <summary>Called when no enemy is left.</summary>
    private void OnClearStage()
    {
        StopRound(winners: TeamType.Blue);
        if (TryNextTotalWarSquad(TeamType.Red, BattleUIState.PvPTotalWarRoundWin)) return;
        if (!phase.TryGo(BattleMainState.BattleFinish)) return;
        var isDeserted = !IsLastRound && HasOnlyCopies;
        if (isDeserted) Toast("CopyCannotGoOn");
        if (isDeserted || IsLastRound) DecideRun(isWon: true);
        else KeepResult(RoundResult.Won);
        Restart(nameof(ClearStageProcess), PauseAfterRound);
    }

    /// <summary>Called when the player's team has no units left, time is up or the player gives up a duel.</summary>
    /// <param name="isForce">Whether the player has given up a total war. The remaining squads then don't fight.</param>
    private void OnFailStage(bool isForce)
    {
        StopRound(winners: TeamType.Red);
        if (!isForce && TryNextTotalWarSquad(TeamType.Blue, BattleUIState.PvPTotalWarRoundLose)) return;
        if (!phase.TryGo(BattleMainState.BattleFinish)) return;
        var isLastLife = IsLastLife;
        battleData.FailProcess();
        if (isLastLife) DecideRun(isWon: false);
        else KeepResult(RoundResult.Lost);
        Restart(nameof(FailStageProcess), PauseAfterRound);
    }

    private void StopRound(TeamType? winners)
    {
        Board.EndFight(winners);
        CancelCalls(nameof(DamageUpPvPLongTime));
        CancelCalls(nameof(SpeedUpBattleForLong));
        CancelDueTutorials();
        roundLimitTimer.Stop();
        windowController.CloseBoardTips();
        // Close the descriptions of artifacts and pets, because they would stick out from under the banner and the result.
        WaitingWindow?.CloseTips();
    }

    private void ClearStageProcess()
    {
        LogRound("round_win");
        isBattleSpeedUpTutorial = false;
        ResetTimeScale();
        BattleObjectPool.Instance.ReturnAllObject();
        ShowRoundEnd(BattleUIState.Victory);
    }

    private void FailStageProcess()
    {
        ResetTimeScale();
        LogRound("round_lose");
        // Do this before the units are placed again, because it would also remove their new auras.
        BattleObjectPool.Instance.ReturnAllObject();
        if (SceneType.IsShowFailState()) ShowRoundEnd(BattleUIState.Fail);
        else FailProcess();
    }

    /// <summary>Opens the banner at the end of a round. If the run continues, a dark cover then hides the board while it changes.</summary>
    private void ShowRoundEnd(BattleUIState banner)
    {
        battleUI.dusk.IsActive = banner == BattleUIState.Victory;
        windowController.OpenBattleStateWindow(banner, 0, isBoardChanging: !phase.IsRunOver);
    }

    /// <summary>Called when a banner has closed by itself. Starts the next phase.</summary>
    public void CloseBattleStateWindow(BattleUIState state)
    {
        // Don't start the next fight if the player has given up in the meantime.
        if (phase.IsRunOver && state is not (BattleUIState.Victory or BattleUIState.Fail)) return;
        // After the last round, keep the board dark until the result appears.
        if (!phase.IsRunOver) battleUI.dusk.IsActive = false;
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

    /// <summary>Whether a won round ends the run. In a total war, this only applies when the opponent has no squad left.</summary>
    private bool IsLastRound => SceneType.IsPvPBattle()
        || battleData.GetCurrentRound() >= CodeHelper.GetMaxRoundCount(selectedSceneData, Device.SelectedWorldDifficulty);

    /// <summary>Whether only duplicated and summoned units have survived in the battleground. They can't fight in the next round.</summary>
    private bool HasOnlyCopies => SceneType == SceneType.BattleGround
        && Board.GetAlivePlayersSameTeam(TeamType.Blue).TrueForAll(static unit => unit.IsTemporary);

    /// <summary>Whether a lost round ends the run. In a total war, this only applies when the player has no squad left.</summary>
    private bool IsLastLife =>
        SceneType.IsPvPBattle() || SceneType is SceneType.GuildRaidBoss or SceneType.BattleGround || battleData.IsLastLife;

    private void ClearProcess()
    {
        if (phase.IsRunOver || IsLastRound)
        {
            EndRun(isWon: true);
            return;
        }

        Board.ClearStageProcess(SceneType != SceneType.BattleGround);
        SettleRound();
        RespawnPlayers(isNewRound: true);
        windowController.RefreshWindow();
        SaveBattleDataLocal();
    }

    private void FailProcess()
    {
        if (phase.IsRunOver) EndRun(isWon: false);
        else TryAgain();
    }

    /// <summary>Repeats the lost round, with some gold as compensation.</summary>
    private void TryAgain()
    {
        WaitingWindow?.ShowBattleStartBtn(false);
        windowController.OpenToastMessage(string.Format(Text("GiveFailBattleGoldDesc"), GetFailGold()));
        SettleRound();
        RespawnPlayers(isNewRound: false);
        windowController.RefreshWindow();
        phase.TryGo(BattleMainState.Start);
        TweenCameraWaitingRoom();
    }
}
