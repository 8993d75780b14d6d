using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>An invisible cell over the bench. It only receives clicks and drags. The board draws the unit.</summary>
public sealed class UIBattleWaitingCharacterSlot : UIBattleCommonDragSlot, IHeroSlot, IPointerClick
{
    public Image gradeImage = null!;
    public SceneObject itemGrid = null!;

    [SetByCode]
    public int index;

    [SetByCode]
    public Action<int>? onDragStart;

    [SetByCode]
    public Action<int, int>? onDragEndOverCharacterSlot;

    [SetByCode]
    public Action<int, int>? onDragEndOverGroundSlot;

    [SetByCode]
    public Action<int>? onDragEndOverCharacterSellArea;

    [SetByCode]
    public Action? onDragEndOverNoSlot;

    /// <summary>Raised when the cell is clicked. Arguments: its index and its position in the world.</summary>
    [SetByCode]
    public Action<int, Vector3>? onClickSlot;

    private readonly List<UIEquipItemSlot> itemSlots = [];

    /// <summary>The hero id of the unit on the cell, or 0 if the cell is empty.</summary>
    public int characterId { get; set; }

    public override bool CanDrag => characterId != 0;

    protected override void OnCreate()
    {
        UIHelper.CreateSlot(nameof(UIEquipItemSlot), itemSlots, itemGrid, 1, GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT);
        Reset();
    }

    public void Reset()
    {
        characterId = 0;
        HideMarks();
    }

    public void SetGradeImage(int grade) => gradeImage.Sprite = CodeHelper.GetBattleGradeImageName(grade);

    public void OnClick_Slot() => onClickSlot?.Invoke(index, Object.Position);

    public void OnPointerClick(PointerEvent pointer) => OnClick_Slot();

    protected override void BeginDrag()
    {
        HideMarks();
        onDragStart?.Invoke(index);
    }

    protected override void Drop(SceneObject? target)
    {
        if (target?.GetComponent<UIBattleWaitingCharacterSlot>() is { } bench) onDragEndOverCharacterSlot?.Invoke(index, bench.index);
        else if (target?.GetComponent<UIBattleGroundCharacterSlot>() is { } ground) onDragEndOverGroundSlot?.Invoke(index, ground.index);
        else if (target?.GetComponent<UIBattleCharacterSellArea>() != null) onDragEndOverCharacterSellArea?.Invoke(index);
        else onDragEndOverNoSlot?.Invoke();
    }

    private void HideMarks()
    {
        gradeImage.Object.IsActive = false;
        foreach (var slot in itemSlots) slot.Object.IsActive = false;
    }
}
