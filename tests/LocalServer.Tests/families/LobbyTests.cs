/*
 * Checks what players do outside battle: mail, nicknames, dispatch, offline mode, titles, adverts,
 * collection, attendance, tutorials and notification dots. Tests set up player 1 with
 * Server.Change, move Now to let time pass, and compare Store or the answers with the data tables.
 * Tests that measure a gain read the old value first, collect, and subtract. Where a result must
 * have been kept by the server, it is read from a fresh store and not from the client's own copy.
 */
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Tests;

public sealed class LobbyTests : RichPlayer
{
    /// <summary>
    /// Id of the tutorial step for the first battle, on which both attendance and skipping depend.
    /// </summary>
    private const int FirstBattle = 1;

    [Fact]
    public void The_rewards_of_several_account_levels_gained_at_once_are_reported_together()
    {
        var levels = ClientDataStore.Instance.GetAccountExpData();
        Server.Change(1, player =>
        {
            // Starts at zero experience, and each of the three mails carries exactly what one
            // level needs, so claiming them together gains three levels.
            player.Account.exp = 0;
            player.Trade.mails = [.. levels.Take(3).Select((row, i) => new ServerMailData
            {
                id = i + 1, rewardType = (int)RewardType.AccountExp, rewardCount = row.Exp, permanent = true,
            })];
        });
        var results = Get<RewardMailResponse>(it => it.RewardMail([1, 2, 3])).changeHavingResults;
        Assert.Equal([ChangeHavingReasonType.Normal, ChangeHavingReasonType.AccountLevelUpReward],
            results.Select(one => (ChangeHavingReasonType)one.reason));
        // The first row is skipped because it belongs to the starting level; the next three are
        // the levels reached. Their gem rewards must add up to the single level-up result.
        Assert.Equal(levels.Skip(1).Take(3).Sum(static row => Enumerable.Range(0, row.RewardCounts.Count).Sum(i =>
            row.RewardTypes[i] == RewardType.Gem ? row.RewardCounts[i] : 0)), results[1].gem.Sum());
    }

    /// <summary>The reward window has a slot for each entry, and room for 40 slots.</summary>
    [Fact]
    public void Cards_of_the_same_hero_are_combined_into_one_entry_of_the_reward_list()
    {
        Server.Change(1, static player => player.Trade.mails = [.. Enumerable.Range(1, 50).Select(static id => new ServerMailData
        {
            id = id, permanent = true, rewardType = (int)RewardType.CharacterCard, rewardId = 1, rewardCount = 2,
        })]);
        // 50 mails with 2 cards each must give one entry of 100 cards and not 50 entries.
        var change = Get<RewardMailResponse>(it => it.RewardMail([.. Enumerable.Range(1, 50)])).changeHavingResults[0];
        Assert.Equal(100, Assert.Single(change.characterCards).card);
        // The client applies the combined entry to its own store, which must then match what the
        // server holds.
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
    }

    /// <summary>An update may have removed the rewards from the tables after the mail was sent.</summary>
    [Fact]
    public void Mail_whose_reward_no_longer_exists_stays_in_the_mailbox_while_all_other_mail_is_claimed()
    {
        // Gem comes last and needs no reward id, so it is the one type here that id 99999 does not
        // make invalid. Its mail has id 9, the length of the list.
        RewardType[] types = [RewardType.Item, RewardType.CharacterCard, RewardType.PetCard, RewardType.ExclusiveWeaponRune, RewardType.Accessory,
            RewardType.RuneRandomBox, RewardType.AccessoryRandomBox, RewardType.ShopRandomBox, RewardType.Gem];
        Server.Change(1, player => player.Trade.mails = [.. types.Select(static (type, i) => new ServerMailData
        {
            id = i + 1, permanent = true, rewardType = (int)type, rewardId = 99999, rewardCount = 1,
        })]);
        var gems = Store.account.gem;
        // The answer names the claimed mails, so the eight others must not appear in it.
        Assert.Equal([types.Length], Get<RewardMailResponse>(it => it.RewardMail([.. Enumerable.Range(1, types.Length)])).mailIds);
        Assert.Equal(gems + 1, Store.account.gem);
        // If none of the requested mails can be claimed, the request is refused instead of
        // returning an empty success.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardMail([1]));
    }

