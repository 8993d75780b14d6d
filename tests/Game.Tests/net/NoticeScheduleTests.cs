/*
 * Checks when notices from the server appear on screen. Play hands a message to ServerDataStore
 * and runs the world at one frame per second, while a SocketChatClient in the scene picks up due
 * notices and reports them. The tests compare the minute and text of each one, counted from Start,
 * and check that finished notices leave the store.
 */
using Engine;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Tests;

public class NoticeScheduleTests
{
    /// <summary>
    /// Has to be UTC: Minute turns it into a DateTimeOffset, which would read a date of unspecified
    /// kind as local time and shift the timestamps.
    /// </summary>
    private static readonly DateTime Start = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>A world that starts when the notice arrives, and runs one frame per second.</summary>
    private readonly World world = new(new WorldOptions { FixedStep = 1, FixedStart = Start, ThrowFaults = true });
    private readonly List<(int Minute, string Text)> shown = [];

    public NoticeScheduleTests()
    {
        var client = new SceneObject("Root").AddComponent<SocketChatClient>();
        // The cast cuts off the seconds, so a notice shown at 10:02 counts as minute 10.
        client.onReceiveNoticeMessage = text => shown.Add(((int)(world.Clock.UtcNow - Start).TotalMinutes, text));
    }

    private static long Minute(int minute) => new DateTimeOffset(Start.AddMinutes(minute)).ToUnixTimeMilliseconds();

    private void Play(string notice, int minutes)
    {
        ServerDataStore.Instance.ReceiveNoticeMessage($$"""{"notices":[{{notice}}]}""");
        // Runs 3 frames more than minutes * 60, so a notice due exactly at the last minute is
        // still seen, and 0 minutes still give 3 frames.
        for (var second = 0; second <= minutes * 60 + 2; second++) world.Step(0);
    }

    /// <summary>
    /// With the end at minute 20, the show time 10 falls on minute 10, and 30 would fall 10 minutes
    /// before the notice arrived, so it is skipped. The placeholder receives the minutes left. The
    /// message contains the notice twice, but it must appear once.
    /// </summary>
    [Fact]
    public void A_server_notice_appears_the_configured_number_of_minutes_before_its_end_time()
    {
        var notice = $$"""{"endDate":{{Minute(20)}},"activated":1,"showTimes":[10,30],"languages":"In {0} minutes"}""";
        Play(notice + "," + notice, 25);

        Assert.Equal([(10, "In 10 minutes")], shown);
        Assert.Empty(ServerDataStore.Instance.GetNoticeMessageAll());
    }

    [Fact]
    public void A_server_notice_appears_even_while_a_battle_is_paused()
    {
        world.Clock.TimeScale = 0;
        Play($$"""{"endDate":{{Minute(25)}},"activated":1,"languages":"Hello"}""", 1);

        Assert.Equal([(0, "Hello")], shown);
    }

    /// <summary>
    /// With an interval of 10 the notice appears at 0, 10 and 20; the next time, 30, lies after the
    /// end at 25. An interval of 0 means that it is shown once and not repeated.
    /// </summary>
    [Theory]
    [InlineData(10, "0 10 20")]
    [InlineData(0, "0")]
    public void A_notice_without_scheduled_times_repeats_at_its_interval_until_it_ends(int period, string minutes)
    {
        Play($$"""{"endDate":{{Minute(25)}},"activated":1,"repeatPeriod":{{period}},"languages":"Hello"}""", 40);

        Assert.Equal(minutes, string.Join(' ', shown.Select(one => one.Minute)));
    }

    /// <summary>
    /// Neither placeholder can be filled in: one isn't a number and the other has no matching
    /// argument. The text has to appear as it is instead of raising a format error.
    /// </summary>
    [Fact]
    public void A_notice_with_invalid_placeholders_is_shown_unchanged()
    {
        Play($$"""{"endDate":{{Minute(2)}},"activated":1,"showTimes":[1],"languages":"{now} {9}"}""", 3);

        Assert.Equal([(1, "{now} {9}")], shown);
    }

    [Fact]
    public void A_deactivated_notice_is_removed_without_being_shown()
    {
        Play($$"""{"endDate":{{Minute(25)}},"activated":0,"languages":"Hello"}""", 0);

        Assert.Empty(shown);
        Assert.Empty(ServerDataStore.Instance.GetNoticeMessageAll());
    }

    /// <summary>
    /// Covers both text that isn't JSON and valid JSON whose list is null. Neither may throw or
    /// leave anything in the store.
    /// </summary>
    [Theory]
    [InlineData("no json")]
    [InlineData("""{"notices":null}""")]
    public void A_malformed_notice_from_the_server_is_ignored(string message)
    {
        ServerDataStore.Instance.ReceiveNoticeMessage(message);
        Assert.Empty(ServerDataStore.Instance.GetNoticeMessageAll());
    }
}
