/*
 * Sends the season pass requests and grants the rewards that are tied to adverts. The two advert
 * buttons look up their reward, check how often it has been taken, and end in OnAdsShowCompleted,
 * which chooses the request that pays it out. The premium pass isn't requested directly, but goes
 * through a purchase window.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the season pass and the rewards for adverts. No adverts are shown, so the player gets these rewards at once.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_OpenSeasonPassWindow() => Server.GetSeasonPass();

    public void OnClick_SeasonPassStepReward(SeasonPassType passType, int step, bool isPremium, bool isAllReceive) =>
        Server.RewardSeasonPassStep(passType, step, isPremium, isAllReceive);

    public void OnClick_SeasonPassQuestReward(SeasonPassType passType, int questId, bool isAllReceive) =>
        Server.RewardSeasonPassQuest(passType, questId, isAllReceive);

    public void OnClick_RewardSeasonPassGold(SeasonPassType season) => Server.RewardSeasonPassGold(season);

    public void OnClick_BuyPremiumPass(int seasonId)
    {
        windowController.OpenWindowType<UISeasonPassPurchaseWindow>(window => window.productId = Data.GetSeasonPassProduct(seasonId));
        AnalyticsManager.Instance.LogOpenShop("seasonpass_shop");
    }

    public void OnAdsShowCompleted(int adsId)
    {
        // An unknown advert id ends here, before anything is logged or requested.
        if (dataStore.GetAdvertisementRewardData(adsId) is not { } reward) return;
        AnalyticsManager.Instance.LogAdReward(adsId, reward.ProductId);
        // A reward that is linked to a shop product is claimed by buying one of it. Product id 0
        // means that there is no product, so the reward is requested by the advert's id.
        if (reward.ProductId != 0) Server.BuyShopProduct(reward.ProductId, 1);
        else Server.RewardAdvertisementReward(adsId);
    }

    public void OnClick_DailyDungeonAdsBtn(DailyDungeonType dailyDungeonType)
    {
        if (dataStore.GetAdvertisementRewardData(dailyDungeonType) is not { } reward) return;
        // Without a record of earlier rewards the check passes. With a MaxRewardCount of 3, counts
        // 0 to 2 pass and 3 stops here.
        if (dataStore.GetAdvertisementReward(dailyDungeonType) is { } taken && taken.count >= reward.MaxRewardCount) return;
        OnAdsShowCompleted(reward.Id);
    }

    /// <summary>
    /// The checks are inside the callback, so they use the counts at the time it runs, not those at
    /// the time of the click.
    /// </summary>
    public void OnClick_AlchemistDungeonResetAdsBtn() => Confirm("ResetAlchemistDungeonAdvDesc", () =>
    {
        if (dataStore.GetAdvertisementRewardData(AdvertisementCategory.ResetAlchemistDungeon) is not { } reward) return;
        if (dataStore.GetAdvertisementReward(reward.Id) is { } taken && taken.count >= reward.MaxRewardCount) return;
        OnAdsShowCompleted(reward.Id);
    });
}
