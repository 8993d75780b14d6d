using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A cell whose unit or item can be dragged. It tells what lies under the finger, and at the end what it was dropped on;
/// an empty cell leaves the drag to the board.</summary>
public abstract class UIBattleCommonDragSlot : Widget, IDraggable
{
    [SetByCode]
    public Action<Vector3>? onDragWaitingSlot;

    [SetByCode]
    public Action<Vector3>? onDragBattleSlot;

    /// <summary>The finger is over no cell.</summary>
    [SetByCode]
    public Action? onDragNoSlot;

    /// <summary>In screen pixels.</summary>
    [SetByCode]
    public Action<Vector2>? onDrag;

    private bool isDragged;

    public abstract bool CanDrag { get; }

    public void OnDragBegin(PointerEvent pointer)
    {
        isDragged = true;
        BeginDrag();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isDragged) return;
        OnOverDragSlot(pointer.Entered);
        onDrag?.Invoke(pointer.Position);
    }

    /// <summary>The board may have been drawn anew meanwhile and the cell be empty now: the drag still has to end.</summary>
    public void OnDragEnd(PointerEvent pointer)
    {
        if (!isDragged) return;
        isDragged = false;
        EndDrag();
        Drop(pointer.Entered.OrNone());
    }

    protected abstract void BeginDrag();

    /// <summary>Called before the slot is dropped.</summary>
    protected virtual void EndDrag() => onDragNoSlot?.Invoke();

    /// <param name="target">Only the topmost object counts, nothing around it.</param>
    protected abstract void Drop(SceneObject? target);

    private void OnOverDragSlot(SceneObject? target)
    {
        if (target.OrNone()?.GetComponent<UIBattleWaitingCharacterSlot>() is { } bench) onDragWaitingSlot?.Invoke(bench.Object.Position);
        else if (target.OrNone()?.GetComponent<UIBattleGroundCharacterSlot>() is { } ground) onDragBattleSlot?.Invoke(ground.Object.Position);
        else onDragNoSlot?.Invoke();
    }
}
