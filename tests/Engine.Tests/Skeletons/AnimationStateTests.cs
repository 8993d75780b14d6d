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
    public void A_long_step_tells_every_event_and_loop_end_in_order()
    {
        Play("strike", loop: true);
        state.Advance(2.5f);
        Assert.Equal(["start strike", "hit", "back", "complete strike", "hit", "back", "complete strike", "hit"], told);
    }

    [Fact]
    public void Small_steps_tell_the_same_as_a_long_one()
    {
        Play("strike", loop: true);
        for (var i = 0; i < 25 * 16; i++) state.Advance(1 / 160f);
        Assert.Equal(["start strike", "hit", "back", "complete strike", "hit", "back", "complete strike", "hit"], told);
    }

    /// <summary>A shot starts where the hand is then, not where it will be at the end of the step.</summary>
    [Fact]
    public void At_an_event_the_figure_stands_as_at_that_moment()
    {
        var moments = new List<float>();
        state.Occurred += _ => moments.Add(state.TrackAt(0)!.Time);
        Play("strike", loop: true);
        state.Advance(0.9f);
        Assert.Equal(SkeletonFixture.Data.FindAnimation("strike")!.Events.Select(static passed => passed.Time).Where(static time => time <= 0.9f), moments);
        Assert.Equal(0.9f, state.TrackAt(0)!.Time);
    }

    [Fact]
    public void What_does_not_loop_completes_once_and_holds_its_last_frame()
    {
        Play("turn", loop: false);
        state.Advance(5);
        state.Advance(5);
        Assert.Equal(["start turn", "complete turn"], told);
        Assert.Equal(1, state.TrackAt(0)!.Time);
    }

    [Fact]
    public void A_replaced_animation_is_interrupted_and_ends()
    {
        Play("turn", loop: true);
        Play("strike", loop: true);
        state.ClearTracks();
        Assert.Equal(["start turn", "interrupt turn", "end turn", "start strike", "end strike"], told);
        Assert.Null(state.TrackAt(0));
    }

    [Fact]
    public void Nothing_more_is_told_of_an_animation_that_a_handler_replaced()
    {
        state.Occurred += e => { if (e.Name == "hit") Play("turn", loop: true); };
        Play("strike", loop: true);
        state.Advance(3);
        Assert.Equal(["start strike", "hit", "interrupt strike", "end strike", "start turn"], told);
        Assert.Equal(0, state.TrackAt(0)!.Time);
    }

    [Fact]
    public void A_silent_one_takes_calls_but_never_tells_of_them()
    {
        state.IsSilent = true;
        Play("strike", loop: true);
        state.Advance(0.6f);
        state.IsSilent = false;
        state.Advance(0.5f);
        Assert.Equal(["hit"], told);
    }

    [Fact]
    public void Silence_from_within_a_handler_stops_the_step()
    {
        state.Occurred += _ => state.IsSilent = true;
        Play("strike", loop: true);
        state.Advance(3);
        Assert.Equal(["start strike", "hit"], told);
    }

    private void Play(string name, bool loop) => state.Play(0, SkeletonFixture.Data.FindAnimation(name)!, loop);
}
