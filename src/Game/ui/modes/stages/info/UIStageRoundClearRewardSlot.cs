using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows the reward for clearing a round. A click claims the reward or, if that isn't possible, opens its tooltip.</summary>
public sealed class UIStageRoundClearRewardSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;
    public Label roundText = null!;
    public Image checkImage = null!;
    public Image alarmImage = null!;

    /// <summary>Raised when the player wants to see the tooltip. Arguments: the slot's position in the world, and the reward.</summary>
    [SetByCode]
    public Action<Vector3, RewardItemTooltipInfo>? onClickSlot;

    /// <summary>Raised when the player claims the reward. Argument: the round.</summary>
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
