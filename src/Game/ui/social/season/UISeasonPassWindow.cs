/*
 * Switches between the reward page and the quest page, and draws the header, tabs and dots that
 * both share. Refresh does the drawing: it sets up the tabs and pages, then the header, the
 * selected page and the dots. A tab change stores the new type and runs Refresh again. The pass is
 * read from the data store on each use, and without one Refresh stops before the header.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the season pass. Quests give points, points unlock steps, and each step has a free and a premium reward.</summary>
public sealed partial class UISeasonPassWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public SceneObject rewardPage = null!;
    public SceneObject questPage = null!;
    public Label totalPointText = null!;
    public Label remainTimeText = null!;
    public Button buyPointBtn = null!;

    private readonly List<UISeasonPassTab> tabs = [];
    private SeasonPassTabType selectedTabType = SeasonPassTabType.Reward;

    private ServerSeasonPassReward? Pass => dataStore.GetSeasonPassReward(SeasonPassType.Season);

    /// <summary>
    /// Null if the shop has no such product, in which case Refresh hides the button for buying
    /// points.
    /// </summary>
    private ClientShopData? PointProduct =>
        dataStore.GetShopData().Find(product => product is { ERewardType: RewardType.SeasonPassPoint, RewardId: 1 });

    /// <summary>
    /// The gold slot is created once here, and ShowGold only changes its content.
    /// </summary>
    protected override void OnCreate() =>
        goldSlot = UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, goldPivot, 0.7f);

    public override void OpenWindow()
    {
        base.OpenWindow();
        // Scrolls only on opening, so that a Refresh, for example after a tab change, doesn't move
        // the list away from where the player left it.
        if (Pass is { } pass) ShowNextStep(pass);
    }

    public override void ReloadData() => eventHandler.OnClick_OpenSeasonPassWindow();

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<SeasonPassTabType>(), OnTabValueChanged);
        UIHelper.ShowChosenTab(tabs, selectedTabType);
        rewardPage.IsActive = selectedTabType == SeasonPassTabType.Reward;
        questPage.IsActive = selectedTabType == SeasonPassTabType.Quest;
        buyPointBtn.Object.IsActive = PointProduct != null;
        if (Pass is not { } pass) return;
        ShowHeader(pass);
        // Only the selected page is filled. The other one is inactive and gets its content when
        // its tab is chosen.
        if (selectedTabType == SeasonPassTabType.Reward) ShowRewards(pass);
        else ShowQuests();
        ShowAlarms();
    }

    public void OnClick_SeasonPassPoint()
    {
        if (PointProduct is { } product) eventHandler.OnClick_BuyProductId(product.Id);
    }

    private void OnTabValueChanged(SeasonPassTabType tabType, bool isOn)
    {
        // Without this check, the tab being switched off could select its own page again.
        if (!isOn) return;
        selectedTabType = tabType;
        Refresh();
    }

    private void ShowHeader(ServerSeasonPassReward pass)
    {
        // The highest requirement is the number of points that completes the pass. DefaultIfEmpty
        // makes it 0 when there are no steps, where Max alone would throw.
        var needed = dataStore.GetSeasonPassSteps(pass).Free.Select(static row => row.NeedPoint).DefaultIfEmpty().Max();
        totalPointText.Text = $"{pass.questPoint:#,##0} / {needed:#,##0}";
        // The end date is converted to UTC because it is compared with UtcNow.
        var end = CodeHelper.ConvertUnixTimeStampToUTCTime(pass.endDate);
        remainTimeText.Text = CodeHelper.IsEndless(end) ? GetText("Unlimited") : UIHelper.GetCommonRemainTime(end - CodeHelper.UtcNow);
    }

    private void ShowAlarms()
    {
        // Each tab is checked whichever page is open, so a dot can point to a reward on the hidden
        // page.
        foreach (var tab in tabs)
            tab.alarmImage.Enabled = tab.tabType == SeasonPassTabType.Reward ? dataStore.CheckSeasonPassRewardAlarm() : CanClaimQuest;
    }
}
