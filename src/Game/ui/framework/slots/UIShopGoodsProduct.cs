using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a shop product that consists of a single reward.</summary>
public sealed class UIShopGoodsProduct : Widget
{
    public Label nameText = null!;
    public Label countText = null!;
    public Label saleDescText = null!;
    public Image iconImage = null!;
    public Image priceImage = null!;
    public Label priceText = null!;
    public Label buyLimitText = null!;
    public Label sellPeriodText = null!;
    public Button buyBtn = null!;

    /// <summary>The button that shows the possible contents of a random box.</summary>
    public Button rateBtn = null!;
    public SceneObject soldOut = null!;
    public UIContentsAlarm contentsAlarm = null!;

    [SetByCode]
    public int productId;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    [SetByCode]
    public Action<int>? onClickRateBtn;

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(productId);

    public void OnClick_RateBtn() => onClickRateBtn?.Invoke(productId);
}
