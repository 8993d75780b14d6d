/*
 * Forwards the clicks on the preparation screen to iuiBattleEventHandler, which carries them out.
 * Expanding the formation and upgrading characters also redraw the window afterwards. The sale
 * lock takes another path, through SetSaleLock.
 */
namespace Karvex.UI.Window;

/// <summary>The click handlers of the buttons on the preparation screen.</summary>
public sealed partial class UIBattleWaitingWindow
{
    public void OnClick_BattleStart() => iuiBattleEventHandler.OnClick_BattleStart();

    public void OnClick_ToggleWaitingBtn() => iuiBattleEventHandler.OnClick_ToggleWaitingBtn();

    public void OnClick_ExpandFormation()
    {
        iuiBattleEventHandler.OnClick_ExpandFormation();
        // Must follow the handler's call, so that the redraw reads the data as the handler left
        // it.
        Refresh();
    }

    public void OnClick_AutoCharacterUpgrade()
    {
        iuiBattleEventHandler.OnClick_AutoCharacterUpgrade();
        // As above, the redraw comes after the upgrade call, not before it.
        Refresh();
    }

    public void OnClick_RefreshSaleCharacters() => iuiBattleEventHandler.OnClick_RefreshSaleCharacters();

    public void OnClick_BuyAllBtn() => iuiBattleEventHandler.OnClick_BuyAllCharacter();

    /// <summary>
    /// Asks for the opposite of isSaleLock, so the click acts as a toggle only while that field
    /// holds the current state.
    /// </summary>
    public void OnClick_CharacterSaleLockBtn() => SetSaleLock(!isSaleLock);

    public void OnClick_SetFormationBtn() => iuiBattleEventHandler.OnClick_SetPvPFormationBtn();

    public void OnClick_TotalWarPvPAFormationBtn() => iuiBattleEventHandler.OnClick_TotalWarPvPAFormationBtn();

    public void OnClick_TotalWarPvPBFormationBtn() => iuiBattleEventHandler.OnClick_TotalWarPvPBFormationBtn();

    public void OnClick_OpenEquipmentShop() => iuiBattleEventHandler.OnClick_OpenEquipmentShop();

    public void OnClick_OpenRouletteBtn() => iuiBattleEventHandler.OnClick_OpenRouletteBtn();

    public void OnClick_ItemShopHelpBtn() => iuiBattleEventHandler.OnClick_ItemShopHelpBtn();
}
