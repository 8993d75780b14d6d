/*
 * Checks the component that plays a skeleton inside a world: visibility, pausing, events, points
 * and memory use. Create builds a player on the shared fixture and records its events with the
 * player's name in front, so several players can share one list. The local Step advances the world
 * by frames of 0.1 s. Expected events follow from "strike", which has "hit" at 0.4 s and "back" at
 * 0.8 s.
 */
using System.Numerics;

namespace Engine.Tests.Skeletons;

public class SkeletonPlayerTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly List<string> told = [];

    [Fact]
    public void Only_a_visible_skeleton_plays_its_animation_and_reports_events()
    {
        var (front, side) = (Create("front"), Create("side"));
        side.Object.IsActive = false;
        foreach (var player in (SkeletonPlayer[])[front, side]) player.AnimationName = "strike";
        Step(6);
        (front.Object.IsActive, side.Object.IsActive) = (false, true);
        Assert.Equal("strike", side.AnimationName);
        // The second skeleton starts from 0 now and reaches 0.7 s, past "hit" only. Its start
        // isn't in the list because the name was set while it was hidden. The first one is hidden
        // at 0.6 s and never gets to "back".
        Step(7);
        Assert.Equal(["front start strike", "front hit", "side hit"], told);
    }

    [Fact]
    public void An_event_handler_may_destroy_the_skeleton()
    {
        var player = Create("one");
        player.Completed += _ => player.Object.Destroy();
        player.SetAnimation(0, "strike", loop: true);
        // One frame now covers 0.1 * 40 = 4 s, several loops of "strike". The handler destroys the
        // object at the end of the first loop, and nothing more may be reported, neither in that
        // frame nor in later ones.
        player.TimeScale = 40;
        Step(3);
        Assert.Equal(["one start strike", "one hit", "one back", "one complete strike"], told);
    }

    [Fact]
    public void A_disabled_or_stopped_skeleton_keeps_its_pose()
    {
        var player = Create("one");
        player.AnimationName = "turn";
        Step(6);
        var hand = player.FindBone("hand");
        player.Enabled = false;
        Step(3);
        player.Enabled = true;
        // The player is enabled again here, so this part shows that a time scale of 0 holds the
        // pose by itself.
        player.TimeScale = 0;
        Step(3);
        Assert.Equal(hand, player.FindBone("hand"));
    }

    [Fact]
    public void Setting_the_name_of_the_current_animation_does_not_restart_it()
    {
        var player = Create("one");
        player.AnimationName = "strike";
        Step(6);
        // The animation is at 0.6 s. If it went on, three more frames reach 0.9 s and pass "back";
        // a restart would add a second start and end at 0.3 s.
        player.AnimationName = "strike";
        Step(3);
        Assert.Equal(["one start strike", "one hit", "one back"], told);
    }

    [Fact]
    public void An_animation_chosen_before_the_skeleton_data_is_loaded_plays_afterwards()
    {
        // The tuple is assigned from left to right, so the name is set while there is no data yet.
        var player = new SceneObject("template")
            .AddComponent<SkeletonPlayer>(made => (made.AnimationName, made.Data) = ("turn", SkeletonFixture.Data));
        Assert.Equal("turn", player.AnimationName);
        // Initializing again drops the animation that was playing.
        player.Initialize();
        Assert.Equal("", player.AnimationName);
    }

    [Fact]
    public void A_point_follower_moves_immediately_when_it_switches_to_another_skeleton()
    {
        var (right, left) = (Create("right"), Create("left", flipped: true));
        left.Object.LocalPosition = new(10, 0, 0);
        var follower = new SceneObject("point").AddComponent<PointFollower>(f => (f.Slot, f.Attachment) = ("mark", "mark"));
        follower.Follow(right);
        Assert.Equal(new Vector3(2.5f, 2, 0), follower.Object.Position);
        follower.Follow(left);
        // No frame runs between the calls, so Follow itself must move the object. The mirrored
        // point is at -2.5, and 10 - 2.5 = 7.5.
        Assert.Equal(new Vector3(7.5f, 2, 0), follower.Object.Position);
    }

    [Fact]
    public void The_position_of_a_point_on_a_skeleton_always_matches_the_current_pose()
    {
        var player = Create("one");
        player.AnimationName = "turn";
        Step(3);
        // The point is asked for before any bone, so it can't rely on another query having brought
        // the bones up to date. Asking for a bone in between must not change the answer.
        var alone = player.FindPoint("mark", "mark");
        player.FindBone("hand");
        Assert.NotEqual(new Vector3(2.5f, 2, 0), alone);
        Assert.Equal(player.FindPoint("mark", "mark"), alone);
    }

    [Fact]
    public void Playing_a_skeleton_animation_allocates_no_memory()
    {
        // Create isn't used here because its event handlers build strings and extend a list, which
        // would count as allocations.
        var player = new SceneObject("one").AddComponent<SkeletonPlayer>(p => p.Data = SkeletonFixture.Data);
        player.AnimationName = "strike";
        player.FindBone("hand");
        // These frames let one-time allocations happen before the measurement starts.
        Step(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            // Stepping the player directly keeps the work of the world out of the measurement.
            player.Step();
            player.FindBone("hand");
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private SkeletonPlayer Create(string name, bool flipped = false)
    {
        var player = new SceneObject(name).AddComponent<SkeletonPlayer>(p => (p.Data, p.InitiallyFlipped) = (SkeletonFixture.Data, flipped));
        player.Started += animation => told.Add($"{name} start {animation}");
        player.Completed += animation => told.Add($"{name} complete {animation}");
        player.Occurred += occurred => told.Add($"{name} {occurred}");
        return player;
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++) world.Step(0);
    }
}
