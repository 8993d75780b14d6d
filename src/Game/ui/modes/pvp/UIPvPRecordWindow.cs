using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the latest duels of both kinds, newest first.</summary>
public sealed class UIPvPRecordWindow : UILobbyWindowBase
{
    /// <summary>The kind of duel for which an opponent's formation is shown. Set this before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType;

    public SceneObject grid = null!;
    public SceneObject emptyObj = null!;

    private readonly List<UIPvPRecordSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var records = dataStore.GetPvPRecentRecord().OrderByDescending(record => record.battleTime).ToList();
        emptyObj.IsActive = records.Count == 0;
        UIHelper.CreateSlot(nameof(UIPvPRecordSlot), slots, grid, 1, records.Count);
        UIHelper.ShowSlots(slots, records, (slot, record) =>
        {
            slot.SetData(record, dataStore);
            slot.onSearchBtn = OnClick_Search;
        });
    }

    private void OnClick_Search(ulong accountId) => eventHandler.OnClick_PvPRankingSlotSearchBtn(pvpType, accountId);
}
