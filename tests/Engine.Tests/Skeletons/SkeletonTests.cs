/*
 * Checks the poses that animations give a skeleton, and the errors for malformed files. Pose plays
 * one animation up to a given time and places the bones, after which the tests read positions,
 * pictures and draw order. The expected values can be worked out from the shared fixture, where
 * the arm is at (1, 2) and the hand 1 further along the arm.
 */
using System.Numerics;

namespace Engine.Tests.Skeletons;

public class SkeletonTests
{
    private readonly Skeleton skeleton = new(SkeletonFixture.Data);
    private readonly AnimationState state;

    /// <summary>
    /// Without mixing, an animation shows its full pose at once. The blending test sets its own mix
    /// time.
    /// </summary>
    public SkeletonTests() => state = new(skeleton) { MixTime = 0 };

    /// <summary>
    /// Halfway through "turn" the arm is at 45 degrees, so the hand is at (1 + 0.7071, 2 + 0.7071).
    /// In "eased" the arm is moved by (1, 5) at 1 s, which puts the hand at (3, 7). The stepped key
    /// holds that until 2 s, when a key without y gives (1 + 3 + 1, 2).
    /// </summary>
    [Theory]
    [InlineData("turn", 0.5f, 1.7071f, 2.7071f)]
    [InlineData("turn", 1f, 1f, 3f)]
    [InlineData("eased", 1f, 3f, 7f)]
    [InlineData("eased", 1.9f, 3f, 7f)]
    [InlineData("eased", 2f, 5f, 2f)]
    public void Bones_follow_the_keyframes_of_the_animation(string animation, float time, float x, float y)
    {
        Pose(animation, time);
        Near(new(x, y), skeleton.FindBone("hand"));
    }

    [Fact]
    public void The_motion_between_two_keyframes_follows_its_easing_curve()
    {
        Pose("eased", 0.5f);
        // Taking off the arm's rest position leaves the eased movement. A straight line would give
        // 0.5 and 2.5 here, so both ranges exclude it.
        var arm = skeleton.FindBone("arm")!.Value - new Vector2(1, 2);
        Assert.InRange(arm.X, 0.001f, 0.1f);
        Assert.InRange(arm.Y, 3f, 4.99f);
    }

    [Fact]
    public void A_flipped_skeleton_returns_mirrored_positions()
    {
        skeleton.IsFlipped = true;
        skeleton.PlaceBones();
        Near(new(-2, 2), skeleton.FindBone("hand"));
        Near(new(-2.5f, 2), skeleton.FindPoint("mark", "mark"));
    }

    [Fact]
    public void Searching_for_unknown_bones_and_points_returns_null()
    {
        Assert.Null(skeleton.FindBone("tail"));
        Assert.Null(skeleton.FindPoint("mark", "fist"));
        // This attachment exists in the slot, but it is a picture and not a point.
        Assert.Null(skeleton.FindPoint("hand", "fist"));
    }

    [Fact]
    public void Starting_a_new_animation_restores_the_original_pictures_and_their_draw_order()
    {
        Pose("strike", 0.6f);
        Assert.Equal("palm", skeleton.AttachmentIn(0)!.Name);
        // The list holds slot indices. The offset of -1 moves "mark", slot 1, in front of slot 0.
        Assert.Equal([1, 0], skeleton.DrawOrder);
        // "turn" has no keys for slots or draw order, so nothing in the animation itself restores
        // them.
        Pose("turn", 0);
        Assert.Equal("fist", skeleton.AttachmentIn(0)!.Name);
        Assert.Equal([0, 1], skeleton.DrawOrder);
    }

    [Fact]
    public void A_skin_survives_a_reset_to_the_setup_pose()
    {
        skeleton.SkinName = "red";
        skeleton.SetSlotsToSetupPose();
        Assert.Equal("red_fist", ((RegionAttachment)skeleton.AttachmentIn(0)!).Picture);
        // The skin "red" has no entry for this slot, so the attachment comes from the default
        // skin.
        Assert.IsType<PointAttachment>(skeleton.AttachmentIn(1));
    }

    [Fact]
    public void A_new_animation_is_blended_in_gradually()
    {
        state.MixTime = 0.2f;
        Pose("turn", 1);
        state.Play(0, SkeletonFixture.Data.FindAnimation("strike")!, true);
        state.Advance(0.1f);
        state.Apply();
        // 0.1 s is half of the mix time, so the arm is halfway between 90 degrees from "turn" and
        // 0 from "strike".
        Assert.Equal(45, skeleton.PoseOf(1).Rotation, 0.01f);
    }

    [Theory]
    [InlineData("""{ "bones": [ { "name": "a" }, { "name": "b", "parent": "c" } ] }""", "x/bones[1]: parent 'c'")]
    [InlineData("""{ "bones": [ { "name": "a" } ], "slots": [ { "name": "s", "bone": "a", "color": "blue" } ] }""", "x/slots[0]: 'blue'")]
    [InlineData("""{ "bones": [ { "name": "a" } ], "animations": { "go": { "ik": {} } } }""", "x/animations/go/ik: expected")]
    [InlineData("""{ "bones": [ }""", "x: line 1")]
    public void A_malformed_skeleton_file_is_rejected_with_the_position_of_the_error(string json, string message) =>
        Assert.StartsWith(message, Assert.Throws<InvalidDataException>(() => SkeletonReader.Read("x", json)).Message);

    /// <summary>
    /// The order matters: advancing sets the time, Apply writes the pose to the skeleton, and
    /// PlaceBones works out the positions from it. The animation doesn't loop, so time 1 gives the
    /// last key and not the first one again.
    /// </summary>
    private void Pose(string animation, float time)
    {
        state.ClearTracks();
        state.Play(0, SkeletonFixture.Data.FindAnimation(animation)!, false);
        state.Advance(time);
        state.Apply();
        skeleton.PlaceBones();
    }

    private static void Near(Vector2 expected, Vector2? actual) =>
        Assert.True(Vector2.Distance(expected, actual!.Value) < 0.001f, $"expected {expected}, got {actual}");
}
