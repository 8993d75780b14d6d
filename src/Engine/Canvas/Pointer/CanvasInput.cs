using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Turns touches and keys into canvas events, such as clicks, before the game reads them. Also manages the keyboard focus.
/// </summary>
public sealed partial class CanvasInput
{
    /// <summary>The distance that a finger must move before a press becomes a drag, as a fraction of the screen height.</summary>
    private const float DragThreshold = 0.012f;

    /// <summary>While the mouse doesn't move, the object under it is only checked once in this number of frames.</summary>
    private const int HoverInterval = 6;

    private readonly World world;
    private readonly Input input;
    private readonly HitTest hits;
    private readonly Dictionary<int, PointerEvent> pointers = [];

    public CanvasInput(World world)
    {
        this.world = world;
        input = world.Service<Input>();
        hits = new(world);
        world.On(FramePhase.CanvasEvents, Run);
    }

    private float Reach => DragThreshold * world.Service<Screen>().Height;

    /// <summary>Whether a movement is too short to be a drag. Hands move a little when they click or tap.</summary>
    public bool IsTap(Vector2 from, Vector2 to) => Vector2.Distance(from, to) < Reach;

    /// <summary>Whether the touch, or the mouse if no touch is given, is over a canvas object that catches touches.</summary>
    public bool IsOverCanvas(int touch = 0) => pointers.TryGetValue(touch, out var pointer) && pointer.Entered.Exists();

    /// <summary>Returns the object that a press at this point of the screen would reach.</summary>
    public SceneObject? ObjectAt(Vector2 screenPoint)
    {
        hits.Collect();
        return hits.Find(screenPoint).Object;
    }

    private void Run()
    {
        using var cause = input.SetCausedByPlayer();
        hits.Collect();
        ForgetLiftedFingers();
        WatchHand();
        var hasMouse = false;
        for (var i = 0; i < input.Touches.Length; i++)
        {
            var touch = input.Touches[i];
            // Skip touches with negative ids. The mouse simulates them for gestures, and they must not press anything.
            if (touch.Id < 0) continue;
            hasMouse |= touch.Id == 0;
            Follow(PointerOf(touch.Id), touch);
        }

        if (!hasMouse && (input.Pointer != PointerOf(0).Position || input.Wheel != Vector2.Zero || world.Clock.Frame % HoverInterval == 0))
            Hover(PointerOf(0), input.Pointer);
        if (input.Wheel != Vector2.Zero) FindAround<IWheelTarget>(PointerOf(0).Entered)?.GetComponent<IWheelTarget>()!.OnWheel(input.Wheel);
        RunKeys();
    }

    /// <summary>
    /// Removes the pointers of lifted fingers one frame late, because the game still uses them in the last frame of a touch.
    /// </summary>
    private void ForgetLiftedFingers()
    {
        foreach (var (touch, pointer) in pointers)
        {
            if (touch == 0 || IsTouching(touch)) continue;
            TellUpTo<IPointerExit>(pointer.Entered.OrNone(), null, pointer, static (target, at) => target.OnPointerExit(at));
            pointers.Remove(touch);
        }
    }

    private bool IsTouching(int touch)
    {
        foreach (var one in input.Touches)
            if (one.Id == touch) return true;
        return false;
    }

    private PointerEvent PointerOf(int touch)
    {
        if (!pointers.TryGetValue(touch, out var pointer)) pointers[touch] = pointer = new() { Touch = touch };
        return pointer;
    }

    private void Follow(PointerEvent pointer, in Touch touch)
    {
        // Move a cancelled touch off the screen, so that a dragged object isn't dropped on anything.
        Hover(pointer, touch.Phase == TouchPhase.Cancelled ? -Vector2.One : touch.Position);
        pointer.Movement = touch.Movement;
        switch (touch.Phase)
        {
            case TouchPhase.Began: Press(pointer); break;
            case TouchPhase.Moved: Drag(pointer); break;
            case TouchPhase.Ended: Release(pointer, isClick: true); break;
            case TouchPhase.Cancelled: Release(pointer, isClick: false); break;
        }
    }

    private void Hover(PointerEvent pointer, Vector2 position)
    {
        pointer.Position = position;
        var (found, camera) = IsOnScreen(position) ? hits.Find(position) : default;
        pointer.Camera = camera ?? pointer.Camera;
        if (found == pointer.Entered) return;
        var before = pointer.Entered.OrNone();
        pointer.Entered = found;
        TellUpTo<IPointerExit>(before, found, pointer, static (target, at) => target.OnPointerExit(at));
        TellUpTo<IPointerEnter>(found, before, pointer, static (target, at) => target.OnPointerEnter(at));
    }

