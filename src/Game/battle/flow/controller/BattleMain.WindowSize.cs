using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>
/// Figures, cells and paths keep the size that they had when the battle began. When the window gets another shape, the view changes
/// instead, so that the board, which fills its canvas, stays under them.
/// </summary>
public sealed partial class BattleMain
{
    /// <summary>World units per unit of the board's canvas.</summary>
    private float canvasRate;
    private float firstViewSize;
    private Vector2 followedWindow;

    private void BeginFollowingWindow()
    {
        canvasRate = battleUI.battleCanvas.Object.LocalScale.X;
        firstViewSize = characterCamera.OrthographicSize;
        followedWindow = World.Service<Screen>().Size;
    }

    private void FollowWindow()
    {
        var window = World.Service<Screen>().Size;
        if (window == followedWindow) return;
        followedWindow = window;
        battleUI.FitCanvases();
        characterCamera.OrthographicSize = battleUICamera.OrthographicSize = canvasRate * battleUI.battleCanvas.Rect.Height / 2;
        battleUI.FitCanvases();
        battleUI.landscape.LocalScale = new(characterCamera.OrthographicSize / firstViewSize);
        AimAtWaitingRoom();
        if (TutorialWindow is { IsOpened: true, IsPointingAtUnit: true }) PointAtUnit();
        // A view on its way arrives there by itself, and the slots are placed then.
        if (characterCameraTween is not { IsOpen: true, Point: 1 }) return;
        characterCameraTween.JumpTo(1);
        UpdateBattleWaitingWindowGroundSlotPos();
    }

    private void AimAtWaitingRoom()
    {
        var halfWidth = characterCamera.Aspect * characterCamera.OrthographicSize;
        var rightEnd = battleUI.moveCameraRight.Position;
        characterCameraTween.OpenPosition = new(rightEnd.X - halfWidth, rightEnd.Y, 0);
    }
}
