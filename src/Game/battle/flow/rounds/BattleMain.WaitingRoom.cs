using Engine.UI;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Between two rounds.</summary>
public sealed partial class BattleMain
{
    /// <summary>Seconds between two taps of somebody who taps through story and banner: the last one must not buy a hero
    /// whose card has slid in under the finger.</summary>
    private const float SlowTap = 0.7f;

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
        if (characterCameraTween.IsOpen) IntroCameraTween();
        else characterCameraTween.Open();
        if (WaitingWindow?.windowTween is not { IsOpen: false } panel) return;
        panel.Open();
        World.Service<CanvasInput>().Rest(panel.Duration + SlowTap);
    }

    /// <summary>The camera has arrived in the waiting room.</summary>
    private void IntroCameraTween()
    {
        UpdateBattleWaitingWindowGroundSlotPos();
        var isFirst = phase.State == BattleMainState.StartDirecting;
        if (!phase.TryGo(BattleMainState.Start)) return;
        if (isFirst)
        {
            EnterWaitingRoomFirst();
            return;
        }

        WaitingWindow?.ShowBattleStartBtn(false);
        OpenItemShop();
        StartRoutine(TeachAfterRewards());
    }

    private void EnterWaitingRoomFirst()
    {
        if (!isSavedBattle) CreateArtifactScarecrow();
        else StartRoutine(TeachAfterRewards());
        WaitingWindow?.ShowBattleStartBtn(true);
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