    /// <summary>
    /// Names with long rows of accents are refused for their length before they are checked for normalisation, because that check would take long.
    /// </summary>
    [Fact]
    public void Nicknames_are_checked_for_invalid_characters_before_their_length()
    {
        (string Name, ServerErrorCode Code)[] names =
        [
            ("Jo", default), ("J", ServerErrorCode.INVALID_MIN_CHARACTER_COUNT_NICKNAME), ("\uac00", default),
            ("Bartholomew2", default), ("Bartholomew22", ServerErrorCode.INVALID_MAX_CHARACTER_COUNT_NICKNAME),
            (new('\uac00', 6), default), (new('\uac00', 7), ServerErrorCode.INVALID_MAX_CHARACTER_COUNT_NICKNAME),
            ("Bartholomew 22", ServerErrorCode.EXIST_SPACE_IN_NICKNAME), ("Bartholomew22!", ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME),
            ("か\u3099", ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME), ("が", default),
            ("Юра", default), ("Ђура", ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME), // The fonts contain only some Cyrillic letters.
            ("か" + new string('\u3099', 20), ServerErrorCode.INVALID_MAX_CHARACTER_COUNT_NICKNAME),
        ];
        // A default code means that the name is accepted. Hangul syllables count double: one
        // reaches the minimum of 2, six reach the maximum of 12, and seven are too long.
        // "Bartholomew22!" is also too long, but its invalid character is reported first. One
        // separate accent is refused as a character, while twenty are refused for length.
        Assert.All(names, one => Assert.Equal(one.Code, Client.Ask(it => it.ChangeNickname(one.Name))));
    }

    [Fact]
    public void Dispatched_heroes_collect_rewards_for_at_most_one_day()
    {
        Get<SetDispatchCharacterResponse>(it => it.SetDispatchCharacter(0, 1));
        // Hero 1 already travels in place 0 and cannot fill a second place.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SetDispatchCharacter(1, 1));
        // No time has passed since the hero left, so there is nothing to collect.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardDispatch());
        var afterADay = Gather(TimeSpan.FromDays(1));
        Assert.True(afterADay > 0);
        // Five days must bring the same gold as one, which shows the limit.
        Assert.Equal(afterADay, Gather(TimeSpan.FromDays(5)));
    }

    [Fact]
    public void The_displayed_contents_of_a_dispatch_chest_do_not_change_until_the_chest_is_opened()
    {
        Get<SetDispatchCharacterResponse>(it => it.SetDispatchCharacter(0, 1));
        Now += TimeSpan.FromDays(1);
        var shown = Chests();
        Get<RewardDispatchResponse>(it => it.RewardDispatch());
        // Collecting changes the dispatch data from which the display is computed, yet the shown
        // amounts must stay the same.
        Assert.Equal(shown, Chests());
        // Leaves a single chest, so that the result of opening is the content of one chest and can
        // be looked up in the list.
        Server.Change(1, player =>
            player.Pack.items.Find(one => one.itemDid == ClientDataStore.Instance.GetItemDataItemType(ItemType.DispatchTreasure)!.Id)!.stackCount = 1);
        var opened = Get<RewardDispatchBoxResponse>(it => it.RewardDispatchBox()).changeHavingResults[0];
        // Gold, experience, gems and items are added into one number to compare with the shown
        // amounts, whichever kind the chest held. Skip(1) leaves out the first item change, so
        // that the chest itself does not count as content.
        Assert.Contains(opened.gold.Sum() + opened.characterExp + opened.gem.Sum() + opened.changedItems.Skip(1).Sum(one => one.changedItemCount), shown);

        // Computes the displayed amount for each possible chest reward from the current dispatch
        // answer, the roster and the time.
        List<int> Chests()
        {
            var dispatch = Get<GetDispatchResponse>(it => it.GetDispatch());
            var data = ClientDataStore.Instance;
            var yield = new DispatchYield(dispatch.dispatch!, data.GetDispatch(1)!, dispatch.dispatchCharacters, Store.characters, Now);
            return data.GetDispatchBoxRewards().ConvertAll(yield.InChest);
        }
    }

