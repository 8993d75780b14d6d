using System.Numerics;
using Karvex.Data.Client;

namespace Karvex.UI;

/// <summary>The player's actions in the shops and the roulette of a battle.</summary>
public partial interface IUIBattleEventHandler
{
    void OnClick_SaleSlot(int index, Vector3 pos);
    void OnClick_BuyAllCharacter();
    void OnClick_RefreshSaleCharacters();
    void OnChange_CharacterSaleLock(bool isSaleLock);

    void OnClick_OpenEquipmentShop();
    void OnClick_BattleItemSelectSlot(int itemId);
    void OnClick_BattleItemChangeSlot(int itemGrade, int itemId);
    void OnClick_BattleItemShopBuyBtn(int itemId);
    void OnClick_RefreshBattleItemShop();
    void OnClick_ItemShopHelpBtn();
    void OnClick_BuyStageShopProduct(int id);

    void OnClick_OpenRouletteBtn();
    void OnClick_RouletteWheelStart(int drawnIndex);

    /// <summary>Called when the player wants to leave the roulette, which would forfeit the remaining spins.</summary>
    void OnClick_LeaveRoulette();
    void OnDrawn_Roulette(ClientBattleRoulette battleRoulette);
}
