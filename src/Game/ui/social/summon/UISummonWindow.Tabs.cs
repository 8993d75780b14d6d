/*
 * Builds the row of tabs and keeps track of the selected one. RefreshTabs lists the two ordinary
 * summons and the current rotations, and ShowTab binds each to a tab. When a tab is turned on,
 * OnMainTabValueChanged stores its rotation through Select and calls Refresh, which runs
 * RefreshTabs again with the new selection.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the tabs: one for heroes, one for pets, and one for each summon with a featured hero or pet.</summary>
public sealed partial class UISummonWindow
{
    public SceneObject mainGrid = null!;
    public ToggleGroup mainToggleGroup = null!;

    private readonly List<UISummonWindowTab> mainTabs = [];

    /// <summary>Selects the summon of this type without a featured hero or pet. Can be called before the tabs exist.</summary>
    public void ChangeTab(CommonDrawType drawType)
    {
        Select(new() { drawType = (int)drawType });
        if (IsOpened) Refresh();
    }

    private void OnMainTabValueChanged(ClientPickupRotation rotation, bool isOn)
    {
        // Ignores a tab that is turned off, so that it can't select itself again.
        if (!isOn) return;
        Select(rotation);
        Refresh();
    }

    private void Select(ClientPickupRotation rotation) =>
        (selectedDrawType, selectedPickupId, selectedPickupDid, isCustom) = (rotation.GetDrawType(), rotation.id, rotation.did, rotation.isCustom);

    /// <summary>Switches to the summon without a featured hero if the selected summon has ended.</summary>
    private void LeaveEndedPickup()
    {
        if (selectedPickupId != 0 && FindRotation() == null) Select(new() { drawType = (int)CommonDrawType.Character });
    }

    private ClientPickupRotation? FindRotation() => dataStore.GetSummonPickupRotation().Find(one => one.id == selectedPickupId);

    private void RefreshTabs()
    {
        List<ClientPickupRotation> rotations =
        [
            .. new List<ClientPickupRotation>
                {
                    // These entries have id 0, which sorts them before featured summons of the
                    // same type with positive ids.
                    new() { drawType = (int)CommonDrawType.Character },
                    new() { drawType = (int)CommonDrawType.Pet },
                }
                .Concat(dataStore.GetSummonPickupRotation())
                .OrderBy(one => one.drawType).ThenBy(one => one.id),
        ];
        UIHelper.CreateSlot(nameof(UISummonWindowTab), mainTabs, mainGrid, 1, rotations.Count);
        UIHelper.ShowSlots(mainTabs, rotations, ShowTab);
    }

    private void ShowTab(UISummonWindowTab tab, ClientPickupRotation rotation)
    {
        // Stores the player's choice in the rotation itself, because Select reads did from there
        // when the tab is turned on.
        if (rotation.isCustom && dataStore.GetCustomSummon(rotation.GetDrawType(), rotation.id) is { } custom) rotation.did = custom.characterId;
        tab.pickupRotation = rotation;
        tab.onValueChanged = OnMainTabValueChanged;
        tab.nameText.Text = UIHelper.GetSummonPickupTabName(rotation, dataStore);
        tab.pickupObj.IsActive = rotation is { did: not 0, isCustom: false };
        tab.tutorialFocus.focusTargetType = rotation is { drawType: (int)CommonDrawType.Pet, id: 0 }
            ? TutorialFocusTargetType.Lobby_PetSummonTab
            : TutorialFocusTargetType.None;
        tab.toggle.Group = mainToggleGroup;
        // Compares the type as well, because both ordinary tabs have id 0. The toggle is set
        // silently, since a reported change would call Refresh and lead back here.
        tab.toggle.SetSilently(rotation.id == selectedPickupId && rotation.GetDrawType() == selectedDrawType);
    }
}
