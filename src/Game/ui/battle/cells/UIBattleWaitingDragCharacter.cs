/*
 * Combines a unit's figure, its grade image and a reusable set of item icons. OnCreate makes the
 * icons once and hides them with the figure; SetCharacter loads a unit and shows all three parts,
 * and Reset hides them. LoadSpine, EnableSpine and SetGradeImage each do one step and leave the
 * item icons alone.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>The figure of a dragged unit. It follows the pointer.</summary>
public sealed class UIBattleWaitingDragCharacter : Widget
{
    private const int OverBoard = 3000;
    private const float ItemScale = 0.9f;

    public UISpineLoader spineLoader = null!;
    public Image gradeImage1 = null!;
    public Image gradeImage2 = null!;
    public SceneObject itemGrid = null!;

    private readonly List<UIEquipItemSlot> itemSlots = [];

    protected override void OnCreate()
    {
        // Has to come before Reset, which hides only the icons that are already in the list.
        UIHelper.CreateSlot(nameof(UIEquipItemSlot), itemSlots, itemGrid, ItemScale, GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT);
        gradeImage2.Object.IsActive = false;
        Reset();
    }

    public void LoadSpine(int characterId)
    {
        spineLoader.LoadCharacterSpine(characterId);
        spineLoader.SetSortingOrder(OverBoard);
    }

    public void EnableSpine(bool enabled)
    {
        spineLoader.EnableSpine(enabled);
        gradeImage1.Object.IsActive = enabled;
    }

    public void SetGradeImage(int grade) => gradeImage1.Sprite = CodeHelper.GetBattleGradeImageName(grade);

    /// <summary>
    /// Null changes nothing: a unit that is already shown stays visible until Reset is called.
    /// </summary>
    public void SetCharacter(BattleCharacterData? character)
    {
        if (character == null) return;
        LoadSpine(character.characterData.characterId);
        EnableSpine(true);
        SetGradeImage(character.Grade);
        UIHelper.ShowSlots(itemSlots, character.equipItems, static (slot, item) => slot.SetIcon(item.itemData?.ResourceIcon ?? ""));
    }

    public void Reset()
    {
        EnableSpine(false);
        foreach (var slot in itemSlots) slot.Object.IsActive = false;
    }

    public bool IsEnableSpine() => spineLoader.IsEnableSpine();
}
