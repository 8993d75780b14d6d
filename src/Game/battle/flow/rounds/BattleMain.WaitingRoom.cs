using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>The phase in which the player prepares the next round on the preparation screen.</summary>
public sealed partial class BattleMain
{
    /// <summary>Seconds of game time until the dark cover has faded enough after a banner. New units then drop onto the board.</summary>
    private const float SecondsUnderCover = 0.22f;

    private void RespawnPlayers(bool isNewRound)
    {
        Board.ReadyToBattle();
        if (SceneType == SceneType.BattleGround)
        {
            RepositionPlayers(TeamType.Blue);
            windowController.OpenBattleStateWindow(BattleUIState.StartBattleGroundRound, battleData.GetCurrentRound());
        }
        else
        {
            if (isNewRound) ShowRoundUI();
            Board.RemoveAllBattlePlayers();
            SpawnGroundCharacters();
            RefreshWaitingPlayer();
            battleUI.mapGrid.IsActive = true;
            battleUI.mapAllGrid.IsActive = Device.ShowBattleGrid;
            windowController.RefreshWindow();
        }

        SpawnEnemies();
        WaitingWindow?.ReadyBattle();
        ResetAllPlayerStatus();
    }

    private void ShowRoundUI() => windowController.OpenBattleStateWindow(BattleUIState.StartStageRound, battleData.GetCurrentRound());

    private void TweenCameraWaitingRoom()
    {
        characterCameraTween.Open();
        // Call the handler here if the camera is already at the preparation screen, because the camera then doesn't report its arrival.
        if (characterCameraTween.Point == 1) IntroCameraTween();
        if (WaitingWindow?.windowTween is not { IsOpen: false } panel) return;
        panel.Open();
        // Ignore taps while the panel slides in, because a player who is still tapping could buy a hero by accident.
        World.Service<CanvasInput>().Rest(panel.Duration);
        WaitingWindow.AwaitPauseToTrade(); // Protects everything that costs gold from accidental taps.
    }

    /// <summary>Called when the camera has arrived at the preparation screen.</summary>
    private void IntroCameraTween()
    {
        UpdateBattleWaitingWindowGroundSlotPos();
        // Do nothing during a fight or while a banner is shown, because the player has only moved the view here to look around.
        if (!Board.IsReady() || windowController.IsOpenedWindow<UIBattleStateWindow>()) return;
        var isFirst = phase.State == BattleMainState.StartDirecting;
        var isArrival = phase.TryGo(BattleMainState.Start);
        if (phase.State != BattleMainState.Start) return;
        if (isArrival) ShowStartButtons(isFirst);
        GivePendingRewards();
        if (isArrival && (!isFirst || isSavedBattle)) StartRoutine(StartTutorialsAfterRewards());
    }

    private void ShowStartButtons(bool isFirst)
    {
        WaitingWindow?.ShowBattleStartBtn(isFirst);
        if (!SceneType.IsSetStartBtnEnabled()) WaitingWindow?.ShowBattleStartBtns(false);
    }

    private void ExitCameraTween() => UpdateBattleWaitingWindowGroundSlotPos();

    /// <summary>Moves the view to the preparation screen immediately.</summary>
    private void ForceSetWaitingRoomCamera()
    {
        WaitingWindow?.SetTweenEndPosition();
        characterCameraTween.JumpTo(1);
        IntroCameraTween();
    }
}
