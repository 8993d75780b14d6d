/*
 * Checks the order in which a world runs callbacks, delayed calls, routines, destruction and scene
 * changes. A Probe component writes a word into the shared list Seen from its callbacks, and the
 * tests compare that list after stepping the world. One step advances game time by the fixed 0.1
 * seconds, although the argument is 0.
 */
namespace Engine.Tests;

public class FrameOrderTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });
    /// <summary>
    /// Static so that the nested components can reach it. The constructor empties it before each
    /// test, and xUnit runs the tests of one class one after another.
    /// </summary>
    private static readonly List<string> Seen = [];

    public FrameOrderTests() => Seen.Clear();

    [Fact]
    public void CallbacksCallsAndRoutinesKeepTheirOrder()
    {
        var probe = new SceneObject("probe").AddComponent<Probe>();
        // Both callbacks run inside AddComponent, while OnStart waits for the first step.
        Assert.Equal(["create", "enabled"], Seen);

        Seen.Clear();
        probe.CallLater("Later", 0);
        probe.StartRoutine(probe.Run());
        // A routine runs up to its first yield at once, but a call with a delay of 0 still waits
        // for the next step.
        Assert.Equal(["run 1"], Seen);
        world.Step(0);
        Assert.Equal(["run 1", "start", "step", "later", "run 2", "late", "run end"], Seen);
    }

    [Fact]
    public void AnObjectShownInAFrameStepsInTheNext()
    {
        var maker = new SceneObject("maker").AddComponent<Maker>();
        world.Step(0);
        // The new probe was added while the frame was already stepping its components, so its own
        // turn comes one frame later.
        Assert.DoesNotContain("step", Seen);
        world.Step(0);
        Assert.Contains("step", Seen);
        Assert.True(maker.Exists());
    }

    [Fact]
    public void DestroyedCountsAsMissingAtOnceAndStaysReadable()
    {
        var thing = new SceneObject("thing") { Position = new(3, 4, 0) };
        var probe = thing.AddComponent<Probe>();
        Seen.Clear();
        thing.Destroy();
        // Destroying twice must not report "disabled" twice.
        thing.Destroy();
        Assert.False(probe.Exists());
        Assert.Null(world.Scenes.FindObject("thing"));
        Assert.Equal(3, thing.Position.X);
        // The object is disabled at once, but OnDestroy waits for the next step. Its values can be
        // read until then and beyond.
        Assert.Equal(["disabled"], Seen);
        world.Step(0);
        Assert.Equal(["disabled", "destroy"], Seen);
    }

    [Fact]
    public void RepeatingCallsFollowGameTimeAndCancelByName()
    {
        var probe = new SceneObject("probe").AddComponent<Probe>();
        Seen.Clear();
        probe.CallLater("Later", 0.2f, 0.1f);
        for (var i = 0; i < 4; i++) world.Step(0);
        // The calls fall at 0.2, 0.3 and 0.4 seconds, which makes three in four steps.
        Assert.Equal(3, Seen.Count(s => s == "later"));
        world.Clock.TimeScale = 0;
        world.Step(0);
        Assert.Equal(3, Seen.Count(s => s == "later"));
        world.Clock.TimeScale = 1;
        // An inactive object still gets its delayed calls; only CancelCalls ends them.
        probe.Object.IsActive = false;
        world.Step(0);
        Assert.Equal(4, Seen.Count(s => s == "later"));
        probe.CancelCalls("Later");
        world.Step(0);
        Assert.Equal(4, Seen.Count(s => s == "later"));
    }

    [Fact]
    public void TheOldSceneIsGoneBeforeTheNewOneIsMade()
    {
        var order = new List<string>();
        // Runs when scene B is built, and notes whether the old probe's OnDestroy has run by then.
        world.Scenes.Register("B", _ => order.Add(Seen.Contains("destroy") ? "made after" : "made before"));
        new SceneObject("old").AddComponent<Probe>();
        var kept = new SceneObject("kept");
        kept.KeepAcrossScenes();
        var load = world.Scenes.Load("B");
        Assert.False(load.IsDone);
        world.Step(0);
        Assert.True(load.Succeeded);
        Assert.Equal(["made after"], order);
        Assert.Equal("B", world.Scenes.Active.Name);
        Assert.True(kept.Exists());
        // An unknown scene fails at once, without waiting for a step, and the active scene stays.
        Assert.False(world.Scenes.Load("missing").Succeeded);
        world.Step(0);
        Assert.Equal("B", world.Scenes.Active.Name);
    }

    [Fact]
    public void ChangingTheParentKeepsThePlaceInTheWorld()
    {
        var parent = new SceneObject("parent") { LocalPosition = new(5, 1, 0), LocalRotation = 90, LocalScale = new(2, 2, 1) };
        var child = new SceneObject("child") { LocalPosition = new(1, 2, 0), LocalRotation = 30 };
        child.SetParent(parent);
        Assert.Equal(1, child.Position.X, 4);
        Assert.Equal(2, child.Position.Y, 4);
        Assert.Equal(30, child.Rotation, 4);
        Assert.Equal(1, child.Scale.X, 4);
        // The parent is scaled by 2, so the child needs a local scale of 1 / 2 to keep its size.
        // Likewise, its local rotation must become 30 - 90 = -60 degrees.
        Assert.Equal(0.5f, child.LocalScale.X, 4);
    }

    private sealed class Probe : Component, IStep, ILateStep
    {
        protected internal override void OnCreate() => Seen.Add("create");
        protected internal override void OnEnabled() => Seen.Add("enabled");
        protected internal override void OnDisabled() => Seen.Add("disabled");
        protected internal override void OnStart() => Seen.Add("start");
        protected internal override void OnDestroy() => Seen.Add("destroy");
        public void Step() => Seen.Add("step");
        public void LateStep() => Seen.Add("late");
        /// <summary>
        /// CallLater and CancelCalls find this method by its name in a string, so renaming it
        /// breaks the tests without a compiler error.
        /// </summary>
        private void Later() => Seen.Add("later");

        /// <summary>
        /// Has one part for each point at which a routine can go on: at once, in the next frame
        /// after the steps, and at the end of that frame after LateStep.
        /// </summary>
        public IEnumerator<Wait> Run()
        {
            Seen.Add("run 1");
            yield return Wait.Frame;
            Seen.Add("run 2");
            yield return Wait.EndOfFrame;
            Seen.Add("run end");
        }
    }

    private sealed class Maker : Component, IStep
    {
        /// <summary>
        /// Limits the maker to one probe, which is created during its first step.
        /// </summary>
        private bool made;

        public void Step()
        {
            if (!made) new SceneObject("made").AddComponent<Probe>();
            made = true;
        }
    }
}
