using System.Numerics;

namespace Engine.UI;

/// <summary>One finger, or the mouse, on its way over the canvases. The object is reused: keep values, not the event.</summary>
public sealed class PointerEvent
{
    public int Touch { get; internal set; }

    /// <summary>Screen pixels, y upward.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Since the last frame, in screen pixels.</summary>
    public Vector2 Movement { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Draws what lies under the pointer.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The topmost object under the pointer that catches touches: where a drag would drop.</summary>
    public SceneObject? Entered { get; internal set; }

    /// <summary>What it was over when it went down.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The pointer in the world of its camera, at depth 0.</summary>
    public Vector3 WorldPosition => Camera?.ScreenToWorld(new(Position, 0)) ?? Vector3.Zero;

    /// <summary>How far the last movement reached in that world.</summary>
    public Vector2 WorldMovement
    {
        get
        {
            if (Camera is not { } camera) return Vector2.Zero;
            var (from, to) = (camera.ScreenToWorld(new(Position - Movement, 0)), camera.ScreenToWorld(new(Position, 0)));
            return new(to.X - from.X, to.Y - from.Y);
        }
    }

    internal Component? Dragged { get; set; }
    internal bool IsDown { get; set; }
}

public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Down and up on the same object, and nothing else around it was dragged. Comes after both.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

public interface IDraggable
{
    /// <summary>Off: the drag goes to whatever lies around this object.</summary>
    bool CanDrag => true;

    /// <summary>A finger went down where a drag would be for this component.</summary>
    void OnGrabbed() { }

    void OnDragBegin(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnDragEnd(PointerEvent pointer) { }
}

public interface IWheelTarget
{
    /// <param name="notches">Positive away from the person or to the right.</param>
    void OnWheel(Vector2 notches);
}

/// <summary>A control that holds the keyboard while it is selected.</summary>
public interface ISelectable
{
    bool CanSelect { get; }
    void OnSelected() { }
    void OnDeselected() { }

    /// <summary>False for a key that the control has no use for.</summary>
    bool OnStroke(in Stroke stroke);
}
