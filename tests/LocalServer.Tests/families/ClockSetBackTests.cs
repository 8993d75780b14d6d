/*
 * Moves the test clock away from the correct time, lets the player act or sign in there, and moves
 * it back to check that nothing is blocked, lost or given twice. The clock is the inherited Now,
 * which a test changes between requests, so the order of assignments and requests is the actual
 * scenario. Visit plays a list of wrong dates and ends at the time it was called with. State that
 * would take long to earn is written straight into the player with Server.Change, and results are
 * read from responses or from the server's own player data.
 */
using System.Globalization;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks what happens after the machine's clock was wrong for a while and is correct again.</summary>
public sealed class ClockSetBackTests : RichPlayer
{
    /// <summary>
    /// Id of a shop package that has a part with ReceiveDaily set. The mails with its parcels carry
    /// this id in their title key, which is how GetThirtyParcels finds them.
    /// </summary>
    private const int GemPot = 1401;

    [Fact]
    public void Daily_actions_and_refills_work_again_as_soon_as_a_wrong_clock_is_corrected()
    {
        var friend = new Peer(Server.Address, "Marion");
        // The friend is written into the player's contacts directly, so no friend request has to
        // be sent and accepted first.
        Server.Change(1, player => player.Contacts.friends = [new() { id = (ulong)friend.Id }]);
        var right = Now;
        Now += TimeSpan.FromDays(400);
        Client.SignIn("rich");
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        // The player has no entrance points left and a charge time 400 days ahead. If the server
        // kept waiting for that time after the correction, no point would come back for more than
        // a year.
        Server.Change(1, player => (player.Account.entrancePoint, player.Account.entrancePointChargeTime) = (0, ServerCalendar.Stamp(Now)));

        Now = right;
        Client.SignIn("rich");
        // The same friend already got a point on the wrong date. That later date must not count as
        // today's gift.
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));
        Now += TimeSpan.FromDays(1);
        Client.SignIn("rich");
        Assert.True(Store.account.entrancePoint > 0);
        // Offline mode was started 400 days ahead. The expected start is the moment of the first
        // sign-in after the correction, not the sign-in one day later, so the time in between
        // still counts.
        Assert.Equal(ServerCalendar.Stamp(right), Store.account.offlineModeStartTime);
    }

    [Fact]
    public void Offline_rewards_and_dispatches_work_again_as_soon_as_a_wrong_clock_is_corrected()
    {
        var right = Now;
        Now += TimeSpan.FromHours(1);
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        // The start of offline mode and the dispatch reward now both carry times that are one hour
        // ahead of the correct clock.
        Get<RewardDispatchResponse>(it => it.RewardDispatch());

        Now = right;
        Get<GetDispatchResponse>(it => it.GetDispatch());
        // Two hours pass on the correct clock. Measured from the times that were saved an hour
        // ahead, it would be only one.
        Now += TimeSpan.FromHours(2);
        Get<RewardOfflineModeResponse>(it => it.RewardOfflineMode());
        Get<RewardDispatchResponse>(it => it.RewardDispatch());
    }

    [Fact]
    public void Summon_progress_and_mail_are_not_lost_if_the_clock_is_temporarily_20_days_ahead()
    {
        var pickups = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation;
        var (featured, custom) = (pickups.Find(one => !one.isCustom)!, pickups.Find(one => one.isCustom)!);
        Server.Change(1, player =>
        {
            // Of these 190 summons, 90 must be left at the end. The other 100 are paid out as the
            // one mail that is looked up below.
            player.Trade.summonCounts = [new() { pickupId = featured.id, summonCount = 190 }];
            player.Trade.customSummons = [new() { drawType = custom.drawType, pickupId = custom.id, characterId = 3 }];
            // This mail expires after 7 days, so it is already out of date when the clock is 20
            // days ahead, and valid again after the correction.
            player.Trade.mails = [new() { id = 1, expireTime = ServerCalendar.Stamp(Now.AddDays(7)) }];
        });
        var right = Now;
        Now += TimeSpan.FromDays(20);
        Client.SignIn("rich");
        // The mail is fetched while the clock is still ahead, because the payout happens there.
        // Its card count is compared at the end of the test.
        var mail = Assert.Single(Get<GetMailResponse>(it => it.GetMail()).mails, one => one.rewardId == featured.did);

        Now = right;
        Client.SignIn("rich");
        var draws = Get<GetDrawInfoResponse>(it => it.GetDrawInfo());
        Assert.Equal(90, draws.summonCounts.Find(one => one.pickupId == featured.id)!.summonCount);
        Assert.Equal(3, Assert.Single(draws.customSummons).characterId);
        Assert.Contains(Get<GetMailResponse>(it => it.GetMail()).mails, one => one.id == 1);
        Assert.Equal(ClientDataStore.Instance.GetGameConfigValueInt("CharacterDrawCeilingCardCount"), mail.rewardCount);
    }

    /// <summary>Many machines start with a default date of their maker when their battery is empty.</summary>
    [Theory]
    [InlineData("1970-01-01")]
    [InlineData("1999-12-31", "1970-01-20")]
    [InlineData("2038-01-19", "2086-03-04")]
    [InlineData("2106-02-07")]
    [InlineData("2106-02-07", "1970-01-01", "2106-02-08")]
    public void Summon_progress_and_mail_do_not_expire_if_the_clock_temporarily_shows_a_wrong_year(params string[] visits)
    {
        var pickups = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation;
        var (featured, custom) = (pickups.Find(one => !one.isCustom)!, pickups.Find(one => one.isCustom)!);
        Server.Change(1, player =>
        {
            // All 89 summons must survive, unlike in the test with 190, where a part is paid out.
            player.Trade.summonCounts = [new() { pickupId = featured.id, summonCount = 89 }];
            player.Trade.customSummons = [new() { drawType = custom.drawType, pickupId = custom.id, characterId = 3 }];
            player.Trade.mails = [new() { id = 1, expireTime = ServerCalendar.Stamp(Now.AddDays(7)) }];
        });
        Visit(visits);
        var mails = Get<GetMailResponse>(it => it.GetMail()).mails;
        Assert.Contains(mails, static one => one.id == 1);
        // The visit on the first wrong date has mailed what was left unclaimed on the last correct day.
        Assert.Contains(mails, one => one.sendTime == ServerCalendar.Stamp(DateTime.Parse(visits[0], CultureInfo.InvariantCulture)));
        var draws = Get<GetDrawInfoResponse>(it => it.GetDrawInfo());
        // Single also checks that the wrong dates have left no second entry for another pickup or
        // custom summon.
        Assert.Equal((89, 3), (Assert.Single(draws.summonCounts).summonCount, Assert.Single(draws.customSummons).characterId));
    }

    /// <summary>All summon turns from the time with the wrong clock are later than the current one.</summary>
    [Fact]
    public void Summon_counts_are_kept_after_a_clock_that_was_years_ahead_is_corrected()
    {
        // The ids run from present to present + 590 in steps of 10. The current pickup has the
        // lowest one, so tidying up that keeps only the highest ids would delete the count that is
        // still needed.
        var present = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(static one => !one.isCustom)!.id;
        Server.Change(1, player => player.Trade.summonCounts =
            [.. Enumerable.Range(0, 60).Select(turn => new ServerSummonCount { pickupId = present + (10 * turn), summonCount = 89 })]);
        Now += TimeSpan.FromDays(1);
        Assert.Contains(Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).summonCounts, one => one.pickupId == present && one.summonCount == 89);
    }

    [Theory]
    [InlineData("1970-01-01")]
    [InlineData("1999-12-31", "2038-01-19", "1970-01-20")]
    public void A_purchased_season_pass_is_not_lost_if_the_clock_temporarily_shows_a_wrong_year(params string[] visits)
    {
        // The pass is bought, two steps are claimed, and all quests are marked as rewarded. Each
        // of these would be reset if a wrong date started a new season.
        Server.Change(1, static player =>
        {
            (Pass(player).isBuyPremium, Pass(player).normalStep, Pass(player).questPoint) = (1, 2, 1500);
            player.Tasks.passQuests.ForEach(static quest => quest.rewarded = 1);
        });
        Visit(visits);
        var player = Server.Realm.Players.Find(1)!;
        Assert.Equal((1, true, 2), (Pass(player).seasonId, Pass(player).IsBuyPremium, Pass(player).normalStep));
        // The points may grow during the visits, but they must not fall below 1500.
        Assert.InRange(Pass(player).questPoint, 1500, int.MaxValue);
        // A mail with this title would mean that the server had treated the season as over.
        Assert.DoesNotContain(player.Trade.mails, static mail => mail.titleNameKeys == "Mail_SeasonPass");
        // Only quests that last the whole season are checked here. A missing quest fails the test
        // as well, because the result of Find is used without a null check.
        Assert.All(Server.Realm.Data.GetSeasonPassQuest(SeasonPassType.Season).Where(static row => row.EQuestType == QuestType.Season),
            row => Assert.True(player.Tasks.passQuests.Find(one => one.id == row.Id)!.IsRewarded));

        static ServerSeasonPassReward Pass(Players.Player player) =>
            player.Tasks.passRewards.Find(static one => one.SeasonPassType == SeasonPassType.Season)!;
    }

    [Theory]
    [InlineData(RewardType.SeasonPassPremium)]
    [InlineData(RewardType.SeasonPassPoint)]
    public void The_season_pass_and_its_points_are_sold_only_during_a_season(RewardType type)
    {
        var product = ClientDataStore.Instance.GetShopData().Find(row => row.ERewardType == type)!;
        var right = Now;
        // No season is running on this date, so the purchase must be refused. The same request has
        // to succeed after the clock is set back, which shows that the date was the only obstacle.
        Now = new DateTime(2106, 2, 7);
        Refused(ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME, it => it.BuyShopProduct(product.Id, 1));
        Now = right;
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(product.Id, 1));
    }

    [Fact]
    public void A_purchased_season_pass_is_kept_after_a_wrong_clock_is_corrected()
    {
        var premium = ClientDataStore.Instance.GetShopData().Find(static row => row.ERewardType == RewardType.SeasonPassPremium)!;
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(premium.Id, 1));
        Visit("2106-02-07");
        Assert.True(Server.Realm.Players.Find(1)!.Tasks.passRewards.Find(static one => one.SeasonPassType == SeasonPassType.Season)!.IsBuyPremium);
    }

    /// <summary>The package is bought on the first date. After the last date, the clock is correct again.</summary>
    [Theory]
    [InlineData("2026-03-04")]
    [InlineData("2026-03-04", "1970-01-01")]
    [InlineData("2026-03-04", "2026-03-14", "2086-03-04")]
    [InlineData("2038-01-19")]
    [InlineData("1970-01-01")]
    [InlineData("1999-12-31", "2038-01-19", "1970-01-01")]
    public void A_30_day_package_gives_exactly_30_daily_rewards_even_if_the_clock_was_temporarily_wrong(string bought, params string[] visits)
    {
        var right = Now;
        Now = DateTime.Parse(bought, CultureInfo.InvariantCulture);
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(GemPot, 1));
        // A second package can't be bought while the first one is still delivering.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.BuyShopProduct(GemPot, 1));
        // This must come before Visit, which takes the current value of Now as the correct time to
        // return to. Without further dates, Visit signs in only at that time.
        Now = right;
        Visit(visits);
        GetThirtyParcels();
    }

    [Fact]
    public void A_30_day_package_gives_only_30_daily_rewards_even_if_its_expiry_date_is_decades_ahead()
    {
        // The package is written into the player's data without a purchase. The expiry date alone
        // would allow deliveries for 40 years, so the limit must come from the number of parcels.
        Server.Change(1, player => player.Trade.dailyProducts = [new() { productId = GemPot, expireTime = ServerCalendar.Stamp(Now.AddYears(40)) }]);
        GetThirtyParcels();
    }

    /// <summary>
    /// Signs in on 31 days in a row, one more than there are parcels, so that a surplus parcel
    /// would show up in the sum.
    /// </summary>
    private void GetThirtyParcels()
    {
        for (var day = 0; day < 31; day++)
        {
            Now += TimeSpan.FromDays(1);
            Client.SignIn("rich");
        }

        var daily = ClientDataStore.Instance.GetShopPackageProducts(GemPot).Find(static part => part.ReceiveDaily == 1)!;
        // Reward counts are added up instead of counting mails, because one mail can contain the
        // parcels of several days.
        var sent = Server.Realm.Players.Find(1)!.Trade.mails.Where(static mail => mail.titleNameKeys == $"Shop_{GemPot}_Name")
            .Sum(static mail => mail.rewardCount);
        Assert.Equal(ShopOffers.DaysOfDelivery * daily.RewardCount, sent);
        // The purchase works again only if the server regards the old package as used up.
        Get<BuyShopProductResponse>(it => it.BuyShopProduct(GemPot, 1));
    }

    [Fact]
    public void Guild_raids_can_be_started_again_as_soon_as_a_wrong_clock_is_corrected()
    {
        var marion = new Peer(Server.Address, "Marion");
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "", (int)GuildJoinType.GuildJoin_Immediately, "1@1"));
        marion.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = Store.account.guildId });
        // The correct time is one day after the guild was founded, while the raid below starts
        // 4000 days after it.
        var right = Now + TimeSpan.FromDays(1);
        Now += TimeSpan.FromDays(4000);
        // Another member starts the raid, so the future date reaches the player only through the
        // guild they share.
        marion.Ask<StartGuildRaidResponse>("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = 1 });
        Now = right;
        Get<StartGuildRaidResponse>(it => it.StartGuildRaid(1));
    }

    /// <summary>Opens the lobby at each of the given times, and finally at the correct time.</summary>
    private void Visit(params string[] times)
    {
        // Saved before the loop changes Now. As this time is visited last, Now has its old value
        // again when the method returns.
        var right = Now;
        foreach (var time in times.Select(static text => DateTime.Parse(text, CultureInfo.InvariantCulture)).Append(right))
        {
            Now = time;
            Client.SignIn("rich");
            Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm());
            Get<GetMailResponse>(it => it.GetMail());
        }
    }
}
