using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>An invisible cell over the player's part of the board. It only receives clicks and drags. The board draws the unit.</summary>
public sealed class UIBattleGroundCharacterSlot : UIBattleCommonDragSlot, IHeroSlot, IPointerClick
{
    public UISpineLoader spineLoader = null!;

    /// <summary>The index of the cell, counted row by row from the bottom left. A row has four cells.</summary>
    [SetByCode]
    public int index;

    [SetByCode]
    public Action<int>? onDragBegin;

    [SetByCode]
    public Action<int, int>? onDragEndOverGroundSlot;

    [SetByCode]
    public Action<int>? onDragEndOverNoSlot;

    [SetByCode]
    public Action<int, int>? onDragEndOverCharacterSlot;

    [SetByCode]
    public Action<int>? onDragEndOverCharacterSellArea;

    [SetByCode]
    public Action<int>? onClick;

    /// <summary>The hero id of the unit on the cell, or 0 if the cell is empty.</summary>
    public int characterId { get; set; }

    public override bool CanDrag => characterId != 0;

    public void Init()
    {
        characterId = 0;
        spineLoader.EnableSpine(false);
    }

    public void OnClick() => onClick?.Invoke(index);

    public void OnPointerClick(PointerEvent pointer) => OnClick();

    protected override void BeginDrag() => onDragBegin?.Invoke(index);

    protected override void Drop(SceneObject? target)
    {
        if (target?.GetComponent<UIBattleGroundCharacterSlot>() is { } ground && ground != this) onDragEndOverGroundSlot?.Invoke(index, ground.index);
        else if (target?.GetComponent<UIBattleWaitingCharacterSlot>() is { } bench) onDragEndOverCharacterSlot?.Invoke(index, bench.index);
        else if (target?.GetComponent<UIBattleCharacterSellArea>() != null) onDragEndOverCharacterSellArea?.Invoke(index);
        else onDragEndOverNoSlot?.Invoke(index);
    }
}
