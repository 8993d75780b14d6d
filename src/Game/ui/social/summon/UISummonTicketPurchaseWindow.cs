using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Sells exactly as many tickets as the player still needs for a summon. The summon starts automatically after the purchase.</summary>
public sealed class UISummonTicketPurchaseWindow : UILobbyWindowBase
{
    private const float RewardScale = 0.8f;

    public Label buyCountText = null!;
    public Label buyPriceText = null!;
    public SceneObject saleObj = null!;
    public Label saleText = null!;
    public Label saleDescText = null!;
    public Label currentGemCountText = null!;
    public Label afterGemCountText = null!;
    public Button buyButton = null!;

    // The parents of the icons for the price (left) and the tickets (right).
    public SceneObject leftRewardPivot = null!;
    public SceneObject rightRewardPivot = null!;

    /// <summary>The id of the ticket.</summary>
    [SetByCode]
    public int itemDid;

    /// <summary>The number of missing tickets.</summary>
    [SetByCode]
    public int needCount;

    /// <summary>The number of summons that the player wants to make.</summary>
    [SetByCode]
    public DrawCountType countType;

    [SetByCode]
    public int selectedPickUpId;

    private UIRewardInfoSlot? leftRewardInfoSlot;
    private UIRewardInfoSlot? rightRewardInfoSlot;
    private int productId;

    public override void OpenWindow()
    {
        base.OpenWindow();
        leftRewardInfoSlot ??= UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, leftRewardPivot, RewardScale);
        rightRewardInfoSlot ??= UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, rightRewardPivot, RewardScale);
        if (UIHelper.GetTicketProduct(itemDid, dataStore) is { } product) Show(product);
        else BackWindow();
    }

    /// <summary>Closes the offer if the featured summon has ended. The purchase would otherwise start a different summon.</summary>
    public override void Refresh()
    {
        base.Refresh();
        if (selectedPickUpId != 0 && !dataStore.GetSummonPickupRotation().Exists(one => one.id == selectedPickUpId)) BackWindow();
    }

    public void OnClick_BuyBtn()
    {
        BackWindow();
        eventHandler.OnClick_ConfirmBuyProductId(productId, needCount);
    }

    private void Show(ClientShopData product)
    {
        productId = product.Id;
        buyCountText.Text = $"{needCount}";
        var percent = UIHelper.GetSalePercent(product, needCount);
        saleDescText.Object.IsActive = ShopOffers.IsCheaperInBulk(product);
        saleObj.IsActive = percent > 0;
        saleText.Text = $"{percent}% OFF";
        leftRewardInfoSlot?.SetSlot(UIHelper.GetUIRewardInfo(RewardType.Gem, 0, product.Price * needCount, dataStore), eventHandler);
        rightRewardInfoSlot?.SetSlot(UIHelper.GetUIRewardInfo(RewardType.Item, itemDid, needCount, dataStore), eventHandler);
        ShowGems(UIHelper.GetPrice(product, needCount), percent > 0);
    }

    private void ShowGems(long price, bool isSale)
    {
        var gems = dataStore.GetAccount().GetTotalGem();
        buyPriceText.Text = $"<{(isSale ? "#5296c2" : "#6F6161")}>{CodeHelper.GetCommaDigit(price)}</color>";
        currentGemCountText.Text = CodeHelper.GetCommaDigit(gems);
        afterGemCountText.Text = $"<{(gems < price ? "#ff6565ff" : "#ffffffff")}>{CodeHelper.GetCommaDigit(gems - price)}</color>";
        buyButton.SetEnable(gems >= price);
    }
}
