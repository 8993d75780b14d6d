using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Analytics events for windows and for the player's choices in them.</summary>
public sealed partial class AnalyticsManager
{
    private const string FirstTooltipKey = "first_tooltip";

    public void LogTutorialProgress(int tutorialId, int group) =>
        LogEvent("tutorial_progress", ("tutorial_id", tutorialId), ("tutorial_group", group));

    /// <summary>Logs the first time that the player opens a unit's tooltip.</summary>
    public void LogCheckOpenTooltip()
    {
        if (Setting.Store.GetInt(FirstTooltipKey) != 0) return;
        Setting.Store.Set(FirstTooltipKey, 1);
        LogEvent("first_tooltip");
    }

    /// <param name="key">The name of the event, such as "event_shop".</param>
    public void LogOpenShop(string key) => LogEvent(key);

    public void LogShopCategory(ShopDisplayCategory category) =>
        LogEvent("shop_category", ("shop_category", category.ToString()));

    public void LogClickShopProduct(int productId) => LogEvent("show_product", ("product_id", productId));

    public void LogTryPurchase(int productId, int buyCount)
    {
        if (!isWhite) LogEvent("try_purchase", ("product_id", productId), ("buy_count", buyCount));
    }

    /// <param name="productId">The product that the advert gives, or 0 if it gives another reward.</param>
    public void LogAdReward(int adsId, int productId) => LogEvent("ad_reward", ("ads_id", adsId), ("product_id", productId));

    public void LogGetGuideQuestReward(int questId) => LogEvent("reward_guide", ("quest_id", questId));

    public void LogClickBanner(int bannerId, int type, int linkId) =>
        LogEvent("click_banner", ("banner_id", bannerId), ("type", type), ("link_id", linkId));
}
