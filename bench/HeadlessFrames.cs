/*
 * Steps a world full of walkers and reports the time, the allocations and how often their
 * callbacks ran. Each walker moves in Step, changes its speed in Turn, which also runs through
 * CallLater, and spins in the routine Wander. The static counters add up over all walkers from
 * their start, warm-up frames included.
 */
using System.Diagnostics;
using Engine;

namespace Karvex.Bench;

/// <summary>Measures 10,000 frames without a window, with 300 objects that use steps, delayed calls, routines and contacts.</summary>
internal sealed class HeadlessFrames : IBenchmark
{
    private const int Objects = 300;

    public void Run(Action<string> report, bool isTrial)
    {
        var frames = isTrial ? 100 : 10_000;
        var world = new World(new WorldOptions { Seed = 1, FixedStep = 1 / 60f });
        for (var i = 0; i < Objects; i++)
        {
            // Starts less than 7.9 from the centre, inside the radius of 8 at which Step turns a
            // walker back.
            var walker = new SceneObject("walker") { Position = new(world.GameRandom.Range(-7, 7), world.GameRandom.Range(-3.5f, 3.5f), 0) };
            walker.AddComponent<CircleCollider>(circle => (circle.Radius, circle.Reports) = (0.2f, true));
            walker.AddComponent<Walker>();
        }

        for (var i = 0; i < 100; i++) world.Step(0);
        var start = Stopwatch.GetTimestamp();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++) world.Step(0);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        report($"{frames} frames of {Objects} objects: {seconds:0.00} s (under 2)");
        // A whole-number average: in a full run, less than 10,000 bytes in all shows as 0.
        report($"{(GC.GetAllocatedBytesForCurrentThread() - before) / frames} bytes allocated per frame (0)");
        report($"{Walker.Touches} touches, {Walker.Calls} calls, {Walker.Rounds} rounds of routines");
    }

    private sealed class Walker : Component, IStep, IContactListener
    {
        public static int Touches, Calls, Rounds;
        private System.Numerics.Vector3 speed;

        protected override void OnStart()
        {
            Turn();
            // The random delay spreads the walkers' calls over different frames.
            CallLater(nameof(Turn), World.GameRandom.Range(0, 1), 0.5f);
            StartRoutine(Wander());
        }

        public void Step()
        {
            Object.LocalPosition += speed * World.Clock.Delta;
            // Point the walker back at the centre: from x = 8.4 its speed becomes -1.05. Turn may
            // replace this speed, but the next Step outside the radius sets it again.
            if (Object.LocalPosition.Length() > 8) speed = -Object.LocalPosition / 8;
        }

        public void OnContactEnter(Collider other) => Touches++;

        public void OnContactLeave(Collider other) { }

        private void Turn()
        {
            Calls++;
            speed = new(World.GameRandom.Range(-1, 1), World.GameRandom.Range(-1, 1), 0);
        }

        private IEnumerator<Wait> Wander()
        {
            // The loop has no exit; each round waits 0.3 seconds and then for a frame.
            while (true)
            {
                Rounds++;
                Object.LocalRotation += 10;
                yield return Wait.Seconds(0.3f);
                yield return Wait.Frame;
            }
        }
    }
}
