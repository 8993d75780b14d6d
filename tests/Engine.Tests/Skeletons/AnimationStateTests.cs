/*
 * Checks which events an animation state raises and when. The constructor subscribes handlers that
 * write every event into one list, and the tests start an animation on track 0, advance the time
 * and compare the list. "strike" lasts 1 s, with "hit" at 0.4 and "back" at 0.8. Handlers added by
 * a test run after the recording ones, so an event is already listed when such a handler changes
 * the state.
 */
namespace Engine.Tests.Skeletons;

public class AnimationStateTests
{
    private readonly List<string> told = [];
    private readonly AnimationState state;

    public AnimationStateTests()
    {
        state = new(new(SkeletonFixture.Data));
        state.Started += name => told.Add($"start {name}");
        state.Completed += name => told.Add($"complete {name}");
        state.Interrupted += name => told.Add($"interrupt {name}");
        state.Ended += name => told.Add($"end {name}");
        state.Occurred += e => told.Add(e.Name);
    }

    [Fact]
    public void A_long_time_step_reports_every_animation_event_and_every_completed_loop_in_order()
    {
        Play("strike", loop: true);
        // 2.5 s cover two full loops and half of a third, which passes "hit" at 2.4 but not "back"
        // at 2.8.
        state.Advance(2.5f);
        Assert.Equal(["start strike", "hit", "back", "complete strike", "hit", "back", "complete strike", "hit"], told);
    }

    [Fact]
    public void Small_time_steps_report_the_same_animation_events_as_a_long_one()
    {
        Play("strike", loop: true);
        // 400 steps of 1/160 s add up to 2.5 s again. The step has no exact binary value, so
        // rounding must neither lose nor repeat an event at a boundary.
        for (var i = 0; i < 25 * 16; i++) state.Advance(1 / 160f);
        Assert.Equal(["start strike", "hit", "back", "complete strike", "hit", "back", "complete strike", "hit"], told);
    }

    /// <summary>A projectile must start where the hand is at the event, not where it is at the end of the step.</summary>
    [Fact]
    public void The_animation_time_equals_the_event_time_while_an_event_is_handled()
    {
        var moments = new List<float>();
        state.Occurred += _ => moments.Add(state.TrackAt(0)!.Time);
        Play("strike", loop: true);
        state.Advance(0.9f);
        Assert.Equal(SkeletonFixture.Data.FindAnimation("strike")!.Events.Select(static passed => passed.Time).Where(static time => time <= 0.9f), moments);
        Assert.Equal(0.9f, state.TrackAt(0)!.Time);
    }

    [Fact]
    public void An_animation_that_does_not_loop_completes_once_and_stays_at_its_last_frame()
    {
        Play("turn", loop: false);
        state.Advance(5);
        state.Advance(5);
        Assert.Equal(["start turn", "complete turn"], told);
        Assert.Equal(1, state.TrackAt(0)!.Time);
    }

    [Fact]
    public void Replacing_an_animation_raises_its_interrupt_event_and_then_its_end_event()
    {
        Play("turn", loop: true);
        Play("strike", loop: true);
        state.ClearTracks();
        // Only the replaced animation is interrupted. Clearing the tracks raises just the end
        // event.
        Assert.Equal(["start turn", "interrupt turn", "end turn", "start strike", "end strike"], told);
        Assert.Null(state.TrackAt(0));
    }

    [Fact]
    public void An_animation_skips_its_remaining_events_if_an_event_handler_replaces_it()
    {
        state.Occurred += e => { if (e.Name == "hit") Play("turn", loop: true); };
        Play("strike", loop: true);
        state.Advance(3);
        Assert.Equal(["start strike", "hit", "interrupt strike", "end strike", "start turn"], told);
        // The 2.6 s left after "hit" at 0.4 are dropped and not passed on to the new animation.
        Assert.Equal(0, state.TrackAt(0)!.Time);
    }

    [Fact]
    public void A_paused_animation_neither_advances_nor_reports_events()
    {
        state.IsSilent = true;
        Play("strike", loop: true);
        // Had this time counted, the next advance would run from 0.6 to 1.1 and report "back" and
        // a completed loop instead of "hit".
        state.Advance(0.6f);
        state.IsSilent = false;
        state.Advance(0.5f);
        Assert.Equal(["hit"], told);
    }

    [Fact]
    public void Pausing_an_animation_in_its_event_handler_stops_all_further_events()
    {
        state.Occurred += _ => state.IsSilent = true;
        Play("strike", loop: true);
        state.Advance(3);
        Assert.Equal(["start strike", "hit"], told);
    }

    private void Play(string name, bool loop) => state.Play(0, SkeletonFixture.Data.FindAnimation(name)!, loop);
}
