/*
 * Connects the bench and board slots to the drag figure, the sell area and the battle's event
 * handler. The HookDrag methods assign each slot's callbacks. A drag begins in BeginWaitingDrag or
 * BeginGroundDrag, which look up the unit and show it through ShowDragged, and it ends in one of
 * the drop callbacks. These pass the slot indexes to iuiBattleEventHandler and clear
 * dragCharacter, the one figure that all drags share.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Handles the dragging of units between the bench, the board and the sell area.</summary>
public sealed partial class UIBattleWaitingWindow
{
    public UIBattleWaitingDragCharacter dragCharacter = null!;
    public UIBattleCharacterSellArea characterSellArea = null!;

    /// <summary>Moves the dragged figure to a point on the screen.</summary>
    public void SetDragSpineLoaderPosition(float x, float y) => MoveToScreen(dragCharacter.Object, new(x, y));

    /// <param name="price">The price to show, or 0 for none.</param>
    public void EnableSellArea(bool enabled, int price)
    {
        // A price of 0 leaves the name text and sellObj as they are, because only the price text
        // and the whole area are switched below.
        if (price > 0)
        {
            characterSellArea.nameText.Text = GetText("DoSell");
            characterSellArea.sellObj.IsActive = true;
        }

        characterSellArea.sellPriceText.Object.IsActive = price > 0;
        characterSellArea.sellPriceText.Text = $"{price}";
        characterSellArea.Object.IsActive = enabled;
    }

    private void HookDrag(UIBattleWaitingCharacterSlot slot)
    {
        // The callbacks are assigned, not added, so hooking a slot again replaces them.
        HookHover(slot);
        slot.onDrag = at => SetDragSpineLoaderPosition(at.X, at.Y);
        slot.onDragStart = BeginWaitingDrag;
        slot.onDragEndOverCharacterSlot = (from, to) => EndDrag(() => iuiBattleEventHandler.OnDragged_BattleCharacterSlot(from, to));
        slot.onDragEndOverGroundSlot = DropWaitingOnGround;
        slot.onDragEndOverCharacterSellArea = index => SellDragged(() => iuiBattleEventHandler.OnDragEnd_Waiting_CharacterSellArea(index));
        slot.onDragEndOverNoSlot = () =>
        {
            // Refresh hides the sell area, so this path doesn't call EnableSellArea.
            dragCharacter.Reset();
            Refresh();
            iuiBattleEventHandler.OnDragEndWaitingCharacterSlot_NoSlot();
        };
        slot.onClickSlot = (index, place) =>
        {
            // While the drag figure is showing, the gesture is a drag and must not count as a tap
            // too.
            if (!dragCharacter.IsEnableSpine()) iuiBattleEventHandler.OnClick_BattleCharacterSlot(index, place);
        };
    }

    private void HookDrag(UIBattleGroundCharacterSlot slot)
    {
        HookHover(slot);
        slot.onDrag = at => SetDragSpineLoaderPosition(at.X, at.Y);
        slot.onDragBegin = BeginGroundDrag;
        slot.onDragEndOverGroundSlot = DropGroundOnGround;
        slot.onDragEndOverCharacterSlot = DropGroundOnWaiting;
        slot.onDragEndOverCharacterSellArea = index => SellDragged(() => iuiBattleEventHandler.OnDragEnd_Ground_CharacterSellArea(index));
        slot.onDragEndOverNoSlot = index =>
        {
            iuiBattleEventHandler.OnGroundSlotDragEndNoSlot(index);
            dragCharacter.Reset();
            // Hide the sell area here, because this path doesn't call Refresh.
            EnableSellArea(false, 0);
        };
        slot.onClick = index =>
        {
            if (!dragCharacter.IsEnableSpine()) iuiBattleEventHandler.OnClick_GroundCharacterSlot(index);
        };
    }

    /// <summary>
    /// These delegates bind to the handler that is set at this moment, so SetDataStore must run
    /// before the slots are hooked. The lambdas in HookDrag read the field at each call instead.
    /// </summary>
    private void HookHover(UIBattleCommonDragSlot slot)
    {
        slot.onDragWaitingSlot = iuiBattleEventHandler.OnDrag_WaitingSlot;
        slot.onDragBattleSlot = iuiBattleEventHandler.OnDrag_BattleSlot;
        slot.onDragNoSlot = iuiBattleEventHandler.OnDragEnd_Slot;
    }

    private void BeginWaitingDrag(int index)
    {
        dragCharacter.Reset();
        // An empty bench slot starts no drag: the handler isn't told, and no figure or sell area
        // appears.
        if (battleDataStore.GetBattleWaitingCharacters(index) is not { } hero) return;
        iuiBattleEventHandler.OnDragStart_WaitingCharacterSlot(index);
        ShowDragged(hero);
    }

    private void BeginGroundDrag(int index)
    {
        dragCharacter.Reset();
        // The index is a position on the board, not in the list, so the unit is searched for by
        // its place and position.
        if (battleDataStore.GetBattleCharacters().Find(hero => hero.place == BattleCharacterPlace.BattleGround && hero.groundPositionIndex == index)
            is not { } hero) return;
        iuiBattleEventHandler.OnDragBeginGroundCharacterSlot(index);
        ShowDragged(hero);
    }

    private void ShowDragged(BattleCharacterData hero)
    {
        PlaySound(UISoundEffectType.Button_Normal);
        dragCharacter.SetCharacter(hero);
        // A unit with isFixedType can be dragged, but the sell area isn't opened for it.
        if (!hero.isFixedType) EnableSellArea(true, hero.GetSellPrice());
    }

    private void DropWaitingOnGround(int from, int to)
    {
        battleGroundSlots[to].characterId = battleWaitingSlots[from].characterId;
        if (battleDataStore.GetBattleWaitingCharacters(from) != null) EndDrag(() => iuiBattleEventHandler.OnDragged_BattleGroundSlot(from, to));
    }

    private void DropGroundOnGround(int from, int to)
    {
        // Both ids are read before either is written, so 11 and 12 become 12 and 11. Dropping a
        // unit on its own slot changes nothing.
        var (a, b) = (battleGroundSlots[from], battleGroundSlots[to]);
        (a.characterId, b.characterId) = (b.characterId, a.characterId);
        PlaySound(UISoundEffectType.Button_Normal);
        dragCharacter.Reset();
        iuiBattleEventHandler.OnDragEndGroundSlotOverGroundSlot(from, to);
        EnableSellArea(false, 0);
    }

    private void DropGroundOnWaiting(int from, int to)
    {
        battleGroundSlots[from].characterId = battleWaitingSlots[to].characterId;
        EndDrag(() => iuiBattleEventHandler.OnDragEndGround_OverWaitingCharacterSlot(from, to));
    }

    /// <summary>
    /// The report runs before Refresh, so that the window shows what the handler has changed.
    /// Refresh hides only the sell area as a whole; the last call also hides its price text.
    /// </summary>
    private void EndDrag(Action report)
    {
        PlaySound(UISoundEffectType.Button_Normal);
        dragCharacter.Reset();
        report();
        Refresh();
        EnableSellArea(false, 0);
    }

    private void SellDragged(Action report)
    {
        report();
        EnableSellArea(false, 0);
        dragCharacter.Reset();
    }

    private void MoveToScreen(SceneObject figure, Vector2 point)
    {
        // Without a camera the figure stays where it is.
        if (uiCamera.OrNone()?.ScreenToWorld(new(point, 0)) is not { } place) return;
        figure.Position = place;
        // The converted point can have any depth, so put the figure back into its parent's plane.
        figure.LocalPosition = figure.LocalPosition with { Z = 0 };
    }
}
