using Engine;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Tests;

public class NoticeScheduleTests
{
    private static readonly DateTime Start = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>One frame a second, from the arrival of the notice on.</summary>
    private readonly World world = new(new WorldOptions { FixedStep = 1, FixedStart = Start, ThrowFaults = true });
    private readonly List<(int Minute, string Text)> shown = [];

    public NoticeScheduleTests()
    {
        var client = new SceneObject("Root").AddComponent<SocketChatClient>();
        client.onReceiveNoticeMessage = text => shown.Add(((int)(world.Clock.UtcNow - Start).TotalMinutes, text));
    }

    private static long Minute(int minute) => new DateTimeOffset(Start.AddMinutes(minute)).ToUnixTimeMilliseconds();

    private void Play(string notice, int minutes)
    {
        ServerDataStore.Instance.ReceiveNoticeMessage($$"""{"notices":[{{notice}}]}""");
        for (var second = 0; second <= minutes * 60 + 2; second++) world.Step(0);
    }

    [Fact]
    public void Show_times_count_from_the_end_and_past_ones_are_dropped()
    {
        var notice = $$"""{"endDate":{{Minute(20)}},"activated":1,"showTimes":[10,30],"languages":"In {0} minutes"}""";
        Play(notice + "," + notice, 25);

        Assert.Equal([(10, "In 10 minutes")], shown);
        Assert.Empty(ServerDataStore.Instance.GetNoticeMessageAll());
    }

    [Fact]
    public void A_notice_comes_also_while_a_battle_stands_still()
    {
        world.Clock.TimeScale = 0;
        Play($$"""{"endDate":{{Minute(25)}},"activated":1,"languages":"Hello"}""", 1);

        Assert.Equal([(0, "Hello")], shown);
    }

    [Theory]
    [InlineData(10, "0 10 20")]
    [InlineData(0, "0")]
    public void Without_show_times_a_notice_repeats_until_its_end(int period, string minutes)
    {
        Play($$"""{"endDate":{{Minute(25)}},"activated":1,"repeatPeriod":{{period}},"languages":"Hello"}""", 40);

        Assert.Equal(minutes, string.Join(' ', shown.Select(one => one.Minute)));
    }

    [Fact]
    public void A_text_that_is_no_pattern_shows_as_it_is()
    {
        Play($$"""{"endDate":{{Minute(2)}},"activated":1,"showTimes":[1],"languages":"{now} {9}"}""", 3);

        Assert.Equal([(1, "{now} {9}")], shown);
    }

    [Fact]
    public void A_notice_that_is_switched_off_goes_without_showing()
    {
        Play($$"""{"endDate":{{Minute(25)}},"activated":0,"languages":"Hello"}""", 0);

        Assert.Empty(shown);
        Assert.Empty(ServerDataStore.Instance.GetNoticeMessageAll());
    }

    [Theory]
    [InlineData("no json")]
    [InlineData("""{"notices":null}""")]
    public void A_message_that_cannot_be_read_changes_nothing(string message)
    {
        ServerDataStore.Instance.ReceiveNoticeMessage(message);
        Assert.Empty(ServerDataStore.Instance.GetNoticeMessageAll());
    }
}
