/*
 * Shows the shop product that productId selects, with its price and the premium rewards it
 * unlocks. Refresh looks the product up again each time, and GetRewards collects the rewards from
 * the season's table. A tap on the purchase button is logged and then passed to the event handler.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Sells the premium rewards of the season, and shows all of them.</summary>
public sealed class UISeasonPassPurchaseWindow : UILobbyWindowBase
{
    public SceneObject rewardGrid = null!;
    public Image priceImage = null!;
    public Label priceText = null!;
    public Button purchaseBtn = null!;

    /// <summary>
    /// Must be set before Refresh. If no product has this id, the purchase button is disabled and
    /// the price and rewards aren't updated.
    /// </summary>
    [SetByCode]
    public int productId;

    private readonly List<UIRewardInfoSlot> rewardSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var product = dataStore.GetShopData(productId);
        purchaseBtn.SetEnable(product != null);
        if (product == null) return;
        SetRefusal(purchaseBtn, UIHelper.GetLack(product, dataStore));
        UIHelper.SetProductPriceInfo(dataStore, product, priceImage, priceText, buyCount: 1);
        // The product's RewardId serves as the season id here. Two steps that give 100 and 200 of
        // the same reward appear as one slot with 300.
        UIHelper.ShowRewards(GetRewards(product.RewardId), rewardSlots, rewardGrid, 1, eventHandler);
    }

    public void OnClick_PurchaseBtn()
    {
        // Logged before the handler runs, so the attempt is recorded whatever its outcome.
        AnalyticsManager.Instance.LogTryPurchase(productId, 1);
        eventHandler.OnClick_ConfirmBuyProductId(productId, 1);
    }

    /// <summary>Returns the premium rewards of the season. If several steps give the same reward, their amounts are added up.</summary>
    private List<UIRewardInfo> GetRewards(int seasonId) =>
    [
        .. from row in dataStore.GetSeasonPassRewardData()
           where row.SeasonPassType == SeasonPassType.Season && row.Id == seasonId && row.IsPremium == 1
           group row.RewardCount by (row.ERewardType, row.RewardId) into same
           select UIHelper.GetUIRewardInfo(same.Key.ERewardType, same.Key.RewardId, same.Sum(), dataStore),
    ];
}
