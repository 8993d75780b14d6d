/*
 * Checks when `EventTimer` reports the end of a period, of its loops and of the whole run. The
 * callbacks append words to `notices`, so one string shows both the number and the order of the
 * calls. With a fixed step of 0.5 seconds and a period of 1, two ticks make one period.
 */
using Engine;
using Karvex.Battle;

namespace Karvex.Tests.Battle;

public class EventTimerTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.5f, ThrowFaults = true });
    private readonly EventTimer timer = new() { Period = 1 };
    private string notices = "";

    public EventTimerTests()
    {
        timer.onTimeOver = () => notices += "over ";
        timer.onOverLoopCount = () => notices += "loops ";
        timer.onTimeEnd = () => notices += "end ";
    }

    /// <summary>
    /// Six ticks are 3 seconds. Two loops therefore end after 2 seconds, while the infinite timer
    /// reports three periods and never `end`.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, "over end ")]
    [InlineData(true, false, 0, "over end ")]
    [InlineData(true, false, 2, "over over loops end ")]
    [InlineData(true, true, 0, "over over over ")]
    public void A_battle_timer_repeats_as_often_as_configured(bool isLoop, bool isInfinite, int loops, string expected)
    {
        (timer.IsLoop, timer.IsInfiniteLoop) = (isLoop, isInfinite);
        timer.SetLoopCount(loops);
        timer.Start();
        Tick(6);
        Assert.Equal(expected, notices);
    }

    [Fact]
    public void A_battle_timer_ends_at_most_one_period_per_frame()
    {
        (timer.IsLoop, timer.IsInfiniteLoop) = (true, true);
        var told = (0f, 0f);
        timer.onUpdateTime = (elapsed, remaining) => told = (elapsed, remaining);
        timer.Start();
        timer.AddElapseTime(2);
        Tick(1);
        // The 2 added seconds would fill two periods, but only one is reported and the surplus is
        // dropped: elapsed time restarts at 0.
        Assert.Equal(("over ", (0f, 1f)), (notices, told));
    }

    [Fact]
    public void A_battle_timer_warns_only_once_when_the_configured_number_of_seconds_is_left()
    {
        timer.Period = 5;
        timer.SetNotifyRemainTime(3);
        timer.onNotifyRemainSeconds = () => notices += timer.ElapseTime;
        timer.Start();
        Tick(8);
        // With 3 of 5 seconds left, 2 have elapsed. The eight ticks cover 4 seconds, so the
        // warning could repeat but the timer can't expire.
        Assert.Equal("2", notices);
    }

    [Fact]
    public void A_real_time_timer_runs_while_game_time_is_stopped_and_can_be_paused()
    {
        (timer.UseRealTime, timer.Period) = (true, 0);
        world.Clock.TimeScale = 0;
        timer.Start();
        Tick(2);
        timer.Stop();
        Tick(4);
        timer.Resume();
        Tick(1);
        // Only the 2 + 1 ticks outside the pause count: 3 × 0.5 = 1.5 seconds. A period of 0
        // doesn't end the timer.
        Assert.Equal(1.5f, timer.ElapseTime, 0.001f);
    }

    [Fact]
    public void An_expired_battle_timer_stays_stopped_until_it_is_started_again()
    {
        timer.Start();
        timer.SetElapsedTime(1);
        timer.Reset();
        timer.ForceTimeOver();
        Tick(4);
        Assert.Equal("over end ", notices);
        timer.Start();
        Tick(2);
        Assert.Equal("over end over end ", notices);
    }

    private void Tick(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            // The clock must advance before the timer is updated, otherwise the timer would see
            // the time of the previous frame.
            world.Step(0);
            timer.Update();
        }
    }
}
