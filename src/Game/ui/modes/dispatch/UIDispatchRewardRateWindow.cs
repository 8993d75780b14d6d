using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the possible contents of the chests that dispatched heroes bring back. The rarest rewards come first.</summary>
public sealed class UIDispatchRewardRateWindow : UILobbyWindowBase
{
    /// <summary>The table value for a chance of 1 %. The table contains hundredths of a percent.</summary>
    private const float Percent = 100;

    public SceneObject grid = null!;

    private readonly List<UIRewardRateSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        if (UIHelper.GetDispatchYield(dataStore) is not { } yield) return;
        var rows = dataStore.GetDispatchBoxRewards().OrderBy(row => row.Rate).ToList();
        UIHelper.CreateSlot(nameof(UIRewardRateSlot), slots, grid, 1, rows.Count);
        UIHelper.ShowSlots(slots, rows, (slot, row) =>
        {
            slot.SetSlot(UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, yield.InChest(row), dataStore), eventHandler);
            slot.rateText.Text = $"{row.Rate / Percent:0.#}%";
        });
    }
}
