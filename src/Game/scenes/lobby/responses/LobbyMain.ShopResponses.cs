/*
 * Takes the server's shop answers, stores them in State and then opens or refreshes windows, so
 * that a window reading State finds the new values. Opening a shop depends on shopWindowType,
 * which must be set before the response to OnGetShop arrives. Purchases and advertisement rewards
 * change single entries and refresh what is already open. A purchase of summon tickets can also
 * lead straight to another request, which draws with them.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetShop(GetShopResponse response)
    {
        State.SetShopBuyCount(response.shopBuyCounts);
        State.SetShopDailyProduct(response.shopDailyProducts);
        State.SetShopChapterClearRewards(response.shopChapterClearRewards);
        // A type without a case still has its data stored, but opens no window and logs nothing.
        switch (shopWindowType)
        {
            case ShopWindowType.Normal:
                AnalyticsManager.Instance.LogOpenShop("shop");
                Show<UIShopWindow>();
                break;
            case ShopWindowType.Event:
                // Only the date of the server time is kept, so two visits on the same server day
                // store the same value.
                Device.LastEventShopDay = CodeHelper.GetServerTime().Date;
                OpenCategoryShop("event_shop", ShopDisplayCategory.Event);
                break;
            case ShopWindowType.Alchemist:
                OpenCategoryShop("alchemist_shop", ShopDisplayCategory.Alchemist);
                break;
        }
    }

    /// <summary>
    /// Categories share one window class, so the category has to be handed to the window here.
    /// </summary>
    private void OpenCategoryShop(string key, ShopDisplayCategory category)
    {
        AnalyticsManager.Instance.LogOpenShop(key);
        Show<UICategoryShopWindow>(window => window.displayCategory = category);
    }

    public void OnBuyShopProduct(BuyShopProductResponse response)
    {
        State.ChangeBuyShopProduct(response.shopBuyCount);
        State.ChangeShopDailyProduct(response.changedDailyProduct);
        // This comes after the State changes above. Tickets bought while the summon window is
        // closed are only stored.
        if (windowController.IsOpenedWindow<UISummonWindow>() && IsSummonTicket(response.productId)) SummonAgain();
        Close<UIShopConfirmWindow>();
        windowController.AwaitPauseBehindReward();
        windowController.RefreshWindow();
    }

    /// <summary>
    /// A reward that isn't an item fails the first pattern, so its RewardId is never looked up as
    /// an item id. An unknown product or item gives false.
    /// </summary>
    private static bool IsSummonTicket(int productId) =>
        Data.GetShopData(productId) is { ERewardType: RewardType.Item } product
        && Data.GetItemData(product.RewardId) is { } item && ((ItemType)item.EItemType).IsSummonTicket();

    /// <summary>Starts the summon for which the player has just bought tickets.</summary>
    private void SummonAgain()
    {
        // The window can't be null here, because OnBuyShopProduct calls this only while it is
        // open.
        var summon = windowController.GetWindowType<UISummonWindow>()!;
        var count = Device.LastSelectedCountType;
        if (summon.selectedDrawType == CommonDrawType.Pet) Server.DrawPet(CommonDrawType.Pet, count, summon.selectedPickupId);
        else if (summon.selectedDrawType == CommonDrawType.Character)
            Server.DrawCharacter(CommonDrawType.Character, count, summon.selectedPickupId);
    }

    public void OnRewardShopChapterClear(RewardShopChapterClearResponse response)
    {
        State.AddShopChapterClearReward(response.shopChapterClearReward);
        windowController.RefreshWindow<UIShopWindow>();
    }

    public void OnGetShopOutbreakProduct(GetShopOutbreakProductResponse response)
    {
        State.SetShopOutbreakProduct(response.shopOutbreakProducts);
        State.SetShopBuyCount(response.shopBuyCounts);
        AnalyticsManager.Instance.LogOpenShop("outbreak_shop");
        windowController.OpenWindowType<UIShopOutbreakProductListWindow>();
    }

    public void OnRewardAdvertisement(RewardAdvertisementResponse response)
    {
        State.ChangeAdvertisementReward(response.advertisementReward);
        // An empty list means that the stored dungeons stay as they are.
        if (response.dailyDungeon.Count > 0) State.SetDailyDungeon(response.dailyDungeon);
        // A missing reward is looked up as id 0. If no row is found, the comparison with null is
        // false and the alchemist dungeon is left alone.
        if (Data.GetAdvertisementRewardData(response.advertisementReward?.id ?? 0)?.ECategory == AdvertisementCategory.ResetAlchemistDungeon)
            SetAlchemistDungeon(response.alchemistDungeon, response.alchemistDungeonFormations,
                response.alchemistDungeonBuffs, response.alchemistDungeonDrawnBuffs);
        windowController.RefreshWindow();
    }
}
