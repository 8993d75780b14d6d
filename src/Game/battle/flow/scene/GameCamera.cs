using System.Numerics;
using Engine;

namespace Karvex.Misc;

public enum CameraDragMoveDirection
{
    Left = 0,
    Right = 1,
}

/// <summary>The goal towards which a drag pans the battle's view. What moves the view itself is the glide of the character camera.</summary>
public sealed class GameCamera : Component
{
    public Camera camera = null!;
    public float minPosX;
    public float maxPosX;
    public float mouseDragMovePower = 3;

    /// <summary>Past these the view goes on to its end by itself when the finger lets go.</summary>
    public float autoLeftMovePosX = -0.5f;
    public float autoRightMovePosX = -6.5f;

    [SetByCode]
    public Vector3 moveGoalPosition;

    [SetByCode]
    public bool isAutoMove;

    [SetByCode]
    public CameraDragMoveDirection moveDirection;

    public Camera Camera => camera;

    protected override void OnCreate() => moveGoalPosition = Object.Position;

    public void Move(Vector3 offset)
    {
        if (isAutoMove) return;
        moveDirection = offset.X < 0 ? CameraDragMoveDirection.Left : CameraDragMoveDirection.Right;
        moveGoalPosition.X = Math.Clamp(moveGoalPosition.X + offset.X * mouseDragMovePower, minPosX, maxPosX);
    }

    public void OnInputDragUp()
    {
        isAutoMove = true;
        var x = Object.Position.X;
        moveGoalPosition.X = moveDirection == CameraDragMoveDirection.Left
            ? x <= autoLeftMovePosX ? minPosX : maxPosX
            : x >= autoRightMovePosX ? maxPosX : minPosX;
    }
}
