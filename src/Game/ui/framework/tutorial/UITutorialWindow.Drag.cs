using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the hand that demonstrates a drag during a tutorial. The battle provides the positions of the board's cells.</summary>
public sealed partial class UITutorialWindow
{
    /// <summary>The distance from a cell's position to the point that the tutorial shows, in canvas units.</summary>
    private const float slotPosOffset = 47.5f;

    /// <summary>The duration of the merge effect, in seconds of game time.</summary>
    private const float MergeDuration = 1;

    public SceneObject battleDragCharacterEvent = null!;
    public PositionTween battleDragCharacterEventTween = null!;

    // The positions at which the hand that demonstrates a drag starts or stops, relative to the centre of the screen.
    public Vector2 battleCharacterSellDragEndPos;
    public Vector2 itemSummonCharacterStartPos;
    public Vector2 itemSummonCharacterEndPos;
    public Vector2 battleCharacterEquipItemStartPos;
    public Vector2 battleCharacterEquipItemEndPos;

    private Vector3 waitingSlotPos;
    private Vector3 groundSlotPos;
    private Vector3 groundSlotPosFirstDrag;

    // The points that the tutorial shows, relative to the centre of the screen. Calculated anew for each use, because a resize changes the size
    // of a canvas unit in world units.
    private Vector2 WaitingSlot => ToLocal(waitingSlotPos) + new Vector2(slotPosOffset, -slotPosOffset);

    private Vector2 GroundSlot => ToLocal(groundSlotPos) - new Vector2(0, slotPosOffset);

    private Vector2 GroundSlotFirstDrag => ToLocal(groundSlotPosFirstDrag) - new Vector2(0, slotPosOffset);

    public void SetWaitingSlotPos(Vector3 position) => waitingSlotPos = position;

    public void SetGroundSlotPos(Vector3 position) => groundSlotPos = position;

    public void SetFirstDragGroundSlotPos(Vector3 position) => groundSlotPosFirstDrag = position;

    /// <summary>Returns the centre of the hole in the dark backdrop if the player must drag a hero, or null for other steps.</summary>
    private Vector2? PlaceOnBoard(TutorialFocusTargetType target) => target switch
    {
        // Y is always 0, the vertical centre of the screen, so that the highlighted area includes both the bench and the board.
        TutorialFocusTargetType.Battle_DragCharacter or TutorialFocusTargetType.Battle_DragCharacterBattle =>
            new(GroundSlotFirstDrag.X - slotPosOffset, 0),
        TutorialFocusTargetType.Battle_DragCharacterWaiting => WaitingSlot with { Y = 0 },
        _ => null,
    };

    /// <summary>Starts the next step if the current step waits for the action that the player has just taken.</summary>
    public void PlayNextAfter(TutorialUIEvent dragged)
    {
        if (WithoutMerging(currentTutorialData?.EUIEvent) != WithoutMerging(dragged)) return;
        if (dragged == TutorialUIEvent.BattleCharacterUpgrade) LetMergeShine();
        else PlayNext();
    }

    /// <summary>Waits for the end of the merge effect, which the next step would darken. Until then, the player can only tap "Skip".</summary>
    private void LetMergeShine()
    {
        dialog.IsActive = battleDragCharacterEvent.IsActive = false;
        blocker.IsActive = true;
        CallLater(nameof(PlayNext), MergeDuration);
    }

    /// <summary>Replaces merge events with the drag event, because the player merges two heroes by dragging one onto the other.</summary>
    private static TutorialUIEvent? WithoutMerging(TutorialUIEvent? uiEvent) =>
        uiEvent is TutorialUIEvent.BattleCharacterUpgrade or TutorialUIEvent.BattleCharacterDragUpgrade
            ? TutorialUIEvent.BattleCharacterDrag : uiEvent;

    private void ShowDragHint(TutorialUIEvent uiEvent)
    {
        if (uiEvent == TutorialUIEvent.BattleCharacterUpgrade) iUICommonEventHandler?.OnFocusUpgradableCharacters();
        (Vector2 From, Vector2 To)? way = uiEvent switch
        {
            TutorialUIEvent.BattleCharacterDrag => (WaitingSlot, GroundSlotFirstDrag),
            TutorialUIEvent.BattleCharacterUpgrade or TutorialUIEvent.BattleCharacterDragUpgrade => (WaitingSlot, GroundSlot),
            TutorialUIEvent.BattleCharacterSell => (GroundSlotFirstDrag, battleCharacterSellDragEndPos),
            TutorialUIEvent.ItemSummonCharacter => (itemSummonCharacterStartPos, itemSummonCharacterEndPos),
            TutorialUIEvent.EquipItemCharacter =>
                (battleCharacterEquipItemStartPos + WayToBag() - new Vector2(0, slotPosOffset), battleCharacterEquipItemEndPos),
            _ => null,
        };
        battleDragCharacterEvent.IsActive = way != null;
        if (way is not { } ends) return;
        (battleDragCharacterEventTween.From, battleDragCharacterEventTween.To) = (new(ends.From, 0), new(ends.To, 0));
        battleDragCharacterEventTween.Play();
    }

    /// <summary>The item slots, or null if there are none.</summary>
    private Grid? Bag =>
        tutorialFocusList.Find(static focus => focus.Exists() && IsMeant(focus, TutorialFocusTargetType.Battle_Item))?.GetComponent<Grid>();

    /// <summary>Returns the highlighted area including the item slots. Moves the text if it would cover them, as in very wide windows.</summary>
    private Box AddBag(ClientTutorial step, Box hole)
    {
        if (Bag is not { } bag) return hole;
        hole = hole.With(Box.Around(MiddleOf(bag.Rect), bag.Rect.Size + new Vector2(2 * FrameWidth)));
        var text = dialog.Rect!;
        text.AnchoredPosition = new(Math.Max(step.DialogPosX, hole.Max.X + Gap + text.Size.X / 2), step.DialogPosY);
        return hole;
    }

    /// <summary>Returns how far the item slots are from their position in a 16:9 window. They move with the edge of the screen.</summary>
    private Vector2 WayToBag()
    {
        if (Bag is not { } bag) return Vector2.Zero;
        var firstCell = new Vector2(bag.Rect.Min.X, bag.Rect.Max.Y) + new Vector2(bag.Cell.X, -bag.Cell.Y) / 2;
        return ToOwn(new(Vector2.Transform(firstCell, bag.Object.ToWorld), 0)) - battleCharacterEquipItemStartPos;
    }

    private Vector2 ToLocal(Vector3 place) => CodeHelper.ConvertWorldUIToLocal(place, Rect, uiCamera);
}
