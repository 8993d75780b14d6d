/*
 * Creates the tabs from the RankingTabType values and hands the ranking in the data store to the
 * scroller, which draws the rows. A tap on a row's info button goes from the cell straight to the
 * event handler.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the players with the strongest squads.</summary>
public sealed class UIRankingWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public UIBattlePowerRankScroller scroller = null!;

    private readonly List<UIRankingTab> tabs = [];
    private RankingTabType selectedTabType = RankingTabType.SquadBattlePower;

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<RankingTabType>(), OnTabValueChanged);
        UIHelper.ShowChosenTab(tabs, selectedTabType);
        // The scroller receives data only for this type, since its rows hold battle power entries.
        if (selectedTabType == RankingTabType.SquadBattlePower)
            scroller.SetData(dataStore.GetBattlePowerRanking(), dataStore, eventHandler.OnClick_BattlePowerRankingSlotInfo);
    }

    private void OnTabValueChanged(RankingTabType tabType, bool isOn)
    {
        if (isOn) selectedTabType = tabType;
    }
}
