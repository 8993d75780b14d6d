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

/// <summary>A slot for a hero. While it is empty the board behind it can be dragged.</summary>
public interface IHeroSlot
{
    int characterId { get; }
}

/// <summary>
/// Turns the touches of a frame into gestures on the battle board. Its owner calls it once per frame. Positions are screen
/// pixels with z 0. There is no distance below which a touch stays a tap: any movement makes it a drag.
/// </summary>
public sealed class InputControl(World world)
{
    private readonly Input input = world.Service<Input>();
    private readonly CanvasInput canvas = world.Service<CanvasInput>();
    private Vector3 clickPosition;

    /// <summary>Measures drags; without it nothing happens.</summary>
    public Camera? targetCamera;

    public float dragMovementPower = 1;

    public Action<Vector3>? onMouseDragStart;

    /// <summary>A tap, at the place where it began.</summary>
    public Action<Vector3>? onSingleInputUp;

    /// <summary>Position, and movement against the finger's in viewport units.</summary>
    public Action<Vector3, Vector3>? OnRealMouseDrag;

    public Action<Vector3>? onInputDragUp;

    /// <summary>On every frame in which four fingers move.</summary>
    public Action? onTouchCountFour;

    public InputClickState ClickState { get; private set; } = InputClickState.NoDown;

    /// <summary>Something selected holds the drag, unless it is an empty slot.</summary>
    private bool IsDragBlocked =>
        canvas.Selected is { } selected && !selected.Components.Any(static component => component is IHeroSlot { characterId: 0 });

    /// <summary>Instead of <see cref="Update"/> while a window is open.</summary>
    public void Disable() => ClickState = InputClickState.NoDown;

    public void Update()
    {
        if (!targetCamera.Exists()) return;
        using var answer = input.Answer();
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

    /// <summary>A tap on a canvas is the canvas's; a drag ends wherever the finger leaves the screen.</summary>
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
