/*
 * Lists the score ranges in one slot each, with the range as text and its rewards beside it. The
 * highest range is worded as open-ended, so Refresh finds the top score before it fills the slots.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the rewards for the scores of a raid battle.</summary>
public sealed class UIGuildRaidRewardInfoWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UIGuildRaidRewardInfoSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var rewards = dataStore.GetGuildRaidRewards();
        // Max throws on an empty list of numbers, hence the 0.
        var top = rewards.Count == 0 ? 0 : rewards.Max(row => row.MaxScore);
        UIHelper.CreateSlot(nameof(UIGuildRaidRewardInfoSlot), slots, grid, 1, rewards.Count);
        UIHelper.ShowSlots(slots, rewards, (slot, row) =>
        {
            // With upper limits of 100, 200 and 300, the first two rows show a range and the last
            // shows "ScoreMoreDesc" with 300.
            slot.scoreText.Text = row.MaxScore == top
                ? string.Format(GetText("ScoreMoreDesc"), row.MaxScore)
                : string.Format(GetText("ScoreRangeDesc"), row.MinScore, row.MaxScore);
            slot.SetRewardSlots(UIHelper.GetUIRewardInfos(row, dataStore), eventHandler);
        });
    }
}