    [Fact]
    public void Offline_mode_clears_stages_and_uses_entrance_points_while_the_player_is_away()
    {
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardOfflineMode());
        // Three hours hold one paid period of two hours and leave one hour over.
        Now += TimeSpan.FromHours(3);
        var (gold, points) = (Store.account.gold, Store.account.entrancePoint);
        Get<RewardOfflineModeResponse>(it => it.RewardOfflineMode());
        Assert.True(Store.account.gold > gold && Store.account.entrancePoint < points);
        // The remaining hour is too short to be paid on its own.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardOfflineMode());
        Now += TimeSpan.FromHours(1); // The offline mode pays for every two hours. This one completes the third hour, which was left over.
        Get<RewardOfflineModeResponse>(it => it.RewardOfflineMode());
    }

    [Fact]
    public void Remaining_offline_rewards_can_be_claimed_later_if_the_player_runs_out_of_entrance_points()
    {
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        Now += TimeSpan.FromHours(10);
        // Ten hours hold more clears than the points of the first pass can pay for, so that pass
        // must leave a remainder for the second to claim.
        foreach (var clears in new[] { 1, 4 })
        {
            // Grants exactly the points for the given number of clears. Setting the charge time to
            // now keeps points from recharging for the hours gone by, which would spoil the
            // expected 0.
            Server.Change(1, player => (player.Account.entrancePoint, player.Account.entrancePointChargeTime) =
                (clears * ClientDataStore.Instance.GetBattleScene(1)!.EntrancePoint, ServerCalendar.Stamp(Now)));
            Client.SignIn("rich");
            Assert.True(IsCalling());
            Get<RewardOfflineModeResponse>(it => it.RewardOfflineMode());
            // With no points left the notification goes out, although unpaid time may remain. It
            // returns once there are points again.
            Assert.Equal((0, false), (Store.account.entrancePoint, IsCalling()));
        }

        bool IsCalling() => Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!.isOfflineMode;
    }

    [Fact]
    public void Dispatch_rewards_do_not_depend_on_when_or_how_often_they_are_collected()
    {
        var chest = ClientDataStore.Instance.GetItemDataItemType(ItemType.DispatchTreasure)!.Id;
        var atOnce = Travel(1, TimeSpan.FromHours(10), () => { });
        // Empties place 0 after the ten hours but before collecting; the time already travelled
        // must still be paid.
        Assert.Equal(atOnce, Travel(1, TimeSpan.FromHours(10), () => Get<SetDispatchCharacterResponse>(it => it.SetDispatchCharacter(0, 0))));
        // 20 trips of 30 minutes are also ten hours. The totals match only if the fraction of a
        // chest left at each collection carries over.
        Assert.Equal(atOnce, Travel(20, TimeSpan.FromMinutes(30), () => { }));

        int Travel(int times, TimeSpan time, Action beforeCollecting)
        {
            Server.Change(1, player =>
            {
                // Each run starts with hero 1 newly placed and no kept travel, so nothing carries
                // over from the run before.
                player.Modes.dispatchCharacters = [new() { characterId = 1 }];
                player.Modes.travelsKept.Clear();
            });
            var had = Store.GetItemStackCount(chest);
            for (var i = 0; i < times; i++)
            {
                Now += time;
                beforeCollecting();
                Get<RewardDispatchResponse>(it => it.RewardDispatch());
            }

            return Store.GetItemStackCount(chest) - had;
        }
    }

    [Fact]
    public void A_player_title_can_be_worn_only_after_its_reward_is_claimed()
    {
        const int Rich = 6, Patient = 1;
        // The player meets the condition of title 6 but has not claimed it yet, so wearing it is
        // refused. Title 1 cannot even be claimed.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SetAccountTitle(Rich));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardAccountTitle(Patient));
        Get<GetAccountTitleResponse>(it => it.GetAccountTitle());
        Get<RewardAccountTitleResponse>(it => it.RewardAccountTitle(Rich));
        Get<SetAccountTitleResponse>(it => it.SetAccountTitle(Rich));
        Assert.Equal(Rich, Client.FreshStore().account.accountTitleId);
    }

    [Fact]
    public void Watching_adverts_grants_dungeon_attempts_only_a_limited_number_of_times_a_day()
    {
        const int GoldDungeon = 1;
        var answer = Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(GoldDungeon));
        Assert.Empty(answer.changeHavingResults); // Otherwise the client would open an empty reward window.
        // The count after the first advert is the base. The second adds one attempt and the third
        // is refused, so the limit is two a day until the date changes.
        var first = answer.dailyDungeon[0].entranceCount;
        Assert.Equal(first + 1, Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(GoldDungeon)).dailyDungeon[0].entranceCount);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardAdvertisementReward(GoldDungeon));
        Now += TimeSpan.FromDays(1);
        Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(GoldDungeon));
    }

    [Fact]
    public void The_server_gives_the_collection_reward_for_each_hero_grade_only_once()
    {
        // Takes the grade from the first row of the reward table, so the test follows the data.
        var grade = ClientDataStore.Instance.GetCollectionReward(CollectionCategory.Character, CollectionType.Promotion)[0].NeedValue;
        Get<RewardCollectionResponse>(it => it.RewardCollection(1, CollectionCategory.Character, CollectionType.Promotion, grade));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardCollection(1, CollectionCategory.Character, CollectionType.Promotion, grade));
        // Grade 20 is refused as well, although its reward has not been claimed before.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardCollection(1, CollectionCategory.Character, CollectionType.Promotion, 20));
    }

    [Fact]
    public void Attendance_is_counted_once_a_day_after_the_player_has_finished_the_tutorial_battle()
    {
        var day = Store.account.dailyAttendanceDay;
        // Before the tutorial battle is done, asking for the alarm must not count a day.
        Assert.False(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).isAttendance);
        Get<SetTutorialProgressResponse>(it => it.SetTutorialProgress(FirstBattle, 1, false));
        Assert.True(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).isAttendance);
        Now += TimeSpan.FromDays(1);
        Assert.True(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).isAttendance);
        // Two days were counted, one on each date. Asking again on the same date must not add a
        // third.
        Assert.Equal(day + 2, Store.account.dailyAttendanceDay);
        Assert.False(Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).isAttendance);
    }

    [Fact]
    public void Skipping_all_tutorials_does_not_skip_the_tutorial_battle()
    {
        Get<SkipAllTutorialResponse>(it => it.SkipAllTutorial(102));
        // Leaves the tutorial steps for which the player has no progress entry.
        var left = ClientDataStore.Instance.GetTutorials().Select(step => step.Id)
            .Except(Client.FreshStore().tutorialProgresses.Select(one => one.tutorialId));
        Assert.Equal([FirstBattle], left);
    }

    [Fact]
    public void Notification_dots_are_shown_only_for_things_that_the_player_can_do_now()
    {
        Assert.False(Alarm().isPvpEntrance); // Duels need a saved formation first.
        Assert.True(Alarm().isDailyDungeon && Alarm().isDispatchAlarm);
        var places = ClientDataStore.Instance.GetDispatch(1)!.CharacterCount;
        // Fills all dispatch places with different heroes; with no free place there is nothing
        // left to do, so the dot goes out.
        for (var i = 0; i < places; i++) Get<SetDispatchCharacterResponse>(it => it.SetDispatchCharacter(i, Store.characters[i].characterId));
        Assert.False(Alarm().isDispatchAlarm);
        // Without any cleared scenes the dungeon and battleground are not open to the player, so
        // their dots must be off.
        Server.Change(1, player => player.Progress.scenes.Clear());
        Assert.False(Alarm().isDailyDungeon || Alarm().isBattleGround);

        // Asks the server anew on each call, so every check sees the state at that moment.
        ServerContentsAlarm Alarm() => Get<GetContentsAlarmResponse>(it => it.GetContentsAlarm()).contentsAlarm!;
    }

    /// <summary>
    /// Returns the gold from one collection after the given time. Gold is read after the clock
    /// moves but before the request, so the difference is the dispatch reward.
    /// </summary>
    private long Gather(TimeSpan time)
    {
        Now += time;
        var before = Store.account.gold;
        Get<RewardDispatchResponse>(it => it.RewardDispatch());
        return Store.account.gold - before;
    }
}
