/*
 * Checks the change from one scene to the next. Load only requests the change; the following step
 * runs the old scene's frame, ends that scene and then calls the registered builder. Probe records
 * the callbacks of both scenes in one static list, so their order can be compared.
 */
namespace Engine.Tests;

public class SceneTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    public SceneTests() => Probe.Seen.Clear();

    [Fact]
    public void The_old_scene_ends_before_the_new_scene_is_created()
    {
        var active = "";
        world.Scenes.Register("B", _ =>
        {
            // Read inside the builder, because the new scene must already be the active one while
            // its objects are created.
            active = world.Scenes.Active.Name;
            new SceneObject("new").AddComponent<Probe>();
        });
        new SceneObject("old").AddComponent<Probe>();
        var kept = new SceneObject("kept");
        kept.KeepAcrossScenes();

        var load = world.Scenes.Load("B");
        Assert.False(load.IsDone);
        world.Step(0);
        Assert.Equal(["create", "enabled", "start", "step", "late", "disabled", "destroy", "create", "enabled"], Probe.Seen);
        Assert.True(load is { Succeeded: true, Progress: 1 });
        Assert.Equal("B", active);
        Assert.True(kept.Exists());

        Probe.Seen.Clear();
        world.Step(0);
        // The new object was created after the frame's updates, so its first start and step fall
        // in the next frame.
        Assert.Equal(["start", "step", "late"], Probe.Seen);
    }

    [Fact]
    public void The_current_scene_stays_open_if_the_next_scene_is_missing()
    {
        using var errors = new LogEntries();
        var here = new SceneObject("here");
        var load = world.Scenes.Load("missing");
        world.Step(0);
        Assert.True(load is { IsDone: true, Succeeded: false });
        Assert.True(here.Exists());
        Assert.Single(errors);
    }

    [Fact]
    public void Objects_created_in_an_OnDestroy_callback_are_destroyed_with_the_old_scene()
    {
        world.Scenes.Register("B", _ => { });
        new SceneObject("old").AddComponent<Heir>();
        world.Scenes.Load("B");
        world.Step(0);
        Assert.Null(world.Scenes.FindObject("heir"));
        // The heir is created while the old scene is ending, so it is disabled and destroyed
        // without ever starting or stepping.
        Assert.Equal(["create", "enabled", "disabled", "destroy"], Probe.Seen);
    }

    private sealed class Heir : Component
    {
        protected internal override void OnDestroy() => new SceneObject("heir").AddComponent<Probe>();
    }
}
