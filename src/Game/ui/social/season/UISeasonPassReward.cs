using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows the free or the premium reward for a step of the season pass.</summary>
public sealed class UISeasonPassReward : Widget
{
    public SceneObject rewardPivot = null!;
    public SceneObject rewardedMark = null!;

    /// <summary>The claim button, shown while the reward can be claimed. A tap anywhere on the reward presses it.</summary>
    public Button claimBtn = null!;

    [SetByCode]
    public Action? onClickReward;

    /// <summary>How far the reward moves up while it can be claimed, because the button would otherwise cover the amount.</summary>
    private const float ClaimableRise = 28;

    private UIRewardInfoSlot? icon;

    protected override void OnCreate() =>
        icon = UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, rewardPivot);

    public void Show(UIRewardInfo reward, IUICommonEventHandler eventHandler, bool isRewarded, bool isClaimable)
    {
        icon?.SetSlot(reward, eventHandler);
        icon?.SetRewardable(isClaimable);
        rewardedMark.IsActive = isRewarded;
        claimBtn.Object.IsActive = isClaimable;
        rewardPivot.Rect!.AnchoredPosition = new(0, isClaimable ? ClaimableRise : 0);
    }

    public void OnClick_Reward() => onClickReward?.Invoke();
}
