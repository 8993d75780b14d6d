/*
 * Covers the life of scene objects: creation under hidden parents, tree searches, cloning, delayed
 * and repeated destruction, and faults in callbacks. The tests build small trees, step the world
 * and read the calls recorded in the static list of Probe, which is cleared before each test. Two
 * private components provoke trouble, one by destroying its object again while it is being
 * disabled, the other by throwing.
 */
namespace Engine.Tests;

public class ObjectTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f });

    public ObjectTests() => Probe.Seen.Clear();

    [Fact]
    public void The_OnCreate_callback_runs_immediately_even_if_the_parent_is_hidden()
    {
        // A hidden parent holds back OnEnabled but not OnCreate. Showing and hiding it without a
        // step between gives enabled and disabled, but no start, since start belongs to a frame.
        var parent = new SceneObject("parent") { IsActive = false };
        new SceneObject("child", parent).AddComponent<Probe>();
        Assert.Equal(["create"], Probe.Seen);
        world.Step(0);
        parent.IsActive = true;
        parent.IsActive = false;
        Assert.Equal(["create", "enabled", "disabled"], Probe.Seen);
    }

    [Fact]
    public void Component_searches_follow_the_order_of_the_object_tree_and_can_include_hidden_objects()
    {
        var root = new SceneObject("root");
        var branch = new SceneObject("branch", root) { IsActive = false };
        foreach (var (name, parent) in new[] { ("deep", branch), ("last", root), ("dead", root) })
            new SceneObject(name, parent).AddComponent<Probe>();
        root.Find("dead")!.Destroy();
        // "deep" comes first in the tree but sits under a hidden branch, so the plain search goes
        // on to "last". The destroyed "dead" is left out even when hidden objects are included.
        Assert.Equal("last", root.GetComponentInChildren<Probe>()!.Object.Name);
        Assert.Equal(["deep", "last"], root.GetComponentsInChildren<Probe>(includeHidden: true).Select(p => p.Object.Name));
        Assert.Equal("deep", world.Scenes.FindComponent<Probe>(includeHidden: true)!.Object.Name);
    }

    [Fact]
    public void A_clone_keeps_the_name_and_tag_of_its_template()
    {
        var source = new SceneObject("spark") { Tag = "Projectile", Position = new(1, 2, 0) };
        var copy = source.Clone(new SceneObject("pool"));
        Assert.Equal(("spark", "Projectile"), (copy.Name, copy.Tag));
    }

    [Fact]
    public void The_OnDestroy_callback_runs_only_once_if_an_object_is_destroyed_repeatedly()
    {
        var thing = new SceneObject("thing");
        thing.AddComponent<Probe>();
        thing.AddComponent<Stubborn>();
        // Destroying the parent also disables this child, so destruction is requested again from
        // both levels while the first request is still being carried out.
        new SceneObject("child", thing).AddComponent<Stubborn>();
        thing.Destroy();
        world.Step(0);
        Assert.Single(Probe.Seen, "destroy");
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)]
    public void An_object_can_be_destroyed_after_a_delay_in_game_time_or_in_real_time(bool unscaled, int endsIn)
    {
        var thing = new SceneObject("thing");
        world.Clock.TimeScale = 2;
        thing.Destroy(0.4f, unscaled);
        // Each step is 0.1 s of real time and, at a time scale of 2, 0.2 s of game time. A delay
        // of 0.4 therefore ends in step 2 or in step 4, and the loop stops one step before that.
        for (var i = 1; i < endsIn; i++) world.Step(0);
        Assert.True(thing.Exists());
        world.Step(0);
        Assert.False(thing.Exists());
    }

    [Fact]
    public void An_exception_in_a_callback_is_logged_and_the_frame_continues()
    {
        using var errors = new LogEntries();
        new SceneObject("bad").AddComponent<Faulty>();
        new SceneObject("good").AddComponent<Probe>();
        world.Step(0);
        // The late callback comes after Step in a frame, so finding it shows that the frame went
        // on past the failing component.
        Assert.Contains("late", Probe.Seen);
        Assert.StartsWith("bad: Faulty.Step failed", Assert.Single(errors));
    }

    private sealed class Stubborn : Component
    {
        protected internal override void OnDisabled() => Object.Destroy();
    }

    private sealed class Faulty : Component, IStep
    {
        public void Step() => throw new InvalidOperationException("broken");
    }
}
