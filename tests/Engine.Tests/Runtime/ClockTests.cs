/*
 * Checks how the world's clock turns real frame times into game time. FixedStep is not set, so the
 * argument of Step is the real time in seconds that has passed. The tests read Clock.Delta after a
 * frame or from callbacks within it.
 */
namespace Engine.Tests;

public class ClockTests
{
    private readonly World world = new(new WorldOptions { ThrowFaults = true });

    [Fact]
    public void The_time_step_is_limited_after_a_long_frame_and_after_loading_a_scene()
    {
        world.Scenes.Register("A", _ => { });
        world.Clock.TargetFrameRate = 30;
        world.Step(5);
        Assert.Equal(0.1f, world.Clock.Delta);
        world.Scenes.Load("A");
        // This frame comes between the load and the long one. The next is then limited to one
        // target frame, 1/30 s, instead of the usual 0.1 s, and the one after that runs normally.
        world.Step(0.01);
        world.Step(5);
        Assert.Equal(1 / 30f, world.Clock.Delta);
        world.Step(0.02);
        Assert.Equal(0.02f, world.Clock.Delta);
    }

    [Fact]
    public void A_new_time_scale_applies_from_the_next_frame()
    {
        var scales = new List<float>();
        var changer = new SceneObject("changer").AddComponent<Changer>();
        changer.Scales = scales;
        for (var i = 0; i < 3; i++) world.Step(0.1);
        // The first frame keeps its 0.1 although the scale changes during it; later ones last 0.1
        // * 2 = 0.2.
        Assert.Equal([0.1f, 0.2f, 0.2f], scales);
        Assert.Equal(0.1f, world.Clock.UnscaledDelta);
    }

    /// <summary>The limit applies to game time, so a higher time scale makes a frame longer.</summary>
    [Fact]
    public void A_long_frame_is_simulated_in_several_steps_but_drawn_only_once()
    {
        var (lived, drawn) = (new List<float>(), 0);
        world.On(FramePhase.Contacts, () => lived.Add(world.Clock.Delta));
        world.On(FramePhase.Draw, () => drawn++);
        (world.Clock.LongestStep, world.Clock.TimeScale) = (0.03f, 2);
        // 0.05 s at scale 2 is 0.1 s of game time. Divided by 0.03 that is 3.3, rounded up to four
        // equal steps of 0.025.
        world.Step(0.05);
        Assert.Equal([0.025f, 0.025f, 0.025f, 0.025f], lived);
        // 0.02 s of game time is below the limit, so only one step is added, while the unscaled
        // time is 0.05 + 0.01.
        world.Step(0.01);
        Assert.Equal((5, 2, 0.06f), (lived.Count, drawn, (float)world.Clock.UnscaledTime));
    }

    private sealed class Changer : Component, IStep
    {
        public List<float> Scales = [];

        public void Step()
        {
            World.Clock.TimeScale = 2;
            Scales.Add(World.Clock.Delta);
        }
    }
}
