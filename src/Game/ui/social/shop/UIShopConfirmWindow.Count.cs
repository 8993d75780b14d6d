/*
 * Keeps the chosen quantity between 1 and maxBuyCount and shows what it costs. The four buttons go
 * through ChangeCount, which ends in RefreshCount. Refresh also ends there, after it has set
 * maxBuyCount.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose how many products to buy, up to the purchase limit and to what the player can afford.</summary>
public sealed partial class UIShopConfirmWindow
{
    public SceneObject changeCountObj = null!;
    public Label buyCountText = null!;
    public Button minBtn = null!;
    public Button minusBtn = null!;
    public Button plusBtn = null!;
    public Button maxBtn = null!;
    public SceneObject saleObj = null!;
    public Label saleText = null!;

    /// <summary>The hint that larger quantities of the product cost less per item.</summary>
    public Label saleDescText = null!;

    private int buyCount = 1;
    /// <summary>
    /// Set by Refresh before the count is shown. If it is below 1, the window still shows a count
    /// of 1, but buyBtn is disabled.
    /// </summary>
    private int maxBuyCount;

    public void OnClick_MinBtn() => ChangeCount(1);

    public void OnClick_MaxBtn() => ChangeCount(maxBuyCount);

    public void OnClick_PlusBtn() => ChangeCount(buyCount + 1);

    public void OnClick_MinusBtn() => ChangeCount(buyCount - 1);

    private void ChangeCount(int count)
    {
        // Only the lower bound is applied here, as RefreshCount applies the upper one.
        buyCount = Math.Max(1, count);
        if (selectedProductData is { } product) RefreshCount(product);
    }

    private void RefreshCount(ClientShopData product)
    {
        // Math.Clamp throws if its maximum is below its minimum, hence the inner Max. A count of 6
        // with a maximum of 5 becomes 5, and a maximum of 0 gives 1.
        buyCount = Math.Clamp(buyCount, 1, Math.Max(1, maxBuyCount));
        buyCountText.Text = $"{buyCount}";
        minBtn.SetEnable(buyCount > 1);
        minusBtn.SetEnable(buyCount > 1);
        plusBtn.SetEnable(buyCount < maxBuyCount);
        maxBtn.SetEnable(buyCount < maxBuyCount);
        var percent = UIHelper.GetSalePercent(product, buyCount);
        saleDescText.Object.IsActive = ShopOffers.IsCheaperInBulk(product);
        saleObj.IsActive = percent > 0;
        saleText.Text = $"{percent}% OFF";
        UIHelper.SetProductPriceInfo(commonDataStore, product, priceImage, priceText, buyCount);
        buyBtn.SetEnable(maxBuyCount > 0 && UIHelper.CanPay(product, buyCount, commonDataStore));
    }
}
