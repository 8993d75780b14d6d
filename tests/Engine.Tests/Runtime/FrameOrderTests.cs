/*
 * Checks the order in which a world runs component callbacks within a frame, and what creating,
 * destroying and reparenting objects does to it. Objects are created without naming a world, so
 * the world field must be built before them. Probe appends each callback to a static list, which
 * the constructor clears because it outlives a single test.
 */
namespace Engine.Tests;

public class FrameOrderTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });
    private static List<string> Seen => Probe.Seen;

    public FrameOrderTests() => Seen.Clear();

    [Fact]
    public void The_callbacks_of_a_component_run_in_a_fixed_order_within_a_frame()
    {
        var probe = new SceneObject("probe").AddComponent<Probe>();
        Assert.Equal(["create", "enabled"], Seen);

        // Adding the component has already run create and enabled. Clearing here leaves only what
        // the routine and the frame add, and "run 1" appears before any step because a routine
        // runs to its first yield as it starts.
        Seen.Clear();
        probe.CallLater("Later", 0);
        probe.StartRoutine(probe.Run());
        Assert.Equal(["run 1"], Seen);
        world.Step(0);
        Assert.Equal(["run 1", "start", "step", "later", "run 2", "late", "run end"], Seen);
    }

    [Fact]
    public void An_object_created_during_a_frame_is_first_updated_in_the_next_frame()
    {
        var maker = new SceneObject("maker").AddComponent<Maker>();
        world.Step(0);
        Assert.DoesNotContain("step", Seen);
        world.Step(0);
        Assert.Contains("step", Seen);
        Assert.True(maker.Exists());
    }

    [Fact]
    public void A_destroyed_object_counts_as_missing_immediately_but_can_still_be_read()
    {
        var thing = new SceneObject("thing") { Position = new(3, 4, 0) };
        var probe = thing.AddComponent<Probe>();
        Seen.Clear();
        thing.Destroy();
        // The repeated call must not add a second "disabled". OnDestroy waits for the next step.
        thing.Destroy();
        Assert.False(probe.Exists());
        Assert.Null(world.Scenes.FindObject("thing"));
        Assert.Equal(3, thing.Position.X);
        Assert.Equal(["disabled"], Seen);
        world.Step(0);
        Assert.Equal(["disabled", "destroy"], Seen);
    }

    [Fact]
    public void Moving_an_object_to_another_parent_keeps_its_position_in_the_world()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(5, 1, 0), LocalRotation = 90, LocalScale = new(2, 2, 1) };
        var child = new SceneObject("child") { LocalPosition = new(1, 2, 0), LocalRotation = 30 };
        // The parent's scale of 2 is cancelled by halving the child's local scale, 1 / 2 = 0.5,
        // while its world scale stays 1.
        child.SetParent(parent);
        Assert.Equal(1, child.Position.X, 4);
        Assert.Equal(2, child.Position.Y, 4);
        Assert.Equal(30, child.Rotation, 4);
        Assert.Equal(1, child.Scale.X, 4);
        Assert.Equal(0.5f, child.LocalScale.X, 4);
    }

    private sealed class Maker : Component, IStep
    {
        private bool made;

        public void Step()
        {
            if (!made) new SceneObject("made").AddComponent<Probe>();
            made = true;
        }
    }
}
