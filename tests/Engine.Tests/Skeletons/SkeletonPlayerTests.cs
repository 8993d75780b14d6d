using System.Numerics;

namespace Engine.Tests.Skeletons;

public class SkeletonPlayerTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly List<string> told = [];

    [Fact]
    public void Only_the_shown_one_of_a_set_advances_and_tells()
    {
        var (front, side) = (Create("front"), Create("side"));
        side.Object.IsActive = false;
        foreach (var player in (SkeletonPlayer[])[front, side]) player.AnimationName = "strike";
        Step(6);
        (front.Object.IsActive, side.Object.IsActive) = (false, true);
        Assert.Equal("strike", side.AnimationName);
        Step(7);
        Assert.Equal(["front start strike", "front hit", "side hit"], told);
    }

    [Fact]
    public void A_handler_may_throw_the_figure_away()
    {
        var player = Create("one");
        player.Completed += _ => player.Object.Destroy();
        player.SetAnimation(0, "strike", loop: true);
        player.TimeScale = 40;
        Step(3);
        Assert.Equal(["one start strike", "one hit", "one back", "one complete strike"], told);
    }

    [Fact]
    public void Switched_off_it_holds_its_pose_and_time_scale_0_does_too()
    {
        var player = Create("one");
        player.AnimationName = "turn";
        Step(6);
        var hand = player.FindBone("hand");
        player.Enabled = false;
        Step(3);
        player.Enabled = true;
        player.TimeScale = 0;
        Step(3);
        Assert.Equal(hand, player.FindBone("hand"));
    }

    [Fact]
    public void The_name_of_what_plays_already_does_not_start_it_again()
    {
        var player = Create("one");
        player.AnimationName = "strike";
        Step(6);
        player.AnimationName = "strike";
        Step(3);
        Assert.Equal(["one start strike", "one hit", "one back"], told);
    }

    [Fact]
    public void What_is_named_before_there_is_a_figure_plays_as_soon_as_there_is_one()
    {
        var player = new SceneObject("template")
            .AddComponent<SkeletonPlayer>(made => (made.AnimationName, made.Data) = ("turn", SkeletonFixture.Data));
        Assert.Equal("turn", player.AnimationName);
        player.Initialize();
        Assert.Equal("", player.AnimationName);
    }

    [Fact]
    public void A_follower_changes_to_another_figure_at_once_and_keeps_upright()
    {
        var (right, left) = (Create("right"), Create("left", flipped: true));
        left.Object.LocalPosition = new(10, 0, 0);
        var follower = new SceneObject("point").AddComponent<PointFollower>(f => (f.Slot, f.Attachment) = ("mark", "mark"));
        follower.Follow(right);
        Assert.Equal(new Vector3(2.5f, 2, 0), follower.Object.Position);
        follower.Follow(left);
        Assert.Equal(new Vector3(7.5f, 2, 0), follower.Object.Position);
    }

    [Fact]
    public void A_point_stands_where_the_whole_pose_has_it()
    {
        var player = Create("one");
        player.AnimationName = "turn";
        Step(3);
        var alone = player.FindPoint("mark", "mark");
        player.FindBone("hand");
        Assert.NotEqual(new Vector3(2.5f, 2, 0), alone);
        Assert.Equal(player.FindPoint("mark", "mark"), alone);
    }

    [Fact]
    public void A_steady_step_allocates_nothing()
    {
        var player = new SceneObject("one").AddComponent<SkeletonPlayer>(p => p.Data = SkeletonFixture.Data);
        player.AnimationName = "strike";
        player.FindBone("hand");
        Step(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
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
