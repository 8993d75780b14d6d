/*
 * Edits a private copy of the emblem, with one chosen id for each image type. OpenWindow takes the
 * copy from the data store, the tab decides which image type the slots offer, and choosing a slot
 * writes its id into the copy and redraws the preview. OnClick_ConfirmBtn hands the copy to the
 * event handler; leaving the window in another way drops it.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lets the player combine a pattern and a background into an emblem. Choices only take effect when they are confirmed.</summary>
public sealed class UIGuildEmblemWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public ToggleGroup slotGrid = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;

    private readonly List<UIGuildEmblemTab> tabs = [];
    private readonly List<UIGuildEmblemSlot> slots = [];
    private GuildEmblemImageType selectedImageType;
    private Dictionary<GuildEmblemImageType, int> guildEmblemInfos = [];

    public override void OpenWindow()
    {
        selectedImageType = GuildEmblemImageType.Pattern;
        // Makes a new dictionary instead of clearing the old one, so reopening the window can't
        // change a set that was handed over on confirmation.
        guildEmblemInfos = new(dataStore.GetSavedEmblemData());
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<GuildEmblemImageType>(), OnTabToggleValueChanged);
        UIHelper.ShowChosenTab(tabs, selectedImageType);
        RefreshSlots();
        UIHelper.SetEmblemImage(guildEmblemInfos, dataStore, patternImage, backgroundImage);
    }

    private void RefreshSlots()
    {
        var rows = dataStore.GetEmblemData().FindAll(row => row.EImageType == selectedImageType);
        // Id 1 is marked when the copy has no entry for this image type.
        var selectedId = guildEmblemInfos.GetValueOrDefault(selectedImageType, 1);
        UIHelper.CreateSlot(nameof(UIGuildEmblemSlot), slots, slotGrid.Object, 1, rows.Count);
        UIHelper.ShowSlots(slots, rows, (slot, row) =>
        {
            slot.icon.Sprite = CodeHelper.GetSprite("UI_GuildEmblem", row.ResourceName);
            (slot.id, slot.onValueChanged) = (row.Id, OnSlotToggleValueChanged);
            // Slots are created at run time, so they must join the group here for only one of them
            // to be on.
            slot.toggle.Group = slotGrid;
            // Sets the mark without raising the change event, which would call
            // OnSlotToggleValueChanged and so start another Refresh from within this one.
            slot.toggle.SetSilently(row.Id == selectedId);
        });
    }

    private void OnSlotToggleValueChanged(int id, bool isOn)
    {
        // Ignores the slot that goes off, because its id would otherwise replace the new choice.
        if (!isOn) return;
        guildEmblemInfos[selectedImageType] = id;
        Refresh();
    }

    private void OnTabToggleValueChanged(GuildEmblemImageType imageType, bool isOn)
    {
        if (!isOn) return;
        selectedImageType = imageType;
        Refresh();
    }

    public void OnClick_ConfirmBtn()
    {
        eventHandler.OnClick_GuildEmblemChangeConfirm(guildEmblemInfos);
        BackWindow();
    }
}
