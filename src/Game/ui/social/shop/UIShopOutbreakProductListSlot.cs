/*
 * Counts down to the end of one offer. The window that owns the slot sets its labels, callbacks,
 * rewards and end time. From then on, Step renews the remaining time, and a click passes productId
 * to onClickBuyBtn.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows a timed offer. Calls <see cref="onEndTime"/> when it has expired.</summary>
public sealed class UIShopOutbreakProductListSlot : Widget, IStep
{
    private const float RewardScale = 0.7f;

    public Label nameText = null!;
    public Label remainTimeText = null!;
    public Label priceText = null!;
    public Image priceImage = null!;
    public Image illustrateImage = null!;
    public SceneObject productGrid = null!;

    [SetByCode]
    public int productId;

    [SetByCode]
    public Action<int>? onClickBuyBtn;

    [SetByCode]
    public Action? onEndTime;

    private readonly List<UIRewardInfoSlot> rewardSlots = [];
    private DateTime outbreakEndTime;

    /// <summary>
    /// Stores the end, which is in UTC, and shows the time left. Step calls this again with the
    /// stored value just to renew the text.
    /// </summary>
    public void SetEndTime(DateTime endTime)
    {
        outbreakEndTime = endTime;
        remainTimeText.Text = UIHelper.GetShopRemainTime(endTime - CodeHelper.UtcNow);
    }

    public void SetReward(List<UIRewardInfo> rewardInfos, IUICommonEventHandler eventHandler)
    {
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), rewardSlots, productGrid, RewardScale, rewardInfos.Count);
        UIHelper.ShowSlots(rewardSlots, rewardInfos, (slot, reward) => slot.SetSlot(reward, eventHandler));
    }

    public void Step()
    {
        // An offer ends at the exact moment of its end time. The callback runs again at each later
        // step while the stored end is in the past.
        if (outbreakEndTime > CodeHelper.UtcNow) SetEndTime(outbreakEndTime);
        else onEndTime?.Invoke();
    }

    public void OnClick_BuyBtn() => onClickBuyBtn?.Invoke(productId);
}
