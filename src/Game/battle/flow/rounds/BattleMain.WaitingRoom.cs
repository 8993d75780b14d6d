using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Between two rounds.</summary>
public sealed partial class BattleMain
{
    /// <summary>The present round has shown its banner.</summary>
    private bool isShowRound;

    /// <summary>The player has been in the waiting room before.</summary>
    private bool isFirstIntroCamera;

    private void RespawnPlayers()
    {
        Board.ReadyToBattle();
        if (SceneType == SceneType.BattleGround)
        {
            RepositionPlayers(TeamType.Blue);
            windowController.OpenBattleStateWindow(BattleUIState.StartBattleGroundRound, battleData.GetCurrentRound());
        }
        else
        {
            ShowRoundUI();
            Board.RemoveAllBattlePlayers();
            SpawnGroundCharacters();
            RefreshWaitingPlayer();
            battleUI.mapGrid.IsActive = true;
            battleUI.mapAllGrid.IsActive = Device.ShowBattleGrid;
            windowController.RefreshWindow();
        }

        SpawnEnemies();
        WaitingWindow?.ReadyBattle();
        Board.ClearDamageInfo();
        ResetAllPlayerStatus();
    }

    private void ShowRoundUI()
    {
        if (isShowRound) return;
        isShowRound = true;
        windowController.OpenBattleStateWindow(BattleUIState.StartStageRound, battleData.GetCurrentRound());
    }

    private void TweenCameraWaitingRoom()
    {
        if (characterCameraTween.IsOpen) IntroCameraTween();
        else characterCameraTween.Open();
        if (WaitingWindow?.windowTween is { IsOpen: false } panel) panel.Open();
    }

    /// <summary>The camera has arrived in the waiting room.</summary>
    private void IntroCameraTween()
    {
        UpdateBattleWaitingWindowGroundSlotPos();
        if (!isFirstIntroCamera) EnterWaitingRoomFirst();
        if (battleMainState != BattleMainState.BattleFinish) return;
        battleMainState = BattleMainState.Start;
        WaitingWindow?.ShowBattleStartBtn(false);
        OpenItemShop();
        StartRoutine(TeachAfterRewards());
    }

    private void EnterWaitingRoomFirst()
    {
        isFirstIntroCamera = true;
        if (!isSavedBattle) CreateArtifactScarecrow();
        battleMainState = BattleMainState.Start;
        WaitingWindow?.ShowBattleStartBtn(true);
        if (!SceneType.IsSetStartBtnEnabled()) WaitingWindow?.ShowBattleStartBtns(false);
    }

    private void ExitCameraTween() => UpdateBattleWaitingWindowGroundSlotPos();

    /// <summary>At once, without a glide.</summary>
    private void ForceSetWaitingRoomCamera()
    {
        WaitingWindow?.SetTweenEndPosition();
        characterCameraTween.JumpTo(1);
        IntroCameraTween();
    }
}
