/*
 * Lets the player look through a hero's skins and wear or buy the selected one. OpenWindow selects
 * the worn skin and makes the cells, and Refresh derives the button's state and fills the cells. A
 * toggle that goes on changes selectedSkinId and refreshes the window. OnClick_Equip then acts on
 * the stored equipState, so that state has to be refreshed after each change of the selection.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the skins of a hero. The original look comes first.</summary>
public sealed class UICharacterSkinWindow : UILobbyWindowBase
{
    public SceneObject skinGrid = null!;
    public ToggleGroup toggleGroup = null!;
    public Button equipBtn = null!;
    public Label equipText = null!;

    [SetByCode]
    public int characterId;

    private readonly List<UICharacterSkinSlot> slots = [];
    private int selectedSkinId;
    private CharacterSkinEquipState equipState = CharacterSkinEquipState.Equipped;

    /// <summary>
    /// Gives 0, the original look, if the player has no record of the hero.
    /// </summary>
    private int WornSkinId => dataStore.GetServerCharacter(characterId)?.skinId ?? 0;

    public override void OpenWindow()
    {
        selectedSkinId = WornSkinId;
        // The extra cell is for the original look, which has no row in the skin table.
        CreateSlots(dataStore.GetCharacterSkinData(characterId).Count + 1);
        base.OpenWindow();
        // The cells get their skinId in RefreshSlots, so this comparison has to follow the
        // refresh. The selection is already set, so the toggles needn't report it.
        foreach (var slot in slots) slot.toggle.SetSilently(slot.skinId == selectedSkinId);
    }

    public override void Refresh()
    {
        base.Refresh();
        RefreshEquipState();
        RefreshSlots();
    }

    public void OnClick_Equip()
    {
        if (equipState == CharacterSkinEquipState.CanEquip) eventHandler.OnClick_EquipCharacterSkin(characterId, selectedSkinId);
        else if (equipState == CharacterSkinEquipState.NoBuy) eventHandler.OnClick_OpenSkinPurchaseWindow(characterId, selectedSkinId);
    }

    private void CreateSlots(int count)
    {
        // Adds only the missing cells: with 2 cells and a count of 4, two more are made. The loop
        // also ends if no cell can be created.
        while (slots.Count < count && UIHelper.CreateSlot(nameof(UICharacterSkinSlot), slots, skinGrid) is { } slot)
        {
            slot.toggle.Group = toggleGroup;
            slot.onValueChanged = OnToggleSkin;
        }
    }

    private void OnToggleSkin(int skinId, bool isOn)
    {
        // A toggle that goes off doesn't change the selection. Only the one that goes on does.
        if (!isOn) return;
        selectedSkinId = skinId;
        Refresh();
    }

    private void RefreshEquipState()
    {
        // The worn skin is checked first, because it would also pass as owned. If skin 0 is worn
        // and skin 3 is selected but not owned, the state is NoBuy and the button reads
        // "Purchase".
        equipState = selectedSkinId == WornSkinId ? CharacterSkinEquipState.Equipped
            : IsOwned(selectedSkinId) ? CharacterSkinEquipState.CanEquip
            : CharacterSkinEquipState.NoBuy;
        equipText.Text = GetText(equipState switch
        {
            CharacterSkinEquipState.Equipped => "Equipped",
            CharacterSkinEquipState.CanEquip => "Equip",
            _ => "Purchase",
        });
        equipBtn.SetEnable(equipState != CharacterSkinEquipState.Equipped);
    }

    private void RefreshSlots()
    {
        if (dataStore.GetCharacterData(characterId) is not { } hero) return;
        List<(int Id, string NameKey, string Atlas, string Picture, string Spine)> looks =
        [
            (0, hero.NameKey, hero.IllustrateAtlas, hero.IllustrateName, hero.SpineName),
            .. dataStore.GetCharacterSkinData(characterId)
                .Select(row => (row.Id, row.NameKey, row.IllustrateAtlas, row.IllustrateName, row.SpineName)),
        ];
        UIHelper.ShowSlots(slots, looks, (slot, look) =>
        {
            slot.skinId = look.Id;
            slot.nameText.Text = GetText(look.NameKey);
            slot.skinImage.Sprite = CodeHelper.GetSprite(look.Atlas, look.Picture);
            slot.spineLoader.LoadSpine(look.Spine, "idle");
            slot.spineLoader.EnableSpine(true);
            slot.lockImage.Object.IsActive = !IsOwned(look.Id);
            slot.equippedImage.Object.IsActive = look.Id == WornSkinId;
        });
    }

    /// <summary>
    /// The original look needs no purchase record, so id 0 always counts as owned.
    /// </summary>
    private bool IsOwned(int skinId) => skinId == 0 || dataStore.GetCharacterSkins(characterId).Exists(owned => owned.skinId == skinId);
}
