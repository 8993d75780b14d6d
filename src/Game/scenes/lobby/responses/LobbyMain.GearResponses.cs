/*
 * Applies changes to exclusive weapons, their runes and accessories. A callback updates State with
 * what was enhanced, equipped, released or sold, then refreshes either the window concerned or,
 * through RefreshWindow without a type, the windows in general. Effects and selection resets come
 * last, so that they act on a window that already shows the new data.
 */
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnEnhanceExclusiveWeapon(EnhanceExclusiveWeaponResponse response)
    {
        // The weapon is stored and the window refreshed whether or not the attempt succeeded;
        // isEnhanceSuccess only goes to the effect.
        State.ChangeExclusiveWeapon(response.exclusiveWeapon);
        windowController.RefreshWindow<UIExclusiveWeaponWindow>();
        windowController.GetWindowType<UIExclusiveWeaponWindow>()?.ShowEnhanceEffect(response.isEnhanceSuccess);
    }

    public void OnEquipExclusiveWeaponRune(EquipExclusiveWeaponRuneResponse response)
    {
        State.ChangeCharacterWeaponRune(response.characterWeaponRune);
        windowController.RefreshWindow();
    }

    public void OnReleaseBtnExclusiveWeaponRune(ReleaseBtnExclusiveWeaponRuneResponse response)
    {
        // Releasing needs the hero as well as the rune's uid, whereas equipping receives a
        // complete characterWeaponRune to store.
        State.ReleaseExclusiveWeaponRune(response.characterId, response.runeUid);
        windowController.RefreshWindow();
    }

    public void OnSellExclusiveWeaponRune(SellExclusiveWeaponRuneResponse response)
    {
        State.RemoveExclusiveWeaponRune(response.selectedUids);
        windowController.RefreshWindow();
        // The selection may still refer to runes that have just been sold, so it is reset once
        // they are out of State.
        windowController.GetWindowType<UIExclusiveWeaponSellRuneWindow>()?.ResetSelectedInfo();
    }

    public void OnEquipAccessory(EquipAccessoryResponse response)
    {
        State.UpdateCharacterAccessory(response.characterAccessory);
        windowController.RefreshWindow<UIAccessoryWindow>();
    }

    public void OnReleaseAccessory(ReleaseAccessoryResponse response)
    {
        State.ReleaseCharacterAccessory(response.characterId, response.uid);
        windowController.RefreshWindow<UIAccessoryWindow>();
    }

    public void OnSellAccessories(SellAccessoriesResponse response)
    {
        State.RemoveAccessory(response.selectedUids);
        windowController.RefreshWindow();
        // As with runes, the selection is reset after the sale, so the sold uids can't be sent
        // again.
        windowController.GetWindowType<UISellAccessoryWindow>()?.ResetSelectedInfo();
    }
}
