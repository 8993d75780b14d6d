using System.Numerics;

namespace Engine.UI;

/// <summary>The state of a finger or the mouse on the canvases. The object is reused, so store its values instead of the object.</summary>
public sealed class PointerEvent
{
    public int Touch { get; internal set; }

    /// <summary>The position in screen pixels, with y pointing up.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last frame, in screen pixels.</summary>
    public Vector2 Movement { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The camera that draws what is under the pointer.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The topmost object under the pointer that catches touches. A dragged object is dropped on it.</summary>
    public SceneObject? Entered { get; internal set; }

    /// <summary>The object that was under the pointer when the press began.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The position in the camera's world, at depth 0.</summary>
    public Vector3 WorldPosition => Camera?.ScreenToWorld(new(Position, 0)) ?? Vector3.Zero;

    /// <summary>The movement since the last frame, in the camera's world.</summary>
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

/// <summary>
/// Receives clicks: a press and release on the same object, without dragging anything around it. Called after
/// <see cref="IPointerDown"/> and <see cref="IPointerUp"/>.
/// </summary>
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
    /// <summary>Whether the object can be dragged. If not, the nearest object around it that can be dragged is dragged instead.</summary>
    bool CanDrag => true;

    /// <summary>Called when a press begins that could become a drag of this component.</summary>
    void OnGrabbed() { }

    void OnDragBegin(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnDragEnd(PointerEvent pointer) { }
}

public interface IWheelTarget
{
    /// <param name="notches">The number of notches. Positive values are away from the user or to the right.</param>
    void OnWheel(Vector2 notches);
}

/// <summary>A control that has the keyboard focus while it is selected.</summary>
public interface ISelectable
{
    bool CanSelect { get; }
    void OnSelected() { }
    void OnDeselected() { }

    /// <returns>False if the control doesn't handle the key.</returns>
    bool OnStroke(in Stroke stroke);
}
