/*
 * Lists the rewards of the box boxId with their chances. Refresh sorts them by rate, creates the
 * slots and fills each one with a reward and its percentage.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the possible contents of a random box, the rarest first.</summary>
public sealed class UIShopRandomBoxRateWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    [SetByCode]
    public int boxId;

    private readonly List<UIRewardRateSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var rewards = dataStore.GetShopRandomBox(boxId).OrderBy(row => row.Rate).ToList();
        UIHelper.CreateSlot(nameof(UIRewardRateSlot), slots, grid, 1, rewards.Count);
        UIHelper.ShowSlots(slots, rewards, (slot, row) =>
        {
            slot.SetSlot(UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore), eventHandler);
            // The rate is stored in hundredths of a percent, so 500 is shown as 5%.
            slot.rateText.Text = $"{row.Rate / 100}%";
        });
    }
}
