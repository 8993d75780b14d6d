using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The possible rewards in a treasure box from the dispatch, the rarest first.</summary>
public sealed class UIDispatchRewardRateWindow : UILobbyWindowBase
{
    /// <summary>Rates are in hundredths of a percent.</summary>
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
