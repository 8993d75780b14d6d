/*
 * Simulates content updates by running several servers one after another on the same saved
 * accounts, each with one CSV table altered by a regular expression. Start writes the altered
 * table and opens the server, and leaving the using block closes it before the next one opens the
 * same data. A test usually creates the account guest-1 with Begin on the first server. On later
 * servers it signs in with a new TestClient and checks what the update did to progress, purchases
 * or dates. The servers read their clock from a field of the class, so a test can let time pass
 * while a server is running or between two of them.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Karvex.LocalServer.Tests;

/// <summary>Each server has its own version of a table. All servers use the same accounts.</summary>
public sealed class ContentUpdateTests : DataFolderTests
{
    /// <summary>
    /// The servers read this field through a lambda, so a new value takes effect at once, even in a
    /// running server. The test framework creates a new instance for each test case, which resets
    /// it.
    /// </summary>
    private DateTime now = new(2026, 3, 4, 5, 0, 0);

    /// <summary>Summons that count towards one hero must not count towards another one after an update has added a hero.</summary>
    [Fact]
    public void A_featured_summon_that_the_player_has_used_keeps_its_featured_hero_after_an_update()
    {
        // The pattern below changes the twelfth column of the row with id 24 from 1 to 0, which
        // takes that hero out of the rotation. The braces in ${1} are needed because $10 would
        // mean group 10.
        ClientPickupRotation drawnOn;
        // The earlier version had one hero fewer.
        using (var server = Start("Character", @"(?m)^(24(\|[^|]*){10}\|)1\|", "${1}0|"))
        {
            var client = Begin(server);
            drawnOn = FeaturedHero(client);
            client.Get<DrawCharacterResponse>(it => it.DrawCharacter(CommonDrawType.Character, DrawCountType.Count10, drawnOn.id));
        }

        using (var server = Start("Character"))
        {
            var client = new TestClient(server);
            client.SignIn("guest-1");
            // The account that has drawn on the pickup keeps both its id and its hero.
            Assert.Equal((drawnOn.id, drawnOn.did), (FeaturedHero(client).id, FeaturedHero(client).did));
            client = new TestClient(server);
            client.Begin("guest-2", "Marion");
            // A new account sees a different hero under the new table. Without this check, the
            // test would also pass if the update had no effect on the rotation.
            Assert.NotEqual(drawnOn.did, FeaturedHero(client).did);
        }
    }

    /// <param name="isOld">Whether the player completed the event in an earlier version, which didn't save the event's dates.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_attendance_event_that_returns_with_new_dates_starts_again_on_day_one(bool isOld)
    {
        using (var server = Start("Attendance"))
        {
            var client = Begin(server);
            client.Get<SetTutorialProgressResponse>(static it => it.SetTutorialProgress(1, 1, false));
            Assert.Equal([1, 2, 3, 4, 5, 6], Attend(client, days: 6));
            // Fifty years back, there is no reward. Two years ahead, the player gets day 7, which
            // completes the event. Attend moves the clock on by one day each time, so after both
            // rounds it is 12 March 2026.
            foreach (var (wrongYears, day) in new[] { (-50, 0), (2, 7) })
            {
                now = now.AddYears(wrongYears);
                Assert.Equal([day], Attend(client, days: 1));
                now = now.AddYears(-wrongYears);
            }

            if (isOld) server.Change(1, static player => player.Tasks.eventStarts.Clear());
            // All seven days are used up, so the same event gives nothing more, with or without
            // its saved start.
            Assert.Equal([0], Attend(client, days: 1));
            // It is now 13 March 2027, but this server still has the old dates.
            now = now.AddYears(1);
            Assert.Equal([0], Attend(client, days: 1)); // The event returns later on this day.
        }

        using (var server = StartOn("2027-03-13"))
        {
            var client = new TestClient(server);
            client.SignIn("guest-1");
            // The clock is on 14 March, one day after the new start. Counting still begins at 1,
            // because it follows the player's visits and not the calendar.
            Assert.Equal([1, 2], Attend(client, days: 2));
        }

        // The doubled braces produce ${1} in the replacement. A plain $1 followed by the year
        // would be read as a group with a much longer number.
        GameServer StartOn(string day) => Start("Attendance", @"(?m)^(OpenEvent.*)2000-01-01", $"${{1}}{day}");
    }

    /// <summary>Returns the day of the attendance event on each of the next days, or 0 if the player gets no reward.</summary>
    private List<int> Attend(TestClient client, int days)
    {
        // The clock moves on after each request, so on return it shows the day after the last
        // attendance.
        List<int> attended = [];
        for (var i = 0; i < days; i++, now += TimeSpan.FromDays(1))
        {
            var rewards = client.Get<GetContentsAlarmResponse>(static it => it.GetContentsAlarm()).attendanceRewards;
            attended.Add(rewards.Find(static one => one.attendanceType == AttendanceType.OpenEvent)?.rewardDay ?? 0);
        }

        return attended;
    }

    /// <summary>The event starts at 10:00 in server time. The player signs in half an hour earlier.</summary>
    [Fact]
    public void An_event_dungeon_that_returns_with_new_dates_can_be_cleared_again_but_only_once()
    {
        const GameEventType Type = GameEventType.BossDungeon;
        foreach (var year in new[] { 2026, 2027 })
        {
            // Half past midnight on this clock is 09:30 in server time, which is nine hours ahead.
            now = new(year, 3, 4, 0, 30, 0);
            using var server = Start("EventData", @"(?m)^(3\|.*)2000-01-01 00(.*)2099-01-01", $"${{1}}{year}-03-04 10${{2}}{year}-04-01");
            // The account is created in the first year and reused in the second, where its old
            // clear must no longer count.
            var client = year == 2026 ? Begin(server) : new TestClient(server);
            client.SignIn("guest-1");
            Assert.Equal(ServerErrorCode.EVENT_PERIOD_ENDED, client.Ask(static it => it.StartEventBossDungeon(1, Type, 1)));
            now += TimeSpan.FromHours(1);
            var battle = client.Get<StartEventBossDungeonResponse>(static it => it.StartEventBossDungeon(1, Type, 1)).stageBattle!;
            client.Get<FinishEventBossDungeonResponse>(it => it.FinishEventBossDungeon(battle, 1, Type, 1));
            now += TimeSpan.FromDays(1);
            // A day later the event is still running, so this refusal shows that the clear counts
            // for the whole event and not for one day.
            Assert.Equal(ServerErrorCode.INVALID_REQUEST, client.Ask(static it => it.StartEventBossDungeon(1, Type, 1)));
        }
    }

    /// <summary>The festival lasts from March to April. The player plays only on its first day, and claims no rewards.</summary>
    [Fact]
    public void A_festival_that_returns_with_new_dates_starts_again_after_mailing_the_rewards_of_the_previous_one()
    {
        foreach (var year in new[] { 2026, 2027 })
        {
            now = new(year, 3, 30, 5, 0, 0);
            using var server = Start("EventData", "(?m)^(2.*)2000-01-01(.*)2099-01-01", $"${{1}}{year}-03-30${{2}}{year}-04-30");
            var client = year == 2026 ? Begin(server) : new TestClient(server);
            client.SignIn("guest-1");
            // Day 1 is expected in both years. In the second year, this shows that the days aren't
            // counted from the first festival.
            Assert.Equal(1, client.Get<GetPeriodicDailyQuestResponse>(static it => it.GetPeriodicDailyQuest()).passedDay);
            // The quests are completed but not claimed. This happens after the sign-in, so the
            // rewards can be mailed only in the next round of the loop.
            server.Change(1, static player => player.Tasks.periodicQuests.ForEach(static quest => quest.progressCount = 1000));
            // In 2026 nothing was left over. In 2027 the mails must contain the rewards of the
            // first day only, the one day on which the player took part.
            var expected = year == 2026 ? 0 : ClientDataStore.Instance.GetPeriodicDailyQuest().Where(static row => row.Day == 1)
                .Sum(static row => row.RewardCount);
            Assert.Equal(expected, server.Realm.Players.Find(1)!.Trade.mails.Where(static mail => mail.titleNameKeys == "Mail_Festival")
                .Sum(static mail => mail.rewardCount));
        }
    }

    /// <summary>
    /// The first case deletes all rows whose id begins with 1401, so the package disappears
    /// together with its parts. The second keeps them and lowers the Gem amounts of the parts to 1.
    /// </summary>
    [Theory]
    [InlineData(@"(?m)^1401.*\n", "")]
    [InlineData(@"(?m)^(1401\d.*Gem\|0\|0\|)\d+", "${1}1")]
    public void Purchased_daily_rewards_stay_the_same_if_an_update_changes_or_removes_the_product(string pattern, string replacement)
    {
        const int GemPot = 1401;
        using (var server = Start("ShopData")) Begin(server).Get<BuyShopProductResponse>(static it => it.BuyShopProduct(GemPot, 1));
        foreach (var days in new[] { 1, 40 })
        {
            now += TimeSpan.FromDays(days);
            using var server = Start("ShopData", pattern, replacement);
            new TestClient(server).SignIn("guest-1");
            var daily = ClientDataStore.Instance.GetShopPackageProducts(GemPot).Find(static part => part.ReceiveDaily == 1)!;
            // After one day, the newest mail contains 1 parcel. After 40 more days it contains
            // Min(40, 30 - 1) = 29, the rest of the 30, all in one mail.
            Assert.Equal(daily.RewardCount * Math.Min(days, ShopOffers.DaysOfDelivery - 1),
                server.Realm.Players.Find(1)!.Trade.mails.Last(static mail => mail.titleNameKeys == $"Shop_{GemPot}_Name").rewardCount);
        }
    }

    /// <summary>The client still shows the old price. It loads the new tables before the next sign-in.</summary>
    [Fact]
    public void Players_who_stay_signed_in_while_a_price_changes_must_sign_in_again_to_buy_anything_but_can_finish_their_battle()
    {
        const int Pack = 1001;
        string token;
        using (var server = Start("ShopData"))
        {
            Begin(server).Get<StartInfiniteTowerResponse>(static it => it.StartInfiniteTower());
            // The token of this session is kept and sent to the later servers, as a client would
            // do that hasn't noticed the restart.
            token = ServerDataStore.Instance.accessToken;
        }

        // A restart with the same table must leave the session valid. Otherwise the refusal below
        // could come from the restart and not from the new price.
        using (var server = Start("ShopData"))
            Assert.Equal(default, Send<HttpResponse>(server, "/quest/getQuest"));
        using (var server = Start("ShopData", $@"(?m)^({Pack}\|.*\|Gem\|0\|)300", "${1}700"))
        {
            Assert.Equal(ServerErrorCode.JWT_TOKEN_INVALID, Send<BuyShopProductResponse>(server, "/shop/buyProduct"));
            // Finishing the battle is accepted with the same old token that was just refused for a
            // purchase.
            Assert.Equal(default, Send<FinishInfiniteTowerResponse>(server, "/lobby/infiniteTower/finish"));
            var client = new TestClient(server);
            client.SignIn("guest-1");
            client.Get<BuyShopProductResponse>(static it => it.BuyShopProduct(Pack, 1));
        }

        // Sends the request without the test client, which would use its own session. All paths
        // get the same body, though only the purchase needs its fields.
        ServerErrorCode Send<T>(GameServer server, string path) where T : HttpResponse =>
            (ServerErrorCode)Peer.Send<T>(server.Address + path, token, $$"""{"productId":{{Pack}},"buyCount":1}""").errorCode;
    }

    [Fact]
    public void The_season_pass_has_the_new_end_date_after_an_update_has_changed_it()
    {
        using (var server = Start("SeasonPassReward")) Begin(server);
        // Both dates can replace 2099-01-01, because Start alters the unchanged table each time
        // and not the result of the previous update.
        foreach (var end in new[] { new DateTime(2026, 4, 1), new DateTime(2026, 5, 1) })
        {
            using var server = Start("SeasonPassReward", "2099-01-01", $"{end:yyyy-MM-dd}");
            var client = new TestClient(server);
            client.SignIn("guest-1");
            client.Get<GetSeasonPassResponse>(static it => it.GetSeasonPass());
            var pass = server.Realm.Players.Find(1)!.Tasks.passRewards.Find(static one => one.SeasonPassType == SeasonPassType.Season)!;
            Assert.Equal(end, CodeHelper.ConvertUnixTimeStampToServerDateTime(pass.endDate));
        }
    }

    /// <summary>
    /// Creates the first account on the shared data, which therefore has the id 1 that the tests
    /// use. Call it only once per test, and use SignIn on later servers.
    /// </summary>
    private static TestClient Begin(GameServer server)
    {
        var client = new TestClient(server);
        client.Begin("guest-1", "Robin");
        server.MakeRich(1);
        return client;
    }

    private static ClientPickupRotation FeaturedHero(TestClient client) =>
        client.Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.Find(one => one is { drawType: 1, isCustom: false })!;

    /// <summary>Starts a server whose table has been changed with a regular expression.</summary>
    private GameServer Start(string table, string pattern = "^$", string replacement = "")
    {
        // The altered copy goes into a new folder at the end of the content list, where it has to
        // take precedence over the table it was made from. The default pattern matches only an
        // empty text, so it leaves a table as it is. Patterns that work on single rows need (?m),
        // because no options are passed. The data folder is the same for all servers of a test,
        // which is what carries the accounts over.
        var content = ContentFolders.Find();
        var changed = Path.Combine(folder, Path.GetRandomFileName());
        var name = $"Assets/DesignData/CSV/{table}.csv";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(changed, name))!);
        File.WriteAllText(Path.Combine(changed, name), Regex.Replace(File.ReadAllText(Path.Combine(content[0], name)), pattern, replacement));
        return GameServer.Start(new GameServerOptions
        {
            DataFolder = Path.Combine(folder, "server"), Content = [.. content, changed], Seed = 1, Clock = () => now,
        });
    }
}
