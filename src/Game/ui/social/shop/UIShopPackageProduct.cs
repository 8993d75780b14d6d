/*
 * Holds the controls of one package cell, which the shop window fills. SetRewards shows one icon
 * for each reward, and a click passes productId to onClickBuyBtn.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a product that consists of several rewards.</summary>
public sealed class UIShopPackageProduct : Widget
{
    private const float RewardScale = 0.7f;

    public Label nameText = null!;
    public Image iconImage = null!;
    public Image priceImage = null!;
    public Label priceText = null!;
    public Label buyLimitText = null!;

    /// <summary>The sales period and its background.</summary>
    public SceneObject periodObj = null!;
    public Label periodText = null!;
    public SceneObject rewardGrid = null!;
    public Button buyBtn = null!;
    public SceneObject soldOut = null!;

    [SetByCode]
    public int productId;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    /// <summary>
    /// Kept between calls of SetRewards, so that a cell that gets another package can reuse its
    /// icons.
    /// </summary>
    private readonly List<UIRewardInfoSlot> rewardSlots = [];

    public void SetRewards(List<UIRewardInfo> rewards, IUICommonEventHandler eventHandler)
    {
        // The slots are created for the number of rewards first, because ShowSlots then pairs each
        // reward with a slot.
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), rewardSlots, rewardGrid, RewardScale, rewards.Count);
        UIHelper.ShowSlots(rewardSlots, rewards, (slot, reward) => slot.SetSlot(reward, eventHandler));
    }

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(productId);
}
