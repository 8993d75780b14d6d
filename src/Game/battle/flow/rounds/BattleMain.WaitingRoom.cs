using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Between two rounds.</summary>
public sealed partial class BattleMain
{
    /// <summary>Of game time, until the cover of the last banner has lifted enough.</summary>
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
        // There is a notice of the arrival only if there is a way to go.
        if (characterCameraTween.Point == 1) IntroCameraTween();
        if (WaitingWindow?.windowTween is not { IsOpen: false } panel) return;
        panel.Open();
        // The last tap through story and banner must not buy a hero whose card has slid in under the finger.
        World.Service<CanvasInput>().Rest(panel.Duration);
        WaitingWindow.AwaitPauseToTrade(); // Nor may the next one.
    }

    /// <summary>The camera has arrived in the waiting room. During a fight and until its banners have closed that is only the player
    /// who looks around.</summary>
    private void IntroCameraTween()
    {
        UpdateBattleWaitingWindowGroundSlotPos();
        if (!Board.IsReady() || windowController.IsOpenedWindow<UIBattleStateWindow>()) return;
        var isFirst = phase.State == BattleMainState.StartDirecting;
        var isArrival = phase.TryGo(BattleMainState.Start);
        if (phase.State != BattleMainState.Start) return;
        if (isArrival) ShowStartButtons(isFirst);
        GiveDues();
        if (isArrival && (!isFirst || isSavedBattle)) StartRoutine(TeachAfterRewards());
    }

    private void ShowStartButtons(bool isFirst)
    {
        WaitingWindow?.ShowBattleStartBtn(isFirst);
        if (!SceneType.IsSetStartBtnEnabled()) WaitingWindow?.ShowBattleStartBtns(false);
    }

    private void ExitCameraTween() => UpdateBattleWaitingWindowGroundSlotPos();

    /// <summary>Moves the view at once, without a glide.</summary>
    private void ForceSetWaitingRoomCamera()
    {
        WaitingWindow?.SetTweenEndPosition();
        characterCameraTween.JumpTo(1);
        IntroCameraTween();
    }
}
