/*
 * Checks how event dungeons, the festival and the event shop behave when the server's month
 * changes or another festival takes over. Each test sets Now, sends requests through the helpers
 * at the end, and compares the answers with the table rows or with the client's item counts. The
 * festival tests depend on visits: a call to Festival() lets the player see the quests of that
 * day, and only days seen before the change are expected in the mails.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Events without an end date restart with each month of the server.</summary>
public sealed class MonthlyEventTests : RichPlayer
{
    private const int Dungeon = 1, Lantern = (int)ItemType.EventItem, Voucher = 2004;
    private const GameEventType Type = GameEventType.BossDungeon;

    /// <summary>Midnight on the server, in UTC.</summary>
    private static readonly DateTime monthEnd = new(2026, 3, 31, 15, 0, 0);

    protected override DateTime Now { get; set; } = monthEnd.AddMinutes(-5);

    private int Lanterns => Store.GetItemStackCount(Lantern);

    [Fact]
    public void Event_dungeons_restart_every_month_and_players_keep_their_rewards()
    {
        Win(Start(1), 1);
        var lanterns = Lanterns;
        Assert.Equal(1, Cleared());
        Now = monthEnd;
        // The clears are asked for first, so that the lanterns are counted after the server has
        // handled a request in the new month.
        Assert.Equal((0, lanterns), (Cleared(), Lanterns));
        Win(Start(1), 1);
        Assert.True(Lanterns > lanterns);
        Now = monthEnd.AddDays(5);
        Assert.Equal(1, Cleared());
    }

    /// <summary>The battle ends after the month has changed, or was interrupted and is continued then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_event_battle_started_last_month_is_rewarded_but_does_not_count_in_the_new_month(bool isInterrupted)
    {
        Win(Start(1), 1);
        var battle = Start(2);
        var lanterns = Lanterns;
        Now = monthEnd;
        // Continuing must work although step 1 isn't cleared in the new month, because the battle
        // was opened in the old one.
        if (isInterrupted) battle = Start(2);
        // Step 3 would need a clear of step 2, and the open battle must not stand in for it.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartEventBossDungeon(3, Type, Dungeon));
        Win(battle, 2);
        Assert.True(Lanterns > lanterns);
        Assert.Equal(0, Cleared());
        // The same request that could continue the open battle is refused now, since that battle
        // is over and the new month still has no clear.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartEventBossDungeon(2, Type, Dungeon));
    }

    [Fact]
    public void The_monthly_festival_restarts_on_day_one_and_unclaimed_rewards_are_mailed()
    {
        // In server time this is 01:00 on 29 March, so the month has room for days 1, 2 and 3 of
        // the festival.
        Now = monthEnd.AddDays(-3).AddHours(1);
        // Start and quests are emptied together, so that the next request begins the festival on
        // day 1 at the time set above.
        Server.Change(1, player => (player.Tasks.periodicStart, player.Tasks.periodicQuests) = (0, []));
        Assert.Equal(1, Festival().passedDay);
        var rows = ClientDataStore.Instance.GetPeriodicDailyQuest();
        Server.Change(1, player => player.Tasks.periodicQuests.ForEach(static quest => quest.progressCount = 1000));
        Get<RewardPeriodicDailyQuestResponse>(it => it.RewardPeriodicDailyQuest(rows[0].Id, false, 1));

        Now += TimeSpan.FromDays(1);
        Assert.Equal(2, Festival().passedDay);

        // The player doesn't come on the third day, which is the last one of the month, and therefore never sees its quests.
        Now = monthEnd.AddDays(3);
        // Day 3 is left out because it was never seen, and the first row because it was claimed.
        // Everything else from days 1 and 2 must arrive by mail.
        var owed = rows.FindAll(static row => row.Day <= 2)[1..];
        var mails = Get<GetMailResponse>(it => it.GetMail()).mails.FindAll(static mail => mail.titleNameKeys == "Mail_Festival");
        // Rows with the same reward type are merged: two rows of 10 and 20 are expected as one
        // mail of 30. A second mail of the same type would make ToDictionary throw.
        Assert.Equal(owed.GroupBy(static row => (int)row.ERewardType).ToDictionary(static kind => kind.Key, static kind => kind.Sum(row => row.RewardCount)),
            mails.ToDictionary(static mail => mail.rewardType, static mail => mail.rewardCount));
        var festival = Festival();
        Assert.Equal(1, festival.passedDay);
        Assert.All(festival.quests, static quest => Assert.Equal((0, false), (quest.progressCount, quest.IsRewarded)));
    }

    [Fact]
    public void Unclaimed_rewards_of_a_festival_are_mailed_when_another_festival_replaces_it()
    {
        // This is 22 March in server time. The six days added below lead to 28 March, so the month
        // doesn't change and only the new id can cause the mails.
        Now = monthEnd.AddDays(-10);
        Server.Change(1, player => (player.Tasks.periodicStart, player.Tasks.periodicQuests) = (0, []));
        Festival();
        Now += TimeSpan.FromDays(1);
        Festival();
        Server.Change(1, player => player.Tasks.periodicQuests.ForEach(static quest => quest.progressCount = 1000));
        var festival = Server.Realm.Data.GetEventData().Find(static row => row.EGameEventType == GameEventType.PeriodicDailyQuest)!;
        var id = festival.Id;
        try
        {
            festival.Id = 99; // The old quests now belong to no festival, as if a new one had begun.
            Now += TimeSpan.FromDays(5); // The player has seen only the first two days.
            Festival();
        }
        finally
        {
            // The row belongs to the server's own data, so the id is put back even if a request
            // fails.
            festival.Id = id;
        }

        // Nothing was claimed in this test, so all lantern rows of the two seen days are owed.
        // They must come in a single mail, because only the first match is compared, and a missing
        // mail gives null and fails.
        var owed = ClientDataStore.Instance.GetPeriodicDailyQuest().FindAll(static row => row.Day <= 2 && row.RewardId == Lantern);
        var mails = Get<GetMailResponse>(it => it.GetMail()).mails.FindAll(static mail => mail.titleNameKeys == "Mail_Festival");
        Assert.Equal(owed.Sum(static row => row.RewardCount), mails.Find(static mail => mail.rewardId == Lantern)?.rewardCount);
    }

    [Fact]
    public void Monthly_purchase_limits_of_the_event_shop_reset_at_the_start_of_each_month()
    {
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(Voucher, 1));
        Refused(ServerErrorCode.EXCEED_SHOP_BUY_COUNT, it => it.BuyShopProduct(Voucher, 1));
        // Five minutes pass at most, so the limit is tied to the calendar month and not to the
        // time since the purchase.
        Now = monthEnd;
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(Voucher, 1));
    }

    private GetPeriodicDailyQuestResponse Festival() => Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest());

    private int Cleared() =>
        Get<GetEventBossDungeonResponse>(it => it.GetEventBossDungeon(Type, Dungeon)).eventBossDungeon!.clearDifficulty;

    private ServerStageBattle Start(int step) =>
        Get<StartEventBossDungeonResponse>(it => it.StartEventBossDungeon(step, Type, Dungeon)).stageBattle!;

    private void Win(ServerStageBattle battle, int step) =>
        Get<FinishEventBossDungeonResponse>(it => it.FinishEventBossDungeon(battle, step, Type, Dungeon));
}
