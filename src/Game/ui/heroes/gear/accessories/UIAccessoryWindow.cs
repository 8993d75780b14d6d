/*
 * Keeps track of the hero, the selected socket and the selected piece, and redraws the window when
 * one of them changes. OnCreate connects the list and the grade filter to their handlers.
 * OpenWindow selects the piece that the hero wears in the current socket, so selectedCharacterId
 * must be set before it. Refresh redraws sockets, list and details, while a change of socket
 * redraws only the list and the details.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows a hero's necklace, ring and earring, and the player's accessories of the selected kind.</summary>
public sealed partial class UIAccessoryWindow : UILobbyWindowBase
{
    public Image illustrateImage = null!;
    public ToggleGroup socketGrid = null!;
    public Button releaseAllBtn = null!;

    [SetByCode]
    public int selectedCharacterId;

    private readonly List<UIAccessoryEquipSlot> equipSlots = [];

    /// <summary>The selected kind of accessory. It stays selected for the next hero.</summary>
    private AccessoryType selectedAccessoryType = AccessoryType.Necklace;

    protected override void OnCreate()
    {
        // The lambda reads the field at each call, so it follows later changes of the selection.
        scroller.isSelected = uid => uid == selectedInventoryAccessoryUid;
        scroller.onValueChanged = OnValueChanged_Accessory;
        dropDownGrade.OnValueChanged.Add(_ => RefreshInventory());
    }

    public override void OpenWindow()
    {
        // The list returns to the top only if the window was closed. Opening it again while it is
        // open keeps the position.
        if (!IsOpened) scroller.Position = 0;
        selectedInventoryAccessoryUid = FindWorn();
        base.OpenWindow();
        AddTutorialFocus();
    }

    public override void Refresh()
    {
        base.Refresh();
        // The selected accessory may have left the inventory, for example by a sale. The uid 0
        // then clears the selection before the list and the details are drawn.
        if (dataStore.GetInventoryAccessory(selectedInventoryAccessoryUid) == null) selectedInventoryAccessoryUid = 0;
        // The sockets must exist before RefreshEquipSlots fills them and IsAnyWorn goes through
        // them.
        if (equipSlots.Count == 0) CreateSockets();
        RefreshEquipSlots();
        // Keep the scroll position, because players often change several pieces in a row.
        var position = scroller.Position;
        RefreshInventory();
        scroller.Position = position;
        RefreshSelectInfo();
        releaseAllBtn.SetEnable(IsAnyWorn);
        var look = UIHelper.GetCharacterSkinInfo(selectedCharacterId, dataStore);
        illustrateImage.Sprite = CodeHelper.GetSprite(look.illustrateAtlas, look.illustrateName);
    }

    /// <summary>
    /// Checks the kinds that have a socket, so it is false until CreateSockets has run.
    /// </summary>
    private bool IsAnyWorn => equipSlots.Exists(slot => dataStore.GetCharacterAccessory(selectedCharacterId, slot.accessoryType) != null);

    public void RefreshEquipSlots() => UIHelper.SetAccessoryEquipSlots(equipSlots, dataStore, selectedCharacterId);

    /// <summary>
    /// The uid 0 names no single piece and stands for all accessories of the hero.
    /// </summary>
    public void OnClick_ReleaseAll() => eventHandler.OnClick_ReleaseAccessory(selectedCharacterId, 0);

    private void CreateSockets()
    {
        foreach (var type in Enum.GetValues<AccessoryType>())
        {
            if (UIHelper.CreateSlot(nameof(UIAccessoryEquipSlot), equipSlots, socketGrid.Object) is not { } slot) continue;
            slot.accessoryType = type;
            slot.toggle.Group = socketGrid;
            // The toggle must agree with selectedAccessoryType from the start, because the list is
            // filtered by the field and not by the toggle.
            slot.toggle.SetSilently(type == selectedAccessoryType);
            slot.onValueChanged = OnValueChanged_Socket;
        }

        equipSlots[0].toggle.Object.AddComponent<UITutorialFocus>(
            focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_AccessoryEquipSlot);
    }

    private void OnValueChanged_Socket(AccessoryType type, bool isOn)
    {
        // A change of socket also switches the old toggle off, and only the one switched on
        // counts.
        if (!isOn) return;
        selectedAccessoryType = type;
        // Selecting the worn piece of the new kind, or nothing, keeps the details from showing a
        // piece of the previous kind.
        selectedInventoryAccessoryUid = FindWorn();
        RefreshInventory();
        RefreshSelectInfo();
    }

    /// <summary>Returns the uid of the accessory in the selected socket, or 0 if the socket is empty.</summary>
    private ulong FindWorn() => dataStore.GetCharacterAccessory(selectedCharacterId, selectedAccessoryType)?.uid ?? 0;
}
