/*
 * Opens the shops, sends each purchase to the right window or request, and follows the lobby
 * banners. The shop buttons and banners pass through GetShop, which notes the wanted window type
 * in a shared field before it sends the request. Purchases start at OnClick_BuyProductId, which
 * buys advert products at once and leaves the others to Buy, where the reward type decides. The
 * box rate button reads the same product data but only opens windows.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Handles the player's actions in the shops. All <see cref="ShopWindowType"/>s use the same request, so the type is remembered until the response.
/// </summary>
public sealed partial class LobbyMain
{
    public void OnClick_ShopBtn() => GetShop(ShopWindowType.Normal);

    public void OnClick_ShopBtn(ShopDisplayCategory shopCategory)
    {
        // The window gets its category before the shop is requested, so that the choice is in
        // place when the answer arrives. Without a window, the assignment is skipped and the shop
        // is still requested.
        windowController.GetWindowType<UIShopWindow>()?.reserveShopDisplayCategory = shopCategory;
        GetShop(ShopWindowType.Normal);
    }

    public void OnClick_EventShopBtn() => GetShop(ShopWindowType.Event);

    public void OnClick_AlchemistShopBtn() => GetShop(ShopWindowType.Alchemist);

    private void GetShop(ShopWindowType type)
    {
        // Set the type before sending, or the answer could be handled with the type of the
        // previous shop. There is one field for all requests, so a second click before the answer
        // replaces the type.
        shopWindowType = type;
        Server.GetShop();
    }

    public void OnClick_BuyProductId(int productId)
    {
        if (dataStore.GetShopData(productId) is not { } product) return;
        // Advert products skip Buy, so the player gets them without a confirmation window.
        if (product.EPaymentMethodType == ShopPaymentMethodType.Advertisement) Server.BuyShopProduct(productId, 1);
        else Buy(product);
    }

    private void Buy(ClientShopData product)
    {
        // Skins open their own window, which needs both reward ids. Random boxes are bought at
        // once, one at a time. Only the default case logs the click and opens the general
        // confirmation window, so a new reward type gets that treatment unless it has its own
        // case.
        switch (product.ERewardType)
        {
            case RewardType.CharacterSkin:
                OnClick_OpenSkinPurchaseWindow(product.RewardId, product.RewardId2);
                break;
            case RewardType.ShopClearChapter:
                OnClick_ConfirmBuyProductId(product.Id, 1);
                break;
            case RewardType.RuneRandomBox or RewardType.ShopRandomBox or RewardType.AccessoryRandomBox:
                Server.BuyShopProduct(product.Id, 1);
                break;
            default:
                AnalyticsManager.Instance.LogClickShopProduct(product.Id);
                windowController.OpenWindowType<UIShopConfirmWindow>(window => window.productId = product.Id);
                break;
        }
    }

    public void OnClick_ShopChapterClearReward(WorldDifficulty worldDifficulty, int sceneId) =>
        Server.RewardShopChapterClearReward((int)worldDifficulty, sceneId);

    public void OnClick_ShopOutbreakListBtn() => Server.GetShopOutbreakProduct();

    public void OnClick_RuneBoxRateBtn(int productId)
    {
        if (dataStore.GetShopData(productId) is not { } product) return;
        // Rune and accessory boxes share a window and are told apart by RandomBoxType, while shop
        // boxes have their own. Products with other rewards open nothing.
        switch (product.ERewardType)
        {
            case RewardType.RuneRandomBox: OpenBoxRates(product.RewardId, RandomBoxType.Rune); break;
            case RewardType.AccessoryRandomBox: OpenBoxRates(product.RewardId, RandomBoxType.Accessory); break;
            case RewardType.ShopRandomBox:
                windowController.OpenWindowType<UIShopRandomBoxRateWindow>(window => window.boxId = product.RewardId);
                break;
        }
    }

    private void OpenBoxRates(int boxId, RandomBoxType type) =>
        windowController.OpenWindowType<UIRuneRandomBoxRateWindow>(window => (window.boxId, window.randomBoxType) = (boxId, type));

    public void OnClick_LobbyBanner(int bannerId)
    {
        if (Data.GetLobbyBanner(bannerId) is not { } banner) return;
        // A shop banner opens the shop only if its product is displayed under Recommendation or
        // NormalPackage. A missing product gives null, which matches neither, and this is why the
        // second lookup can use the null-forgiving operator.
        if (banner.ELinkType == LobbyBannerType.DropEvent) OnClick_EventShopBtn();
        else if (banner.ELinkType == LobbyBannerType.Shop
            && Data.GetShopData(banner.LinkId)?.EDisplayDisplayCategory is ShopDisplayCategory.Recommendation or ShopDisplayCategory.NormalPackage)
            OnClick_ShopBtn(Data.GetShopData(banner.LinkId)!.EDisplayDisplayCategory);
        // Logs the click for each banner that was found, even if it opened nothing.
        AnalyticsManager.Instance.LogClickBanner(bannerId, (int)banner.ELinkType, banner.LinkId);
    }
}
