using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>Adapts the view when the window is resized. Units, cells and paths don't change: see <see cref="UI.BattleUI.FitView"/>.</summary>
public sealed partial class BattleMain
{
    private Vector2 followedWindow;

    private void FollowWindow()
    {
        if (World.Service<Screen>().Size == followedWindow) return;
        FitView();
        if (TutorialWindow is { IsOpened: true, IsPointingAtUnit: true }) PointAtUnit();
        // Don't interrupt a moving camera. When the camera arrives, the slots are updated anyway.
        var end = characterCameraTween.IsOpen ? 1 : 0;
        if (characterCameraTween.Point != end) return;
        characterCameraTween.JumpTo(end);
        UpdateBattleWaitingWindowGroundSlotPos();
    }

    private void FitView()
    {
        followedWindow = World.Service<Screen>().Size;
        battleUI.FitView();
        characterCamera.OrthographicSize = battleUICamera.OrthographicSize;
        AimAtWaitingRoom();
        WaitingWindow?.PlacePanel();
    }

    private void AimAtWaitingRoom()
    {
        var halfWidth = characterCamera.Aspect * characterCamera.OrthographicSize;
        var rightEnd = battleUI.moveCameraRight.Position;
        characterCameraTween.OpenPosition = new(rightEnd.X - halfWidth, rightEnd.Y, 0);
    }
}
