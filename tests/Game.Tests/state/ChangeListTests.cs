/*
 * Feeds change lists, as a server answer carries them, to the store and checks what they do to the
 * stored data. UpdateHavingChange merges the changes into the stored collections and keeps the
 * list itself, which GetChangeHavingResult then returns. KeepPresents puts a list aside instead,
 * until RecallPresents makes it the current one.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Tests.State;

public class ChangeListTests : StoreTests
{
    [Fact]
    public void New_items_from_the_server_are_added_at_the_end_but_changed_items_replace_the_old_ones()
    {
        Store.SetItems([new() { itemDid = 1, stackCount = 5 }, new() { itemDid = 2, stackCount = 1 }]);
        Store.SetCharacterSkins([new() { characterId = 1, skinId = 1 }]);
        Store.SetAccessoryOptions([new() { uid = 1, order = 1, optionId = 1 }]);
        // Item 1 arrives without a count, so its 5 becomes 0. Item 3 is added with 1 and then
        // replaced by 2, because entries take effect in order. The last entry names no item and
        // must add nothing.
        Store.UpdateHavingChange([new()
        {
            changedItems =
            [
                new() { item = new() { itemDid = 1 } }, new() { item = new() { itemDid = 3, stackCount = 1 } },
                new() { item = new() { itemDid = 3, stackCount = 2 } }, new(),
            ],
            characterSkins = [new() { characterId = 1, skinId = 2 }, new() { characterId = 1, skinId = 1 }],
            accessoryOptions = [new() { uid = 1, order = 2, optionId = 2 }, new() { uid = 1, order = 1, optionId = 3 }],
        }]);

        Assert.Equal([(1, 0), (2, 1), (3, 2)], Store.items.Select(one => (one.itemDid, one.stackCount)));
        Assert.Equal([1, 2], Store.GetCharacterSkin(1).Select(one => one.skinId));
        // Options are matched by uid and order together: order 2 is new and goes to the end, while
        // order 1 keeps its place and gets option 3.
        Assert.Equal([3, 2], Store.GetAccessoryOptions(1UL).Select(one => one.optionId));
    }

    [Fact]
    public void Received_season_points_and_hero_cards_are_added_to_the_existing_ones()
    {
        Store.SetSeasonPassReward([new() { passType = 1, questPoint = 100 }]);
        Store.SetCharacters([new() { characterId = 1, card = 3 }]);
        List<ChangeHavingSeasonPoint> points = [new() { passType = 1, point = 30 }, new() { passType = 2, point = 30 }];
        Store.UpdateHavingChange([new()
        {
            seasonPassRewards = [new() { passType = 1, questPoint = 100 }],
            seasonPassPoints = points,
            characterCards = [new() { characterId = 1, card = 2 }, new() { characterId = 2, card = 2 }],
        }]);
        // The pass must be stored before the points are added: 100 + 30 = 130, whereas the reverse
        // order would end at 100. Points for pass type 2 find no stored pass and are dropped.
        Assert.Equal([130], Store.seasonPassRewards.Select(pass => pass.questPoint));
        Assert.Equal([5], Store.GetCharacters().Select(one => one.card));

        Store.UpdateHavingChange([new() { seasonPassPoints = points }]);
        Assert.Equal([160], Store.seasonPassRewards.Select(pass => pass.questPoint));
    }

    [Fact]
    public void Changes_in_a_server_response_are_stored_without_copying_the_list()
    {
        List<ChangeHavingResult> answer = [new()];
        Store.UpdateHavingChange(answer);
        Assert.Same(answer, Store.GetChangeHavingResult());
        Store.ClearHavingResult();
        // The store cleared the very list that it was given, so a caller that needs the changes
        // later must copy them first.
        Assert.Empty(answer);
    }

    [Fact]
    public void Attendance_rewards_are_shown_exactly_once_even_if_other_responses_arrive_first()
    {
        List<ChangeHavingResult> presents =
        [
            new() { reason = (int)ChangeHavingReasonType.DailyAttendance, gold = [3000] },
            new() { reason = (int)ChangeHavingReasonType.DailyAttendance, gem = [50] },
        ];
        Store.unseenAttendance.AddRange([new() { attendanceType = AttendanceType.Daily }, new() { attendanceType = AttendanceType.OpenEvent }]);
        presents.ForEach(present => Store.KeepPresents([present]));
        // This list has the same reason but was not kept, so the recall replaces it instead of
        // adding to it.
        Store.UpdateHavingChange([new() { reason = (int)ChangeHavingReasonType.DailyAttendance, gem = [50] }]);
        Store.RecallPresents(ChangeHavingReasonType.DailyAttendance, 0);
        Assert.Equal(presents, Store.GetChangeHavingResult());
        Assert.Equal(AttendanceType.OpenEvent, Assert.Single(Store.unseenAttendance).attendanceType);
        Store.UpdateHavingChange([]);
        Store.RecallPresents(ChangeHavingReasonType.DailyAttendance, 0);
        Assert.Empty(Store.GetChangeHavingResult());
    }
}
