/*
 * Holds the labels, images and two reward icons of one product cell. The icons are created in
 * OnCreate, and SetRewards fills them afterwards. A click on the button passes productId to
 * onClickBuyBtn, so both must be set by the code that fills the cell.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a product that gives one reward immediately and another one every day.</summary>
public sealed class UIShopDailyReceiveProduct : Widget
{
    // The parents of the two reward icons.
    public SceneObject immediatelyReward = null!;
    public SceneObject dailyReward = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Image priceImage = null!;
    public Label priceText = null!;
    public Label buyLimitText = null!;
    public Button buyBtn = null!;
    public Image packageImage = null!;

    [SetByCode]
    public int productId;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    private UIRewardInfoSlot? immediatelySlot;
    private UIRewardInfoSlot? dailySlot;

    protected override void OnCreate() =>
        (immediatelySlot, dailySlot) = (UIHelper.CreateRewardIcon(immediatelyReward), UIHelper.CreateRewardIcon(dailyReward));

    /// <summary>
    /// A null reward leaves its icon as it was and doesn't clear it. Before OnCreate has run there
    /// are no icons, and the call has no effect.
    /// </summary>
    public void SetRewards(UIRewardInfo? atOnce, UIRewardInfo? daily, IUICommonEventHandler eventHandler)
    {
        if (atOnce != null) immediatelySlot?.SetSlot(atOnce, eventHandler);
        if (daily != null) dailySlot?.SetSlot(daily, eventHandler);
    }

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(productId);
}
