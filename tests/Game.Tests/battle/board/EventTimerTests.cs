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

    [Theory]
    [InlineData(false, false, 0, "over end ")]
    [InlineData(true, false, 0, "over end ")]
    [InlineData(true, false, 2, "over over loops end ")]
    [InlineData(true, true, 0, "over over over ")]
    public void A_timer_runs_as_often_as_its_loop_settings_say(bool isLoop, bool isInfinite, int loops, string expected)
    {
        (timer.IsLoop, timer.IsInfiniteLoop) = (isLoop, isInfinite);
        timer.SetLoopCount(loops);
        timer.Start();
        Tick(6);
        Assert.Equal(expected, notices);
    }

    [Fact]
    public void A_long_frame_ends_only_one_timer_run_and_the_next_starts_at_zero()
    {
        (timer.IsLoop, timer.IsInfiniteLoop) = (true, true);
        var told = (0f, 0f);
        timer.onUpdateTime = (elapsed, remaining) => told = (elapsed, remaining);
        timer.Start();
        timer.AddElapseTime(2);
        Tick(1);
        Assert.Equal(("over ", (0f, 1f)), (notices, told));
    }

    [Fact]
    public void A_timer_reports_once_that_little_time_is_left()
    {
        timer.Period = 5;
        timer.SetNotifyRemainTime(3);
        timer.onNotifyRemainSeconds = () => notices += timer.ElapseTime;
        timer.Start();
        Tick(8);
        Assert.Equal("2", notices);
    }

    [Fact]
    public void A_real_time_timer_ignores_the_time_scale_and_can_be_paused()
    {
        (timer.UseRealTime, timer.Period) = (true, 0);
        world.Clock.TimeScale = 0;
        timer.Start();
        Tick(2);
        timer.Stop();
        Tick(4);
        timer.Resume();
        Tick(1);
        Assert.Equal(1.5f, timer.ElapseTime, 0.001f);
    }

    [Fact]
    public void Only_Start_restarts_an_expired_timer()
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
            world.Step(0);
            timer.Update();
        }
    }
}
