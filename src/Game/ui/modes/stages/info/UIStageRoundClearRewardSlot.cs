using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>What reaching a round gives, once. A tap takes it when it has been earned, and tells what it is before and after.</summary>
public sealed class UIStageRoundClearRewardSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;
    public Label roundText = null!;
    public Image checkImage = null!;
    public Image alarmImage = null!;

    /// <summary>Takes the slot's place in the world.</summary>
    [SetByCode]
    public Action<Vector3, RewardItemTooltipInfo>? onClickSlot;

    /// <summary>Takes the round.</summary>
    [SetByCode]
    public Action<int>? onClickReward;

    private int round;
    private bool canReward;
    private RewardItemTooltipInfo tooltipInfo = new();

    public void SetSlot(int round, UIRewardInfo reward, bool isRewarded, bool canReward)
    {
        (this.round, this.canReward) = (round, canReward);
        tooltipInfo = new() { rewardType = reward.rewardType, rewardId = reward.rewardId, uid = reward.uid };
        icon.Sprite = CodeHelper.GetSprite(reward.iconAtlas, reward.iconName);
        countText.Text = CodeHelper.GetCommaDigit(reward.count);
        roundText.Text = string.Format(GetText("RoundDesc"), round);
        checkImage.Object.IsActive = isRewarded;
        alarmImage.Object.IsActive = canReward;
    }

    public void OnClick_Slot()
    {
        if (canReward) onClickReward?.Invoke(round);
        else onClickSlot?.Invoke(Object.Position, tooltipInfo);
    }
}
