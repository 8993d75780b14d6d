/*
 * Pairs a score label, which the window fills directly, with a row of rewards drawn by
 * SetRewardSlots, which hands over the same rewardInfoSlots list on every call.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows the rewards for a range of scores.</summary>
public sealed class UIGuildRaidRewardInfoSlot : Widget
{
    private const float RewardScale = 0.65f;

    public Label scoreText = null!;
    public SceneObject rewardGrid = null!;

    private readonly List<UIRewardInfoSlot> rewardInfoSlots = [];

    public void SetRewardSlots(List<UIRewardInfo> rewardInfos, IUICommonEventHandler eventHandler) =>
        UIHelper.ShowRewards(rewardInfos, rewardInfoSlots, rewardGrid, RewardScale, eventHandler);
}
