/*
 * Tests how rewards for quests, the season pass, achievements and the festival are earned, claimed
 * and mailed. The tests play player 1 through the client: Get sends a request that must succeed,
 * and Refused expects a certain error code. Server.Change edits the player's state on the server
 * where earning it would take too long, and assigning Now moves the clock across days and seasons.
 * What the server did is then read from Store, from an answer, or from the mailbox through Mails.
 * The tests that edit the server's season data restore it in a finally block.
 */
namespace Karvex.LocalServer.Tests;

public sealed class TaskTests : RichPlayer
{
    [Fact]
    public void A_daily_quest_can_be_claimed_once_and_restarts_the_next_day()
    {
        // The level-ups finish at least one daily quest. Without one, the claim would have nothing
        // to reward and the search for a rewarded quest would find null.
        for (var i = 0; i < 20; i++) Get<LevelUpCharacterResponse>(it => it.LevelUpCharacter(1));
        Get<GetQuestResponse>(it => it.GetQuest());
        // Id 0 with true claims all finished quests at once, while an id with false claims just
        // that quest. Both forms must be refused afterwards.
        Get<RewardQuestResponse>(it => it.RewardQuest(0, true, QuestInitType.Daily));
        var claimed = Store.quests.Find(one => one.IsRewarded)!.id;
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardQuest(claimed, false, QuestInitType.Daily));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardQuest(0, true, QuestInitType.Daily));
        Now += TimeSpan.FromDays(1);
        // Store learns of the new day only from an answer, so the quests are fetched again before
        // the flag is read.
        Get<GetQuestResponse>(it => it.GetQuest());
        Assert.False(Store.quests.Find(one => one.id == claimed)!.IsRewarded);
    }

    /// <summary>The server's day ends in the middle of the afternoon in Europe, when many players haven't claimed their rewards yet.</summary>
    [Theory]
    [InlineData(1, false, "Gem 20")]
    [InlineData(7, false, "Gem 20, Item 10")]
    [InlineData(40, false, "Gem 20, Item 10")]
    [InlineData(7, true, "Item 10")]
    public void Unclaimed_rewards_of_finished_quests_are_mailed(int daysAway, bool isDayCollected, string expected)
    {
        // Read before the clock moves, so that the last assertion measures only the points gained
        // since.
        var points = PassPoints();
        // Completes a daily and a weekly quest.
        Get<DrawCharacterResponse>(it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count50, 0));
        // Must come before the clock moves, because this claim is what keeps the daily reward out
        // of the mail.
        if (isDayCollected) Get<RewardQuestResponse>(it => it.RewardQuest(0, true, QuestInitType.Daily));
        Now += TimeSpan.FromDays(daysAway);
        // After 1 day only the daily quest is over, which gives "Gem 20". After 7 days the week is
        // over too, which adds "Item 10". 40 days give the same as 7, so nothing is mailed twice.
        // If the daily reward was claimed, "Item 10" alone remains.
        Assert.Equal(expected, Mails("Mail_Quest"));
        Assert.Equal(points + 20, PassPoints()); // The points for signing in on the first day.

        int PassPoints() => Get<GetSeasonPassResponse>(it => it.GetSeasonPass()).rewards.Find(static one => one.SeasonPassType == SeasonPassType.Season)!.questPoint;
    }

    [Fact]
    public void Unclaimed_season_pass_rewards_are_mailed_after_the_season_ends()
    {
        var (rows, price) = (ClientDataStore.Instance.GetSeasonPassReward(), ClientDataStore.Instance.GetGameConfigValueInt("BuyGoldSeasonPassPointCost"));
        Server.Change(1, player =>
        {
            // The points reach the highest step and exceed it by the price of one purchase of
            // gold. The free rewards count as claimed up to step 2.
            var pass = player.Tasks.passRewards.Find(static one => one.SeasonPassType == SeasonPassType.Season)!;
            (pass.isBuyPremium, pass.normalStep, pass.questPoint) = (1, 2, rows.Max(static row => row.NeedPoint) + price);
            // Quests marked as rewarded can't add points to the total set above.
            player.Tasks.passQuests.ForEach(static quest => quest.rewarded = 1);
        });
        Now = rows[0].EndDateTime.AddDays(1);
        // Still due are all premium rows and the free rows above step 2. Rows with the same type
        // and id are added up, so 100 and 50 of one item are expected as a single mail of 150. The
        // groups keep the order of their first rows, and the mails must arrive in that order.
        var left = rows.Where(static row => row.IsPremium == 1 || row.Step > 2).GroupBy(static row => (row.ERewardType, row.RewardId))
            .Select(static same => $"{same.Key.ERewardType} {same.Sum(static row => row.RewardCount)}");
        // The surplus pays for exactly one portion of gold, which is expected as the last mail.
        Assert.Equal(string.Join(", ", left.Append($"Gold {SeasonPassSteps.GoldForSurplus}")), Mails("Mail_SeasonPass"));
    }

    [Fact]
    public void The_season_pass_is_sold_only_during_a_season_even_if_seasons_change_in_the_middle_of_a_day()
    {
        var season = Server.Realm.Data.GetSeasonPassReward();
        var pass = ClientDataStore.Instance.GetSeasonPassProduct(season[0].Id);
        try
        {
            // The end date is text in the server's local time, hence the offset. It lies one hour
            // ahead, so the season ends while the player is signed in.
            season.ForEach(row => row.EndDate = $"{Now.AddHours(1) + CodeHelper.ServerTimeOffset:yyyy-MM-dd HH:mm:ss}");
            Client.SignIn("rich");
            Now += TimeSpan.FromHours(1);
            // The clock has now reached the end date, which was written in whole seconds. The end
            // itself no longer belongs to the season.
            Refused(ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME, it => it.BuyShopProduct(pass, 1));
            Client.SignIn("rich");
            // The season is extended after the sign-in, and the purchase must succeed without
            // another one.
            season.ForEach(static row => row.EndDate = "2099-01-01 00:00:00");
            Get<BuyShopProductResponse>(it => it.BuyShopProduct(pass, 1));
        }
        finally
        {
            season.ForEach(static row => row.EndDate = "2099-01-01 00:00:00");
        }
    }

    [Fact]
    public void A_season_pass_reward_of_an_unknown_type_cannot_be_claimed_but_is_not_lost()
    {
        var row = Server.Realm.Data.GetSeasonPassReward().Find(static one => one is { Step: 1, IsPremium: 0 })!;
        var before = row.ERewardType;
        // C# doesn't check such a cast, so the row now has a type that the server can't hand out.
        row.ERewardType = (RewardType)99;
        try
        {
            // Provides enough points for step 1, so that the refusal is due to the type alone. The
            // same claim succeeds below without further points.
            Server.Change(1, static player => player.Tasks.passRewards.ForEach(static one => one.questPoint += 100));
            Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardSeasonPassStep(SeasonPassType.Season, 1, false, false));
        }
        finally
        {
            row.ERewardType = before;
        }

        // Succeeds only if the refused request hasn't marked the step as claimed.
        Get<RewardSeasonPassStepResponse>(it => it.RewardSeasonPassStep(SeasonPassType.Season, 1, false, false));
    }

    [Fact]
    public void Premium_rewards_of_the_season_pass_can_be_claimed_only_after_buying_the_pass()
    {
        for (var i = 0; i < 20; i++) Get<LevelUpCharacterResponse>(it => it.LevelUpCharacter(1));
        Get<RewardSeasonPassQuestResponse>(it => it.RewardSeasonPassQuest(SeasonPassType.Season, 0, true));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardSeasonPassQuest(SeasonPassType.Season, 0, true));
        // Enough points for several steps, with a surplus that is exchanged for gold at the end.
        Server.Change(1, player => player.Tasks.passRewards.ForEach(one => one.questPoint += 100_000));

        // Buying another product doesn't unlock the premium rewards, not even on the next day, when the server checks the purchases.
        const int OtherProduct = 304;
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(OtherProduct, 1));
        Now += TimeSpan.FromDays(1);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardSeasonPassStep(SeasonPassType.Season, 1, true, false));
        // Step 0 with true claims all steps that can be claimed. Without the pass, only the free
        // side advances and premiumStep stays 0.
        var free = Get<RewardSeasonPassStepResponse>(it => it.RewardSeasonPassStep(SeasonPassType.Season, 0, false, true));
        Assert.True(free.normalStep > 1 && free.premiumStep == 0);
        var pass = ClientDataStore.Instance.GetShopData().Find(row => row.ERewardType == RewardType.SeasonPassPremium)!;
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(pass.Id, 1));
        // Once the pass is bought, a single claim brings the premium side up to the step that the
        // free side has reached.
        Assert.Equal(free.normalStep,
            Get<RewardSeasonPassStepResponse>(it => it.RewardSeasonPassStep(SeasonPassType.Season, 0, false, true)).premiumStep);

        var gold = Store.account.gold;
        Get<RewardSeasonPassGoldResponse>(it => it.RewardSeasonPassGold(SeasonPassType.Season));
        Assert.True(Store.account.gold > gold);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardSeasonPassGold(SeasonPassType.Season)); // The first request has used all points.
    }

    /// <summary>
    /// The window reads the progress from the quest records. Quests that depend on a state, such as the number of heroes, must be up to date there,
    /// too.
    /// </summary>
    [Fact]
    public void The_displayed_progress_of_season_quests_matches_the_progress_that_the_server_rewards()
    {
        Assert.True(Waits());
        // Without experience the account is at level 1, which is the progress expected below.
        Server.Change(1, player => player.Account.exp = 0);
        var quests = Get<GetSeasonPassResponse>(it => it.GetSeasonPass()).quests;
        var rows = ClientDataStore.Instance.GetSeasonPassQuest(SeasonPassType.Season);
        Assert.Equal((Store.characters.Count, 1), (Progress(QuestEventType.CollectCharacter), Progress(QuestEventType.ReachAccountLevel)));
        Get<RewardSeasonPassQuestResponse>(it => it.RewardSeasonPassQuest(SeasonPassType.Season, 0, true));
        // The alarm goes out only if the claim has covered all quests that the server considers
        // finished.
        Assert.False(Waits());

        // The records contain only ids, so the quest is first looked up by its event type in the
        // client's table. The first row of that type is used.
        int Progress(QuestEventType type) => quests.Find(one => one.id == rows.Find(row => row.EEventType == type)!.Id)!.progressCount;
        bool Waits() => Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isSeasonPassQuestAlarm;
    }

    [Fact]
    public void Finished_achievements_can_be_claimed_once_and_their_notification_dot_disappears()
    {
        // Heroes 1 and 3 take turns and gain 15 levels each.
        for (var i = 0; i < 30; i++) Get<LevelUpCharacterResponse>(it => it.LevelUpCharacter(i % 2 == 0 ? 1 : 3));
        var waiting = Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isAchievementAlarm;
        Assert.True(waiting);
        Get<RewardAllAchievementsResponse>(it => it.RewardAllAchievements());
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardAllAchievements());
        Assert.False(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isAchievementAlarm);
    }

    [Fact]
    public void Actions_taken_before_the_festival_is_first_opened_count_towards_its_quests()
    {
        // The festival's quests haven't been requested yet, so the server has to count these two
        // rolls on its own.
        for (var i = 0; i < 2; i++) Get<DiceCharacterStatusResponse>(it => it.DiceCharacterStatus(1));
        var quest = ClientDataStore.Instance.GetPeriodicDailyQuest().Find(row => row.EEventType == QuestEventType.DiceCharacterStatus)!.Id;
        Assert.Equal(2, Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest()).quests.Find(one => one.id == quest)!.progressCount);
    }

    [Fact]
    public void A_festival_that_starts_during_the_day_has_quests_immediately()
    {
        // Puts the player in the state of someone whose day began before the festival. The next
        // request has to create the quests.
        Server.Change(1, player => player.Tasks.periodicQuests.Clear());
        Assert.NotEmpty(Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest()).quests);
    }

    [Fact]
    public void The_days_of_the_festival_unlock_one_after_another()
    {
        // Days are counted from 1, so the first day is 1 and not 0.
        Assert.Equal(1, Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest()).passedDay);
        for (var i = 0; i < 3; i++) Get<DiceCharacterStatusResponse>(it => it.DiceCharacterStatus(1));
        Now += TimeSpan.FromDays(1);
        Assert.Equal(2, Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest()).passedDay);
        // The quests of day 1 can still be claimed on day 2, but only once.
        Get<RewardPeriodicDailyQuestResponse>(it => it.RewardPeriodicDailyQuest(0, true, 1));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardPeriodicDailyQuest(0, true, 1));
    }

    /// <summary>
    /// Lists the mails with this title in the order of the mailbox, such as "Gem 20, Item 10". The
    /// result is empty if there are none. Reading them takes a request, which also gives the server
    /// the occasion to mail what is due.
    /// </summary>
    private string Mails(string title) => string.Join(", ", Get<GetMailResponse>(it => it.GetMail()).mails.Where(mail => mail.titleNameKeys == title)
        .Select(static mail => $"{(RewardType)mail.rewardType} {mail.rewardCount}"));
}
