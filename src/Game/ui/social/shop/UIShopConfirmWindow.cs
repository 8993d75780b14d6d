/*
 * Shows the product with the ID productId and passes the confirmed purchase to the event handler.
 * Refresh loads the product, works out how many can be bought, fills the labels and reward slots,
 * and finally calls RefreshCount for everything that depends on the quantity. The button methods
 * for the quantity use the product and the maximum that Refresh has stored.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows a purchase with its rewards and price, and asks the player to confirm it.</summary>
public sealed partial class UIShopConfirmWindow : UICommonWindowBase
{
    private const float RewardScale = 0.7f;

    public SceneObject productGrid = null!;
    public Label nameText = null!;
    public Label priceText = null!;
    public Image priceImage = null!;
    public Label buyLimitText = null!;

    /// <summary>The text about rewards that arrive on later days. The slots only show what the player gets immediately.</summary>
    public Label laterText = null!;
    public Button buyBtn = null!;

    /// <summary>The panel that shows how much of the product's currency the player has.</summary>
    public SceneObject haveObj = null!;
    public Label haveText = null!;
    public Image haveImage = null!;

    [SetByCode]
    public int productId;

    private readonly List<UIRewardInfoSlot> rewardSlots = [];
    /// <summary>
    /// Null until Refresh finds the product. ChangeCount then stores the count without drawing it.
    /// </summary>
    private ClientShopData? selectedProductData;

    private int Bought => commonDataStore.GetShopBuyCount(productId);

    public override void OpenWindow()
    {
        // Each opening starts with one item. A mere Refresh keeps the count that the player has
        // chosen, as far as the maximum still allows it.
        buyCount = 1;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        selectedProductData = commonDataStore.GetShopData(productId);
        if (selectedProductData is not { } product) return;
        // Has to be set before RefreshCount, which limits the count to it.
        maxBuyCount = UIHelper.GetMostToPay(product, ShopOffers.CountLeft(product, Bought), commonDataStore);
        ShowRewards(product);
        haveObj.IsActive = product.EPaymentMethodType != ShopPaymentMethodType.Free;
        haveImage.Sprite = CodeHelper.GetSpriteShopPaymentMethod(product.EPaymentMethodType, product.PaymentId);
        haveText.Text = CodeHelper.GetCommaDigit(UIHelper.GetHeldFor(product, commonDataStore));
        buyLimitText.Text = UIHelper.GetShopBuyLimitCount(product.EBuyLimitType, Bought, product.BuyLimitCount);
        var comesDaily = product.EDisplayDisplayCategory == ShopDisplayCategory.DailyReceive;
        laterText.Text = comesDaily ? GetText(product.DescKey) : "";
        // A product with a purchase limit of 1 leaves nothing to choose, so the buttons are
        // hidden. They appear with a limit of 3 or with no limit, but not for daily products.
        changeCountObj.IsActive = !comesDaily && (product.EBuyLimitType == ShopBuyLimitType.None || product.BuyLimitCount > 1);
        RefreshCount(product);
    }

    public void OnClick_BuyBtn()
    {
        AnalyticsManager.Instance.LogTryPurchase(productId, buyCount);
        iUICommonEventHandler?.OnClick_ConfirmBuyProductId(productId, buyCount);
    }

    private void ShowRewards(ClientShopData product)
    {
        var rewards = UIHelper.GetShopProductRewardInfo(product, commonDataStore);
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), rewardSlots, productGrid, RewardScale, rewards.Count);
        UIHelper.ShowSlots(rewardSlots, rewards, (slot, reward) => slot.SetSlot(reward, iUICommonEventHandler));
        // The name of the reward takes precedence. The product's own name is used only if the
        // reward has no name key.
        var nameKey = UIHelper.GetIconInfoReward(product.ERewardType, product.RewardId, commonDataStore).nameKey;
        nameText.Text = GetText(nameKey.Length > 0 ? nameKey : product.NameKey);
    }
}
