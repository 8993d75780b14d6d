/*
 * Opens the windows for a hero's gear and sends requests to enhance, equip, remove or sell it.
 * Removing everything and selling need the player's confirmation first, while single changes are
 * sent at once. Runes and accessories share one list of selected uids in Device, which is filled
 * before the confirmation and read after it.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions that concern weapons, runes and accessories. In requests to remove them, the uid 0 means all.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_OpenExclusiveWeaponBtn(int characterId, int positionId) =>
        windowController.OpenWindowType<UIExclusiveWeaponWindow>(window =>
        {
            window.SetEquipPositionId(positionId);
            window.selectedCharacterId = characterId;
        });

    public void OnClick_ExclusiveWeaponEnhanceBtn(int characterId) => Server.EnhanceExclusiveWeapon(characterId);

    public void OnClick_ExclusiveWeaponEquipBtn(int characterId, int positionId, ulong runeUid) =>
        Server.EquipExclusiveWeaponRune(characterId, positionId, runeUid);

    public void OnClick_ExclusiveWeaponReleaseBtn(int characterId, ulong runeUid) => Server.ReleaseExclusiveWeaponRune(characterId, runeUid);

    public void OnClick_ExclusiveWeaponReleaseAllBtn(int characterId) =>
        Confirm("ReleaseAllRuneConfirmDesc", () => Server.ReleaseExclusiveWeaponRune(characterId, 0));

    public void OnClick_OpenSellRuneWindowBtn() => windowController.OpenWindowType<UIExclusiveWeaponSellRuneWindow>();

    public void OnClick_SellRuneBtn(List<ulong> selectedUids)
    {
        // Stores a copy, so that later changes to the caller's list don't alter the sale. The
        // request reads the list from Device only when the player confirms.
        Device.SetSellRuneUids([.. selectedUids]);
        Confirm("SellRuneConfirmDesc", () => Server.SellExclusiveWeaponRunes(Device.SellRuneUids));
    }

    public void OnClick_OpenAccessoryWindow(int characterId) =>
        windowController.OpenWindowType<UIAccessoryWindow>(window => window.selectedCharacterId = characterId);

    public void OnClick_EquipAccessory(int characterId, AccessoryType accessoryType, ulong uid) =>
        Server.EquipAccessory(characterId, (int)accessoryType, uid);

    /// <summary>
    /// The uid decides the path: 0 removes all of the hero's accessories and needs confirmation,
    /// while any other uid removes that one accessory immediately.
    /// </summary>
    public void OnClick_ReleaseAccessory(int characterId, ulong uid)
    {
        if (uid == 0) Confirm("ReleaseAllAccessoryConfirmDesc", () => Server.ReleaseAccessory(characterId, 0));
        else Server.ReleaseAccessory(characterId, uid);
    }

    public void OnClick_OpenSellAccessoryWindowBtn() => windowController.OpenWindowType<UISellAccessoryWindow>();

    public void OnClick_SellAccessoryBtn(List<ulong> selectedUids)
    {
        // Replaces any rune selection, because both sales use the same list in Device.
        Device.SetSellRuneUids([.. selectedUids]);
        Confirm("SellAccessoryConfirmDesc", () => Server.SellAccessories(Device.SellRuneUids));
    }
}
