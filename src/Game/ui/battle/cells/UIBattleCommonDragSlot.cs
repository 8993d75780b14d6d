using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A cell whose unit or item can be dragged. Dragging an empty cell of the bench or board moves the view instead.</summary>
public abstract class UIBattleCommonDragSlot : Widget, IDraggable
{
    /// <summary>Raised while the pointer is over a cell of the bench. Argument: the cell's world position.</summary>
    [SetByCode]
    public Action<Vector3>? onDragWaitingSlot;

    /// <summary>Raised while the pointer is over a cell of the board. Argument: the cell's world position.</summary>
    [SetByCode]
    public Action<Vector3>? onDragBattleSlot;

    /// <summary>Raised while the pointer isn't over a cell, and when the drag ends.</summary>
    [SetByCode]
    public Action? onDragNoSlot;

    /// <summary>Raised during the drag. Argument: the pointer's position in screen pixels.</summary>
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

    /// <summary>Ends the drag even if the cell has become empty, because the board may have been refreshed during the drag.</summary>
    public void OnDragEnd(PointerEvent pointer)
    {
        if (!isDragged) return;
        isDragged = false;
        EndDrag();
        Drop(pointer.Entered.OrNone());
    }

    protected abstract void BeginDrag();

    /// <summary>Called when the drag ends, before <see cref="Drop"/>.</summary>
    protected virtual void EndDrag() => onDragNoSlot?.Invoke();

    /// <summary>Called when the unit or item is dropped.</summary>
    /// <param name="target">The topmost object under the pointer, or null. It isn't necessarily a cell.</param>
    protected abstract void Drop(SceneObject? target);

    private void OnOverDragSlot(SceneObject? target)
    {
        if (target.OrNone()?.GetComponent<UIBattleWaitingCharacterSlot>() is { } bench) onDragWaitingSlot?.Invoke(bench.Object.Position);
        else if (target.OrNone()?.GetComponent<UIBattleGroundCharacterSlot>() is { } ground) onDragBattleSlot?.Invoke(ground.Object.Position);
        else onDragNoSlot?.Invoke();
    }
}
