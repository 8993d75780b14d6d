/*
 * Checks the order, progress and locks of quests in the regular quest window and in the one for
 * events, and the text for an event's period. Tests store progress records under quest ids, open
 * the window and read its rows through Rows, whose order is the order on the screen. Claims are
 * only recorded in calls; Store stays as it is until a test changes it and calls Refresh. Rows has
 * to be called again after that to see the new order.
 */
using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class QuestWindowTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    public QuestWindowTests() => (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();

    [Fact]
    public void Quests_with_an_unclaimed_reward_are_listed_first_and_finished_ones_last()
    {
        // Quests 103 and 106 are done but unclaimed and come first, 101 is claimed and comes last.
        // Quests 105 and 107 have no record here and are listed among the unfinished ones all the
        // same.
        Store.quests = [Quest(101, 1, isRewarded: true), Quest(102, 40), Quest(103, 9), Quest(104, 2), Quest(106, 1)];
        var window = Open<UIQuestWindow>(handler);
        Assert.Equal([103, 106, 102, 104, 105, 107, 101], Rows(window).Select(row => row.questId));
        // Quest 103 has a progress of 9, but the text stops at its goal of 2.
        Assert.Equal(("2 / 2", true, false),
            (Rows(window)[0].progressText.Text, Rows(window)[0].rewardBtn.IsInteractable, Rows(window)[2].rewardBtn.IsInteractable));
        Assert.Equal([true, false, false], Alarms(window));

        Rows(window)[0].OnClick_Reward();
        window.OnClick_ReceiveAllBtn();
        // The recorded claims have not changed the store, so the test marks the rewards as claimed
        // in the server's place.
        Store.quests.ForEach(quest => quest.rewarded = 1);
        window.Refresh();
        Assert.False(window.receiveAllBtn.IsInteractable);
        Assert.Equal([false, false, false], Alarms(window));
        Assert.Equal(["OnClick_QuestReward(103)", "OnClick_ReceiveAllQuestBtn(Daily)"], calls);
    }

    /// <summary>Summoned heroes are counted from the previous step on, but owned heroes are counted in full.</summary>
    [Theory]
    [InlineData(4, 0, 70, "70 / 100", 1, QuestState.InProgress)]
    [InlineData(4, 1, 300, "200 / 400", 2, QuestState.InProgress)]
    [InlineData(4, 2, 9000, "1,500 / 1,500", 3, QuestState.Completed)]
    [InlineData(4, 3, 9000, "Done", 3, QuestState.Rewarded)]
    [InlineData(2, 1, 0, "15 / 18", 2, QuestState.InProgress)]
    public void An_achievement_shows_the_progress_towards_its_next_step(int id, int claimed, int count, string progress, int step, QuestState state)
    {
        // Achievement 2 counts these 15 heroes, which gives "15 / 18" although its stored count is
        // 0. Achievement 4 uses the stored count: with one step claimed, the 100 of that step are
        // taken off 300, which leaves 200 of 400.
        Store.characters = [.. Enumerable.Range(1, 15).Select(hero => new ServerCharacterData { characterId = hero, grade = 1 })];
        Store.achievements = [new() { id = id, rewardStep = claimed, progressCount = count }];
        var window = Open<UIQuestWindow>(handler);
        window.tabGrid.Toggles[2].Submit();
        var row = Rows(window).Single(row => row.questId == id);
        Assert.Equal(progress, row.progressText.Text);
        // The name carries the number of the next step, but stays at 3 once all three are claimed.
        Assert.EndsWith($"({step})", row.nameText.Text);
        Assert.Equal((state == QuestState.Completed, state == QuestState.Completed), (row.rewardBtn.IsInteractable, Alarms(window)[2]));
        Assert.Equal(state == QuestState.Rewarded, Rows(window)[^1] == row);
    }

    [Fact]
    public void Quests_of_future_event_days_stay_locked_even_if_they_are_already_done()
    {
        // Quest 5011 belongs to day 1, 5021 to day 2 and 5041 to day 4. On the third day, 5041 is
        // far enough along to be claimed, but its tab is locked and must not show an alarm.
        Store.periodicQuests = [Quest(5011, 50), Quest(5021, 100, isRewarded: true), Quest(5041, 900)];
        var window = Open<UIPeriodicDailyQuestWindow>(handler, it => it.passedDay = 3);
        var tabs = window.tabGrid.Object.GetComponentsInChildren<UIQuestDayTab>();
        Assert.Equal([true, true, true, false, false, false, false], tabs.Select(tab => tab.toggle.IsInteractable));
        Assert.Equal("Resets in 26d", window.periodicText.Text);
        Assert.Equal([1], tabs.Where(tab => tab.alarmImage.Enabled).Select(tab => tab.day));
        tabs[1].toggle.Submit();
        Assert.Equal([5022, 5023, 5021], Rows(window).Select(row => row.questId));
        // The button covers the chosen day alone: the reward waiting on day 1 does not enable it
        // on day 2.
        Assert.False(window.receiveAllBtn.IsInteractable);
        Rows(window)[0].OnClick_Reward();
        Assert.Equal("OnClick_RewardPeriodicDailyQuest(5022, False, 2)", calls[^1]);

        Store.periodicQuests = [];
        // With no quests left, the event is over, and the refresh has to ask for the window to be
        // closed.
        window.Refresh();
        Assert.StartsWith("BackWindow", calls[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void A_short_event_has_tabs_only_for_the_days_with_quests()
    {
        var content = World.Service<ContentSystem>();
        // Reloads the tables and drops the rows for days 4 to 7 from the event quests, going by
        // their last column. The other tables pass through unchanged.
        ClientDataStore.Instance.Load(key => content.Load<TextAsset>(key) is not { Name: "PeriodicDailyQuest" } quests ? content.Load<TextAsset>(key)
            : new TextAsset(quests.Name, string.Join('\n', quests.Text.Split('\n').Where(static row => row.Split('|')[^1] is not ("4" or "5" or "6" or "7")))));
        Store.periodicQuests = [Quest(5011, 0)];
        var window = Open<UIPeriodicDailyQuestWindow>(handler);
        // Shown is needed because the window may keep tabs for the other days and merely hide
        // them.
        Assert.Equal([1, 2, 3], Shown(window.tabGrid.Object.GetComponentsInChildren<UIQuestDayTab>()).Select(static tab => tab.day));
    }

    /// <param name="hours">The time of the test, in hours after 21:00 on 5 January in server time.</param>
    [Theory]
    [InlineData(0, "2099-01-01 00:00:00", "Resets in 26d")]
    [InlineData(26 * 24 + 1.5, "2099-01-01 00:00:00", "Resets in 1h")]
    [InlineData(26 * 24 + 3, "2099-01-01 00:00:00", "Resets in 28d")]
    [InlineData(0, "2026-01-10 23:59:59", "2026/1/1 00:00:00 to 2026/1/10 23:59:59")]
    public void Permanent_events_show_the_time_until_their_next_reset(double hours, string end, string text)
    {
        // Moves the clock before the text is made. The reset comes at the start of a month: 26
        // days and 1.5 hours later it is 22:30 on 31 January, so 1 full hour is left. At 3 hours
        // it is midnight, and the 28 days of February begin. An event that ends in 2026 shows its
        // dates instead.
        World.Options.FixedStart += TimeSpan.FromHours(hours);
        Assert.Equal(text, UIHelper.GetPeriodText(new ClientEventData { StartDate = "2026-01-01 00:00:00", EndDate = end }));
    }

    private static ServerQuestData Quest(int id, int progress, bool isRewarded = false) =>
        new() { id = id, progressCount = progress, rewarded = isRewarded ? 1 : 0 };

    private static List<UIQuestSlot> Rows(UIWindowBase window) => window.Object.GetComponentsInChildren<UIQuestSlot>();

    /// <summary>
    /// Returns one value per tab, in the order of the tabs: the daily quests are at 0 and the
    /// achievements at 2.
    /// </summary>
    private static bool[] Alarms(UIQuestWindow window) =>
        [.. window.tabGrid.Object.GetComponentsInChildren<UIQuestWindowTab>().Select(tab => tab.alarmImage.Enabled)];
}
