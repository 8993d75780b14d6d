using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>A hand that shows what to drag where. The places of the board's cells come from the battle.</summary>
public sealed partial class UITutorialWindow
{
    /// <summary>From a cell's corner to its middle, in world units.</summary>
    private const float slotPosOffset = 0.44f;

    /// <summary>Until the light of two heroes who have become one is gone, in seconds of game time.</summary>
    private const float MergeDuration = 1;

    public SceneObject battleDragCharacterEvent = null!;
    public PositionTween battleDragCharacterEventTween = null!;

    // The fixed ends, counted from the middle of the screen.
    public Vector2 battleCharacterSellDragEndPos;
    public Vector2 itemSummonCharacterStartPos;
    public Vector2 itemSummonCharacterEndPos;
    public Vector2 battleCharacterEquipItemStartPos;
    public Vector2 battleCharacterEquipItemEndPos;

    private Vector3 waitingSlotPos;
    private Vector3 groundSlotPos;
    private Vector3 groundSlotPosFirstDrag;

    public void SetWaitingSlotPos(Vector3 position) => waitingSlotPos = position + new Vector3(slotPosOffset, -slotPosOffset, 0);

    public void SetGroundSlotPos(Vector3 position) => groundSlotPos = position - new Vector3(0, slotPosOffset, 0);

    public void SetFirstDragGroundSlotPos(Vector3 position) => groundSlotPosFirstDrag = position - new Vector3(0, slotPosOffset, 0);

    /// <summary>Steps about dragging show bench and board at once: their hole is as high as the board.</summary>
    private Vector3? PlaceOnBoard(TutorialFocusTargetType target) => target switch
    {
        TutorialFocusTargetType.Battle_DragCharacter or TutorialFocusTargetType.Battle_DragCharacterBattle =>
            groundSlotPosFirstDrag with { X = groundSlotPosFirstDrag.X - slotPosOffset, Y = 0 },
        TutorialFocusTargetType.Battle_DragCharacterWaiting => waitingSlotPos with { Y = 0 },
        _ => null,
    };

    /// <summary>A step that shows how to drag something ends with that, not with whatever else can be done in its hole.</summary>
    public void PlayNextAfter(TutorialUIEvent dragged)
    {
        if (WithoutMerging(currentTutorialData?.EUIEvent) != WithoutMerging(dragged)) return;
        if (dragged == TutorialUIEvent.BattleCharacterUpgrade) LetMergeShine();
        else PlayNext();
    }

    /// <summary>The next step would darken it at once. Meanwhile only "Skip" can be touched.</summary>
    private void LetMergeShine()
    {
        dialog.IsActive = battleDragCharacterEvent.IsActive = false;
        blocker.IsActive = true;
        CallLater(nameof(PlayNext), MergeDuration);
    }

    /// <summary>Heroes merge when one is dragged onto the other. Whether they must is the requirement of the step.</summary>
    private static TutorialUIEvent? WithoutMerging(TutorialUIEvent? uiEvent) =>
        uiEvent is TutorialUIEvent.BattleCharacterUpgrade or TutorialUIEvent.BattleCharacterDragUpgrade
            ? TutorialUIEvent.BattleCharacterDrag : uiEvent;

    private void ShowDragHint(TutorialUIEvent uiEvent)
    {
        if (uiEvent == TutorialUIEvent.BattleCharacterUpgrade) iUICommonEventHandler?.OnFocusUpgradableCharacters();
        (Vector2 From, Vector2 To)? way = uiEvent switch
        {
            TutorialUIEvent.BattleCharacterDrag => (ToLocal(waitingSlotPos), ToLocal(groundSlotPosFirstDrag)),
            TutorialUIEvent.BattleCharacterUpgrade or TutorialUIEvent.BattleCharacterDragUpgrade => (ToLocal(waitingSlotPos), ToLocal(groundSlotPos)),
            TutorialUIEvent.BattleCharacterSell => (ToLocal(groundSlotPosFirstDrag), battleCharacterSellDragEndPos),
            TutorialUIEvent.ItemSummonCharacter => (itemSummonCharacterStartPos, itemSummonCharacterEndPos),
            TutorialUIEvent.EquipItemCharacter => (battleCharacterEquipItemStartPos + WayToBag(), battleCharacterEquipItemEndPos),
            _ => null,
        };
        battleDragCharacterEvent.IsActive = way != null;
        if (way is not { } ends) return;
        (battleDragCharacterEventTween.From, battleDragCharacterEventTween.To) = (new(ends.From, 0), new(ends.To, 0));
        battleDragCharacterEventTween.Play();
    }

    /// <summary>Equipment lies at an edge of the screen: how far from where it is in a window of 16:9.</summary>
    private Vector2 WayToBag()
    {
        if (tutorialFocusList.Find(static focus => focus.Exists() && IsMeant(focus, TutorialFocusTargetType.Battle_Item))?.GetComponent<Grid>() is not { } bag)
            return Vector2.Zero;
        var firstCell = new Vector2(bag.Rect.Min.X, bag.Rect.Max.Y) + new Vector2(bag.Cell.X, -bag.Cell.Y) / 2;
        return ToOwn(new(Vector2.Transform(firstCell, bag.Object.ToWorld), 0)) - battleCharacterEquipItemStartPos;
    }

    private Vector2 ToLocal(Vector3 place) => CodeHelper.ConvertWorldUIToLocal(place, Rect, uiCamera);
}
