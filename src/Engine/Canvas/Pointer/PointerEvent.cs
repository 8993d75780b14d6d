using System.Numerics;

namespace Engine.UI;

/// <summary>
/// The state of a finger or the mouse. Handlers must copy the values that they keep, because all events reuse this object.
/// </summary>
public sealed class PointerEvent
{
    public int Touch { get; internal set; }

    /// <summary>The position in screen pixels, with y pointing up.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The movement of a touch since the last frame, in screen pixels.</summary>
    public Vector2 Movement { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The camera that draws the object under the pointer. Stays the same while no object is under the pointer.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The topmost object under the pointer that catches touches. An object that is being dragged can be dropped on it.</summary>
    public SceneObject? Entered { get; internal set; }

    /// <summary>The object that was under the pointer when the press began.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The position of the pointer in the world at depth 0, as seen by <see cref="Camera"/>.</summary>
    public Vector3 WorldPosition => Camera?.ScreenToWorld(new(Position, 0)) ?? Vector3.Zero;

    /// <summary>The same movement as <see cref="Movement"/>, converted to world units by <see cref="Camera"/>.</summary>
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
/// Receives clicks. Dragging another object between press and release, such as the list that contains a button, cancels the click.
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
    /// <summary>Whether the object can be dragged. If not, dragging it moves its nearest draggable ancestor instead.</summary>
    bool CanDrag => true;

    /// <summary>Called when the player presses the object and might start to drag it.</summary>
    void OnGrabbed() { }

    void OnDragBegin(PointerEvent pointer) { }
    void OnDrag(PointerEvent pointer);
    void OnDragEnd(PointerEvent pointer) { }
}

public interface IWheelTarget
{
    /// <param name="notches">The number of wheel notches. Positive values mean away from the user (y) or to the right (x).</param>
    void OnWheel(Vector2 notches);
}

/// <summary>A control that has the keyboard focus while it is selected.</summary>
public interface ISelectable
{
    bool CanSelect { get; }
    void OnSelected() { }
    void OnDeselected() { }

    /// <summary>
    /// Called for each key press and typed text while the control has the keyboard focus. Returns whether the control has handled the key.
    /// </summary>
    bool OnStroke(in Stroke stroke);
}
