using System.Numerics;

namespace Engine.UI;

/// <summary>Turns touches and keys into events of the canvas, before the game reads them: press, release, click, drag,
/// and the selected control, which holds the keyboard.</summary>
public sealed class CanvasInput
{
    /// <summary>A finger that moves further than this share of the screen's height drags instead of clicking.</summary>
    private const float DragThreshold = 0.012f;

    private readonly World world;
    private readonly Input input;
    private readonly HitTest hits;
    private readonly Dictionary<int, PointerEvent> pointers = [];
    private SceneObject? selected;

    public CanvasInput(World world)
    {
        this.world = world;
        input = world.Service<Input>();
        hits = new(world);
        world.On(FramePhase.CanvasEvents, Run);
    }

    /// <summary>What the last press chose, until the next one. Components can be looked up on it.</summary>
    public SceneObject? Selected => selected.OrNone();

    /// <summary>The player walks through the controls with the keyboard and must see where he is.</summary>
    public bool IsSelectedByKey { get; private set; }

    /// <summary>Whether the touch, or the mouse, stands over something of a canvas that catches it.</summary>
    public bool IsOverCanvas(int touch = 0) => pointers.TryGetValue(touch, out var pointer) && pointer.Entered.Exists();

    /// <summary>What a press at that point of the screen would reach.</summary>
    public SceneObject? ObjectAt(Vector2 screenPoint)
    {
        hits.Collect();
        return hits.Find(screenPoint).Object;
    }

    public void Select(SceneObject? target)
    {
        if (target == Selected) return;
        var before = Selected?.GetComponent<ISelectable>();
        selected = target;
        before?.OnDeselected();
        target?.GetComponent<ISelectable>()?.OnSelected();
    }

    private void Run()
    {
        hits.Collect();
        var hasMouse = false;
        for (var i = 0; i < input.Touches.Length; i++)
        {
            var touch = input.Touches[i];
            // Negative ids are the fingers that the mouse stands for; they press nothing of their own.
            if (touch.Id < 0) continue;
            hasMouse |= touch.Id == 0;
            Follow(PointerOf(touch.Id), touch);
        }

        if (!hasMouse) Hover(PointerOf(0), input.Pointer);
        if (input.Wheel != Vector2.Zero) FirstAround<IWheelTarget>(PointerOf(0).Entered)?.OnWheel(input.Wheel);
        RunKeys();
    }

    private PointerEvent PointerOf(int touch)
    {
        if (!pointers.TryGetValue(touch, out var pointer)) pointers[touch] = pointer = new() { Touch = touch };
        return pointer;
    }

    private void Follow(PointerEvent pointer, in Touch touch)
    {
        Hover(pointer, touch.Position);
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
        var (found, camera) = hits.Find(position);
        pointer.Camera = camera ?? pointer.Camera;
        if (found == pointer.Entered) return;
        var before = pointer.Entered.OrNone();
        pointer.Entered = found;
        Tell<IPointerExit>(before, found, pointer, static (target, at) => target.OnPointerExit(at));
        Tell<IPointerEnter>(found, before, pointer, static (target, at) => target.OnPointerEnter(at));
    }

    /// <summary>Reaches the object and all around it, except those that are also around the other one.</summary>
    private static void Tell<T>(SceneObject? from, SceneObject? other, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            if (IsAround(at, other)) return;
            if (at.GetComponent<T>() is { } target) call(target, pointer);
        }
    }

    private static bool IsAround(SceneObject outer, SceneObject? inner)
    {
        for (; inner != null; inner = inner.Parent)
            if (inner == outer) return true;
        return false;
    }

    private void Press(PointerEvent pointer)
    {
        IsSelectedByKey = false;
        // A handler that failed may have left the last drag open.
        (pointer.Pressed, pointer.PressPosition, pointer.IsDown, pointer.Dragged) = (pointer.Entered, pointer.Position, true, null);
        Select(FirstAround<ISelectable>(pointer.Pressed) is { CanSelect: true } control ? ((Component)control).Object : pointer.Pressed);
        FirstAround<IPointerDown>(pointer.Pressed)?.OnPointerDown(pointer);
    }

    private void Drag(PointerEvent pointer)
    {
        if (!pointer.IsDown) return;
        if (pointer.Dragged == null)
        {
            var reach = DragThreshold * world.Service<Screen>().Height;
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < reach || FindDragged(pointer.Pressed) is not { } target) return;
            pointer.Dragged = (Component)target;
            target.OnDragBegin(pointer);
        }

        if (pointer.Dragged.Exists()) ((IDraggable)pointer.Dragged).OnDrag(pointer);
    }

    private void Release(PointerEvent pointer, bool isClick)
    {
        if (!pointer.IsDown) return;
        pointer.IsDown = false;
        var pressed = pointer.Pressed.OrNone();
        var target = FirstAround<IPointerClick>(pressed);
        FirstAround<IPointerUp>(pressed)?.OnPointerUp(pointer);
        // A drag of something else around the control, such as its list, is no click on it.
        isClick &= pointer.Dragged == null || pointer.Dragged == target;
        if (isClick && target != null && target == FirstAround<IPointerClick>(pointer.Entered.OrNone())) target.OnPointerClick(pointer);
        if (pointer.Dragged.Exists()) ((IDraggable)pointer.Dragged).OnDragEnd(pointer);
        (pointer.Dragged, pointer.Pressed) = (null, null);
    }

    private static IDraggable? FindDragged(SceneObject? from)
    {
        for (var at = from.OrNone(); at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is IDraggable { CanDrag: true } target && component.IsRunning) return target;
        return null;
    }

    private static T? FirstAround<T>(SceneObject? from) where T : class => from.OrNone()?.GetComponentInParents<T>();

    private void RunKeys()
    {
        foreach (var stroke in input.Strokes)
        {
            if (Selected?.GetComponent<ISelectable>() is { } control && Selected.IsShown && control.OnStroke(stroke)) continue;
            if (stroke.Key == Key.Tab) SelectNext(stroke.Shift ? -1 : 1);
        }
    }

    /// <summary>Goes through the controls of the same window, in tree order.</summary>
    private void SelectNext(int step)
    {
        if (Selected is not { } from) return;
        var top = from;
        while (top.Parent?.Parent != null) top = top.Parent;
        if (top == from) top = from.Parent ?? from;
        var controls = top.GetComponentsInChildren<ISelectable>();
        controls.RemoveAll(control => !control.CanSelect);
        if (controls.Count == 0) return;
        var at = controls.FindIndex(control => ((Component)control).Object == from);
        IsSelectedByKey = true;
        Select(((Component)controls[(at + step + controls.Count) % controls.Count]).Object);
    }
}
