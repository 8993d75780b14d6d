using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetShop(GetShopResponse answer)
    {
        State.SetShopBuyCount(answer.shopBuyCounts);
        State.SetShopDailyProduct(answer.shopDailyProducts);
        State.SetShopChapterClearRewards(answer.shopChapterClearRewards);
        switch (shopWindowType)
        {
            case ShopWindowType.Normal:
                AnalyticsManager.Instance.LogOpenShop("shop");
                Show<UIShopWindow>();
                break;
            case ShopWindowType.Event:
                Device.LastEventShopDay = CodeHelper.GetServerTime().Date;
                OpenCategoryShop("event_shop", ShopDisplayCategory.Event);
                break;
            case ShopWindowType.Alchemist:
                OpenCategoryShop("alchemist_shop", ShopDisplayCategory.Alchemist);
                break;
        }
    }

    private void OpenCategoryShop(string key, ShopDisplayCategory category)
    {
        AnalyticsManager.Instance.LogOpenShop(key);
        Show<UICategoryShopWindow>(window => window.displayCategory = category);
    }

    public void OnBuyShopProduct(BuyShopProductResponse answer)
    {
        State.ChangeBuyShopProduct(answer.shopBuyCount);
        State.ChangeShopDailyProduct(answer.changedDailyProduct);
        if (windowController.IsOpenedWindow<UISummonWindow>() && IsSummonTicket(answer.productId)) SummonAgain();
        Close<UIShopConfirmWindow>();
        windowController.AwaitPauseBehindReward();
        windowController.RefreshWindow();
    }

    private static bool IsSummonTicket(int productId) =>
        Data.GetShopData(productId) is { ERewardType: RewardType.Item } product
        && Data.GetItemData(product.RewardId) is { } item && ((ItemType)item.EItemType).IsSummonTicket();

    /// <summary>Starts the summon for which the player has just bought tickets.</summary>
    private void SummonAgain()
    {
        var summon = windowController.GetWindowType<UISummonWindow>()!;
        var count = Device.LastSelectedCountType;
        if (summon.selectedDrawType == CommonDrawType.Pet) Server.DrawPet(CommonDrawType.Pet, count, summon.selectedPickupId);
        else if (summon.selectedDrawType == CommonDrawType.Character)
            Server.DrawCharacter(CommonDrawType.Character, count, summon.selectedPickupId);
    }

    public void OnRewardShopChapterClear(RewardShopChapterClearResponse answer)
    {
        State.AddShopChapterClearReward(answer.shopChapterClearReward);
        windowController.RefreshWindow<UIShopWindow>();
    }

    public void OnGetShopOutbreakProduct(GetShopOutbreakProductResponse answer)
    {
        State.SetShopOutbreakProduct(answer.shopOutbreakProducts);
        State.SetShopBuyCount(answer.shopBuyCounts);
        AnalyticsManager.Instance.LogOpenShop("outbreak_shop");
        windowController.OpenWindowType<UIShopOutbreakProductListWindow>();
    }

    public void OnRewardAdvertisement(RewardAdvertisementResponse answer)
    {
        State.ChangeAdvertisementReward(answer.advertisementReward);
        if (answer.dailyDungeon.Count > 0) State.SetDailyDungeon(answer.dailyDungeon);
        if (Data.GetAdvertisementRewardData(answer.advertisementReward?.id ?? 0)?.ECategory == AdvertisementCategory.ResetAlchemistDungeon)
            SetAlchemistDungeon(answer.alchemistDungeon, answer.alchemistDungeonFormations,
                answer.alchemistDungeonBuffs, answer.alchemistDungeonDrawnBuffs);
        windowController.RefreshWindow();
    }
}