    private bool IsOnScreen(Vector2 position)
    {
        var size = world.Service<Screen>().Size;
        return position.X >= 0 && position.Y >= 0 && position.X < size.X && position.Y < size.Y;
    }

    /// <summary>Sends an event to the object and its ancestors, but not to those that also contain <paramref name="other"/>.</summary>
    private static void TellUpTo<T>(SceneObject? from, SceneObject? other, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        for (var at = from; at != null && !IsAround(at, other); at = at.Parent) Tell(at, pointer, call);
    }

    private static bool IsAround(SceneObject outer, SceneObject? inner)
    {
        for (; inner != null; inner = inner.Parent)
            if (inner == outer) return true;
        return false;
    }

    private void Press(PointerEvent pointer)
    {
        usesKeys = false;
        var before = lastPress;
        lastPress = new(pointer.Position, world.Clock.UnscaledTime, FindAround<IPointerClick>(pointer.Entered));
        if (IsResting || IsMeantForPreviousObject(lastPress, before) || IsAccidentalRepeat(lastPress, before)) return;
        // Reset the drag, because the previous drag hasn't ended properly if one of its handlers threw an exception.
        (pointer.Pressed, pointer.PressPosition, pointer.IsDown, pointer.Dragged) = (pointer.Entered, pointer.Position, true, null);
        var control = FindAround<ISelectable>(pointer.Pressed);
        SelectPressed(control?.GetComponent<ISelectable>() is { CanSelect: true } ? control : pointer.Pressed);
        FindDragged(pointer.Pressed)?.OnGrabbed();
        Tell<IPointerDown>(FindAround<IPointerDown>(pointer.Pressed), pointer, static (target, at) => target.OnPointerDown(at));
    }

    private void Drag(PointerEvent pointer)
    {
        if (!pointer.IsDown) return;
        if (pointer.Dragged == null)
        {
            if (IsTap(pointer.PressPosition, pointer.Position) || FindDragged(pointer.Pressed) is not { } target) return;
            pointer.Dragged = (Component)target;
            // Release the pressed control if one of its ancestors is dragged instead, such as the list that contains the control.
            var control = FindAround<IPointerUp>(pointer.Pressed);
            if (control != pointer.Dragged.Object) TellUp(control, pointer);
            target.OnDragBegin(pointer);
        }

        if (pointer.Dragged.Exists()) ((IDraggable)pointer.Dragged).OnDrag(pointer);
    }

    private void Release(PointerEvent pointer, bool isClick)
    {
        if (!pointer.IsDown) return;
        pointer.IsDown = false;
        var (control, clicked) = (FindAround<IPointerUp>(pointer.Pressed), FindAround<IPointerClick>(pointer.Pressed));
        if (pointer.Dragged == null || pointer.Dragged.Object == control) TellUp(control, pointer);
        isClick &= !IsResting && (pointer.Dragged == null || pointer.Dragged.Object == clicked) && clicked == FindAround<IPointerClick>(pointer.Entered);
        if (isClick) Tell<IPointerClick>(clicked, pointer, static (target, at) => target.OnPointerClick(at));
        if (pointer.Dragged.Exists()) ((IDraggable)pointer.Dragged).OnDragEnd(pointer);
        GoOnWriting(control);
        (pointer.Dragged, pointer.Pressed) = (null, null);
    }

    private static void TellUp(SceneObject? control, PointerEvent pointer) =>
        Tell<IPointerUp>(control, pointer, static (target, at) => target.OnPointerUp(at));

    /// <summary>Calls all running components of the object that implement <typeparamref name="T"/>.</summary>
    private static void Tell<T>(SceneObject? on, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        for (var i = 0; i < on?.Components.Count; i++)
            if (on.Components[i] is T target && on.Components[i].IsRunning) call(target, pointer);
    }

    /// <summary>Returns the object or its nearest ancestor that has a running component of type <typeparamref name="T"/>.</summary>
    private static SceneObject? FindAround<T>(SceneObject? from) where T : class
    {
        for (var at = from.OrNone(); at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is T && component.IsRunning) return at;
        return null;
    }

    private static IDraggable? FindDragged(SceneObject? from)
    {
        for (var at = from.OrNone(); at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is IDraggable { CanDrag: true } target && component.IsRunning) return target;
        return null;
    }
}
