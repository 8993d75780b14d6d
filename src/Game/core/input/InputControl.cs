using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Misc;

public enum InputClickState
{
    NotReady = 0,
    NoDown = 1,
    OneDown = 2,
    TwoDown = 3,
    Drag = 4,
}

/// <summary>A slot for a hero. While the slot is empty, the board behind it can be dragged.</summary>
public interface IHeroSlot
{
    int characterId { get; }
}

/// <summary>Turns touches into taps and drags on the battle board. Positions are in screen pixels.</summary>
/// <remarks>Any movement starts a drag. <see cref="Update"/> must be called once per frame.</remarks>
public sealed class InputControl(World world)
{
    private readonly Input input = world.Service<Input>();
    private readonly CanvasInput canvas = world.Service<CanvasInput>();
    private Vector3 clickPosition;

    /// <summary>The camera that is used to measure drags. Without it, all touches are ignored.</summary>
    public Camera? targetCamera;

    public float dragMovementPower = 1;

    public Action<Vector3>? onMouseDragStart;

    /// <summary>Raised on a tap. Argument: the position where the tap began.</summary>
    public Action<Vector3>? onSingleInputUp;

    /// <summary>Raised while the player drags a finger. Arguments: the finger's position, and its negated movement in viewport units.</summary>
    public Action<Vector3, Vector3>? OnRealMouseDrag;

    public Action<Vector3>? onInputDragUp;

    /// <summary>Raised in every frame in which four fingers touch the screen and the first one moves.</summary>
    public Action? onTouchCountFour;

    public InputClickState ClickState { get; private set; } = InputClickState.NoDown;

    /// <summary>Whether the selected object prevents dragging. Empty hero slots don't.</summary>
    private bool IsDragBlocked =>
        canvas.Selected is { } selected && !selected.Components.Any(static component => component is IHeroSlot { characterId: 0 });

    /// <summary>Called instead of <see cref="Update"/> while a window is open.</summary>
    public void Disable() => ClickState = InputClickState.NoDown;

    public void Update()
    {
        if (!targetCamera.Exists()) return;
        using var cause = input.SetCausedByPlayer();
        var touches = input.Touches;
        if (touches.Length > 1) ClickState = InputClickState.NoDown;
        if (touches.Length == 4 && touches[0].Phase == TouchPhase.Moved) onTouchCountFour?.Invoke();
        if (touches.Length != 1) return;
        var position = new Vector3(touches[0].Position, 0);
        switch (touches[0].Phase)
        {
            case TouchPhase.Began: Begin(position); break;
            case TouchPhase.Moved: Move(position, touches[0].Movement); break;
            case TouchPhase.Ended: End(position); break;
            case TouchPhase.Cancelled: ClickState = InputClickState.NoDown; break;
        }
    }

    private void Begin(Vector3 position)
    {
        if (ClickState != InputClickState.NoDown || IsDragBlocked) return;
        onMouseDragStart?.Invoke(position);
        ClickState = InputClickState.OneDown;
        clickPosition = position;
    }

    private void Move(Vector3 position, Vector2 movement)
    {
        Log.Info("Touch Moved..");
        if (IsDragBlocked) return;
        ClickState = InputClickState.Drag;
        OnRealMouseDrag?.Invoke(position, targetCamera!.ScreenToViewport(new(-movement, 0)) * dragMovementPower);
    }

    /// <summary>Ends a tap or a drag. A tap on a canvas is ignored, because the canvas handles it itself.</summary>
    private void End(Vector3 position)
    {
        if (ClickState == InputClickState.OneDown)
        {
            ClickState = InputClickState.NoDown;
            if (!canvas.IsOverCanvas()) onSingleInputUp?.Invoke(clickPosition);
        }
        else if (ClickState == InputClickState.Drag && !IsDragBlocked)
        {
            onInputDragUp?.Invoke(position);
            ClickState = InputClickState.NoDown;
        }
    }
}
