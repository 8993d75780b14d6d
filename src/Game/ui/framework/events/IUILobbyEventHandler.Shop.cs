/*
 * Carries shop and summon choices from a lobby window to the controller as ids and enum values, in
 * void calls whose outcome has to reach the window by another route.
 */
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The player's actions in summons and shops.</summary>
public partial interface IUILobbyEventHandler
{
    void OnClick_ArtifactSummonBtn();
    void OnClick_ShopBtn();
    /// <summary>
    /// Takes the category to show; the overload without arguments leaves that choice to the
    /// implementation.
    /// </summary>
    void OnClick_ShopBtn(ShopDisplayCategory shopCategory);
    void OnClick_BuyProductId(int productId);
    void OnClick_BuySkinBtn(int productId);
    void OnClick_PetSummonBtn(CommonDrawType drawType, DrawCountType countType, int pickupId);
    void OnClick_CharacterSummonBtn(CommonDrawType drawType, DrawCountType countType, int pickupId);
    void OnClick_CharacterPickupBtn(int pickupId);
    void OnClick_PetPickupBtn(int pickupId);
    /// <summary>
    /// Passes the count type and pickup id of the draw with the item, but no CommonDrawType, unlike
    /// the pet and character summon calls.
    /// </summary>
    void OnShow_SummonTicketPurchaseWindow(int itemDid, int needCount, DrawCountType countType, int selectedPickUpId);
    void OnClick_SummonRateBtn(CommonDrawType drawType, int pickupId);
    void OnClick_RewardSummonMileageBtn(CommonDrawType drawType, int pickupId);
    void OnClick_BuyPremiumPass(int seasonId);
    void OnClick_ShopChapterClearReward(WorldDifficulty worldDifficulty, int sceneId);
    void OnClick_ShopOutbreakListBtn();
    void OnClick_RuneBoxRateBtn(int productId);
    void OnClick_EventShopBtn();
    void OnClick_AlchemistShopBtn();
    void OnClick_OpenCustomCharacterSummonWindow(int pickupId);
    /// <summary>
    /// Adds a did to the draw type and pickup id that OnClick_InitCustomSummonCharacter also takes.
    /// </summary>
    void OnClick_SetCustomSummonCharacter(CommonDrawType drawType, int pickupId, int did);
    void OnClick_InitCustomSummonCharacter(CommonDrawType drawType, int selectedPickupId);
    void OnClick_OpenCustomPetSummonWindow(int selectedPickupId);
    void OnClick_CharacterDrawConfirm();
}
