/*
 * Runs twenty components of one kind for a long warm-up, then counts the bytes allocated during
 * 100 further frames, which must be zero. Each nested component starts its activity in OnStart,
 * OnCreate or Step and keeps it going without end, so the measured frames still contain real work.
 * A new kind needs a nested class and an InlineData line.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Checks that components allocate no memory in ordinary frames, because garbage collections make a game stutter.</summary>
public class FrameAllocationTests
{
    /// <summary>
    /// The seed makes Walker's random destinations the same in each run.
    /// </summary>
    private readonly World world = new(new WorldOptions { FixedStep = 0.05f, ThrowFaults = true, Seed = 1 });

    [Theory]
    [InlineData(typeof(Caller))]
    [InlineData(typeof(Wanderer))]
    [InlineData(typeof(Toucher))]
    [InlineData(typeof(Walker))]
    [InlineData(typeof(Swinger))]
    [InlineData(typeof(Figure))]
    public void Common_components_allocate_no_memory_in_ordinary_frames(Type kind)
    {
        // Only Walker searches for paths, but the grid is created for each kind. Its 14 by 7 cells
        // match the range of Walker's destinations.
        new SceneObject("grid").AddComponent<PathGrid>(grid => (grid.Width, grid.Depth) = (14, 7));
        // The component type is known only at run time, so the generic method is built by
        // reflection. GetMethod by name alone throws if there is more than one public overload.
        var add = typeof(SceneObject).GetMethod(nameof(SceneObject.AddComponent))!.MakeGenericMethod(kind);
        // The objects stand 0.3 apart, from -3 to 2.7. Invoke does not fill in optional arguments,
        // so the setup callback is passed as null.
        for (var i = 0; i < 20; i++) add.Invoke(new SceneObject("one") { Position = new(i * 0.3f - 3, 0, 0) }, [null]);
        // Gives lists and caches time to grow to their final size, so that one-time allocations
        // are over before the count begins.
        Frames(2000);
        // Counts allocations of the calling thread, which is the one that calls Step.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++) world.Step(0);
    }

    private sealed class Caller : Component
    {
        protected internal override void OnStart()
        {
            // Covers both ways to repeat: Once asks for itself again after each run, while Again
            // uses the interval. At 0.05 s a frame, each is due about every second frame.
            CallLater(nameof(Once), 0.1f);
            CallLater(nameof(Again), 0, 0.1f);
        }

        private void Once() => CallLater(nameof(Once), 0.1f);

        private void Again() { }
    }

    private sealed class Wanderer : Component
    {
        protected internal override void OnStart() => StartRoutine(Wander());

        /// <summary>
        /// The iterator object is created once, at the start. The endless loop keeps using it, so
        /// going on need not allocate.
        /// </summary>
        private static IEnumerator<Wait> Wander()
        {
            while (true)
            {
                yield return Wait.Seconds(0.1f);
                yield return Wait.EndOfFrame;
            }
        }
    }

    /// <summary>A component that moves through its neighbours and queries nearby colliders.</summary>
    private sealed class Toucher : Component, IStep, IContactListener
    {
        private readonly List<Collider> near = [];

        protected internal override void OnCreate() =>
            Object.AddComponent<CircleCollider>(circle => (circle.Radius, circle.Reports) = (0.3f, true));

        public void Step()
        {
            // Id shifts the phase of each object, so they keep passing one another between -3 and
            // 3, and contacts begin and end all the time.
            Object.Position = new(MathF.Sin((float)World.Clock.Time + Id) * 3, 0, 0);
            // Clear keeps the list's capacity, so filling it again allocates nothing once it has
            // grown. The mask ~0 has all layer bits set.
            near.Clear();
            World.Service<ContactSystem>().OverlapCircle(Vector2.Zero, 1, ~0, near);
        }

        public void OnContactEnter(Collider other) { }

        public void OnContactLeave(Collider other) { }
    }

    private sealed class Walker : Component
    {
        private PathFollower follower = null!;

        protected internal override void OnStart()
        {
            follower = Object.AddComponent<PathFollower>(one => one.Speed = 5);
            // Each arrival chooses a new destination, so the walking goes on by itself after the
            // first call to Go.
            follower.Reached = Go;
            Go();
        }

        private void Go()
        {
            follower.Destination = new(World.GameRandom.Range(-7, 7), World.GameRandom.Range(-3, 3), 0);
            follower.Search();
        }
    }

    private sealed class Swinger : Component
    {
        protected internal override void OnStart()
        {
            var tween = Object.AddComponent<PositionTween>(one => one.To = Vector3.One);
            // Starts the tween again whenever it ends. The delegate is created only once, here.
            tween.Finished = tween.Play;
        }
    }

    private sealed class Figure : Component
    {
        protected internal override void OnStart()
        {
            // Data is set in the setup callback, so the skeleton is there before the animation is
            // chosen by name.
            var player = Object.AddComponent<SkeletonPlayer>(one => one.Data = Skeletons.SkeletonFixture.Data);
            player.AnimationName = "strike";
            // A child object that follows a slot of the player, so the cost of following is
            // measured along with the animation.
            var point = new SceneObject("point", Object).AddComponent<PointFollower>(one => (one.Slot, one.Attachment) = ("mark", "mark"));
            point.Follow(player);
        }
    }
}
