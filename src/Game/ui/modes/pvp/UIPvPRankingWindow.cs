/*
 * Fills a scroller with the ranked players of one kind of duel and keeps a separate slot for the
 * player. Refresh reads everything from the data store, while reloads and searches go out through
 * the event handler with pvpType.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the ranking of the best players, with the player's own rank below it.</summary>
public sealed class UIPvPRankingWindow : UILobbyWindowBase
{
    /// <summary>The kind of duel. Set this before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType;

    public UIPvPRankScroller scroller = null!;
    public SceneObject mySlotPivot = null!;

    private UIPvPRankerCellView? mySlot;

    public override void ReloadData() => eventHandler.OnClick_PvPRankingBtn(pvpType);

    public override void Refresh()
    {
        base.Refresh();
        scroller.dataStore = dataStore;
        scroller.onClickSearch = OnClick_Search;
        scroller.SetData(dataStore.GetPvPRankerInfos(pvpType), dataStore.GetPvPRankerScores(pvpType));
        RefreshMySlot();
    }

    private void RefreshMySlot()
    {
        // The slot is created on the first refresh and then reused, so later refreshes don't add a
        // second one.
        mySlot ??= UIHelper.CreateSlot<UIPvPRankerCellView>(nameof(UIPvPRankerCellView), null, mySlotPivot);
        if (mySlot == null) return;
        var account = dataStore.GetAccount();
        // This row is built from the account, not from the ranking list, so it also appears for a
        // player outside that list. Without a duel status the score is 0.
        mySlot.SetData(
            dataStore.GetMyPvPRank(),
            new() { accountId = account.id, nickName = account.nickName, profilePortraitId = account.profilePortraitId, pvpType = (int)pvpType },
            dataStore.GetPvPStatus(pvpType)?.score ?? 0, dataStore);
        mySlot.searchBtn.Object.IsActive = false;
    }

    private void OnClick_Search(ulong accountId) => eventHandler.OnClick_PvPRankingSlotSearchBtn(pvpType, accountId);
}
