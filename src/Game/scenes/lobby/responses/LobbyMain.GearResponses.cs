using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnEnhanceExclusiveWeapon(EnhanceExclusiveWeaponResponse answer)
    {
        State.ChangeExclusiveWeapon(answer.exclusiveWeapon);
        windowController.RefreshWindow<UIExclusiveWeaponWindow>();
        windowController.GetWindowType<UIExclusiveWeaponWindow>()?.ShowEnhanceEffect(answer.isEnhanceSuccess);
    }

    public void OnEquipExclusiveWeaponRune(EquipExclusiveWeaponRuneResponse answer)
    {
        State.ChangeCharacterWeaponRune(answer.characterWeaponRune);
        windowController.RefreshWindow();
    }

    public void OnReleaseBtnExclusiveWeaponRune(ReleaseBtnExclusiveWeaponRuneResponse answer)
    {
        State.ReleaseExclusiveWeaponRune(answer.characterId, answer.runeUid);
        windowController.RefreshWindow();
    }

    public void OnSellExclusiveWeaponRune(SellExclusiveWeaponRuneResponse answer)
    {
        State.RemoveExclusiveWeaponRune(answer.selectedUids);
        windowController.RefreshWindow();
        windowController.GetWindowType<UIExclusiveWeaponSellRuneWindow>()?.ResetSelectedInfo();
    }

    public void OnEquipAccessory(EquipAccessoryResponse answer)
    {
        State.UpdateCharacterAccessory(answer.characterAccessory);
        windowController.RefreshWindow<UIAccessoryWindow>();
    }

    public void OnReleaseAccessory(ReleaseAccessoryResponse answer)
    {
        State.ReleaseCharacterAccessory(answer.characterId, answer.uid);
        windowController.RefreshWindow<UIAccessoryWindow>();
    }

    public void OnSellAccessories(SellAccessoriesResponse answer)
    {
        State.RemoveAccessory(answer.selectedUids);
        windowController.RefreshWindow();
        windowController.GetWindowType<UISellAccessoryWindow>()?.ResetSelectedInfo();
    }
}
