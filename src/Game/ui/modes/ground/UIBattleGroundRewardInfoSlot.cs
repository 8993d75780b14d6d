/*
 * Fills one row of a reward list: the window writes the rank label itself and calls SetReward,
 * which keeps its icon slots in a list between calls.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows the rewards for a range of ranks.</summary>
public sealed class UIBattleGroundRewardInfoSlot : Widget
{
    private const float RewardScale = 0.65f;

    public Label rankText = null!;
    public SceneObject grid = null!;

    private readonly List<UIRewardInfoSlot> slots = [];

    public void SetReward(List<UIRewardInfo> rewards, IUICommonEventHandler eventHandler) =>
        UIHelper.ShowRewards(rewards, slots, grid, RewardScale, eventHandler);
}
