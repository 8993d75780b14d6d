/*
 * Exercises the data behind the lobby: the tests store lists as the server sends them, apply a
 * change and read the result through the store's getters. Times are counted from the fixed clock
 * of the test world, so the cases on either side of midnight don't depend on when the tests run.
 * Updates for something the player doesn't have, such as a guild after leaving it, must have no
 * effect.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.Tests.State;

/// <summary>Checks the stored quests, events, friends, guild and notices.</summary>
public class LobbyStateTests : StoreTests
{
    [Fact]
    public void The_current_guide_quest_is_the_unclaimed_one_with_the_lowest_id()
    {
        // Quest 1 is lower but is a daily quest in the table, and quest 3 has been claimed, which
        // leaves 4 and 5.
        Store.SetQuests([new() { id = 1 }, new() { id = 3, rewarded = 1 }, new() { id = 5 }, new() { id = 4 }]);
        Assert.Equal(4, Store.GetLastGuideQuest()?.id);
    }

    [Fact]
    public void Attendance_days_are_updated_separately_for_each_attendance_event()
    {
        Store.SetEventAttendance([new() { attendanceType = AttendanceType.Daily, attendanceDay = 1 }]);
        // The day arrives as rewardDay and is read back as the attendance day. Daily goes from 1
        // to 2, and OpenEvent, which had no record, gets one.
        Store.ChangeEventAttendance(
            [new() { attendanceType = AttendanceType.Daily, rewardDay = 2 }, new() { attendanceType = AttendanceType.OpenEvent, rewardDay = 1 }]);
        Assert.Equal((2, 1, 0), (Store.GetEventAttendanceDay(AttendanceType.Daily),
            Store.GetEventAttendanceDay(AttendanceType.OpenEvent), Store.GetEventAttendanceDay(AttendanceType.SpringEvent)));
    }

    [Theory]
    [InlineData(-24 * 60, true)]
    [InlineData(-21 * 60 - 1, true)] // It is 21:00 in server time, so this was yesterday.
    [InlineData(-21 * 60, false)]
    public void Friendship_points_can_be_sent_to_a_friend_again_on_the_next_server_day(int minutes, bool canSend)
    {
        Assert.False(Store.HaveFriendSendFriendshipPoint());
        Store.SetReceivedFriendRequestList([new() { id = 5 }, new() { id = 6 }]);
        Store.AddToFriendsList(5);
        Assert.True(Store.HaveFriendSendFriendshipPoint());

        var sent = new DateTimeOffset(World.Clock.UtcNow.AddMinutes(minutes)).ToUnixTimeMilliseconds();
        // Player 6 has only sent a request. The entry without a time must not make a friend of 6,
        // or points could be sent in the last case too.
        Store.UpdateFriendSendFriendshipPointTime([new() { friendId = 6 }, new() { friendId = 5, sendFriendshipPointTime = sent }]);
        Assert.Equal(canSend, Store.HaveFriendSendFriendshipPoint());
        // Accepting player 5 leaves the list of requests as it was.
        Assert.Equal(2, Store.GetFriendList(FriendDisplayCategory.ReceivedFriendRequests).Count);
        Assert.NotSame(Store.GetFriendList(FriendDisplayCategory.None), Store.GetFriendList(FriendDisplayCategory.None));
    }

    [Fact]
    public void No_guild_data_remains_after_a_player_has_left_the_guild()
    {
        Store.account.id = 7;
        Store.SetGuild(new() { id = 3, exp = 1 });
        Store.SetGuildMembers([new() { memberId = 6 }, new() { memberId = 7 }]);
        Store.IncreaseGuildExp(2);
        Store.IncreaseGuildMemberContribution(5);
        Assert.Equal((true, 3, 3, 5), (Store.HasGuild(), Store.account.guildId, Store.GetGuild()!.exp, Store.GetMyGuildMember()!.contribution));

        Store.EndGuild();
        // With no guild or members left, this call and the next must do nothing rather than fail.
        Store.IncreaseGuildExp(2);
        Store.IncreaseGuildMemberContribution(5);
        Assert.Equal((false, 0, 0), (Store.HasGuild(), Store.account.guildId, Store.GetGuildMembers().Count));
    }

    [Fact]
    public void An_edited_hero_comment_replaces_the_old_one_at_the_same_position()
    {
        Store.SetHeroCommentOrderTimeList([Comment(1, "a"), Comment(2, "b")]);
        Store.SetHeroCommentOrderLikeList([Comment(2, "b")]);
        Store.ChangeHeroScoreComment(Comment(1, "c"));
        Assert.Equal(["c", "b"], Texts(CharacterScoreSortType.RecentTime));
        // The author of the edited comment isn't in this list, so the comment isn't added to it.
        Assert.Equal(["b"], Texts(CharacterScoreSortType.LikeCount));
        Assert.Empty(Texts((CharacterScoreSortType)2));
    }

    [Fact]
    public void Malformed_server_notices_are_ignored_and_at_most_100_notices_are_stored()
    {
        var end = new DateTimeOffset(World.Clock.UtcNow.AddMinutes(20)).ToUnixTimeMilliseconds();
        // The first three notices are dropped: one is null and two have times that no date can
        // hold. In the last, only show time 10 remains, once, because 60 and 30 are more than the
        // 20 minutes left. The values sent for showTimesMap and lastShowTime are not taken over.
        Store.ReceiveNoticeMessage($$"""
            {"notices":[null,{"endDate":{{long.MaxValue}}},{"endDate":{{end + 1}},"startDate":{{long.MinValue}}},
              {"endDate":{{end}},"showTimes":[60,30,10,10,{{int.MinValue}},{{int.MaxValue}}],"showTimesMap":{"5":true},"lastShowTime":"2026-01-05"}]}
            """);
        var notice = Store.GetNoticeMessageAll().Single();
        Assert.Equal([new(10, false)], notice.showTimesMap);
        Assert.Null(notice.lastShowTime);

        // With the stored notice this makes 201. The one that ends last is kept and stands at the
        // end, although it arrived first.
        Store.ReceiveNoticeMessage($$"""{"notices":[{{string.Join(',', Enumerable.Range(1, 200).Select(i => $$"""{"endDate":{{end - i}}}"""))}}]}""");
        Assert.Equal(100, Store.GetNoticeMessageAll().Count);
        Assert.Equal(end, Store.GetNoticeMessageAll()[^1].endDate);
    }

    private static ServerHeroComment Comment(int account, string text) => new() { accountId = account, characterId = 1, comment = text };

    private static IEnumerable<string> Texts(CharacterScoreSortType order) => Store.GetCharacterComments(1, order).Select(one => one.comment);
}
