/*
 * Tests how `SpineAnimController` picks a figure for a direction, plays its animations and reports
 * hits and completions. The constructor writes small figure files to a temporary folder, adds that
 * folder to the content index and loads the figures from there. The controller's callbacks feed
 * `completed` and `hits`, which tests read after stepping the world. A step lasts 0.1 seconds, so
 * a one-second attack takes about ten.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public sealed class FigureTests : IDisposable
{
    /// <summary>
    /// One definition serves the back, front and side figures. The hand sits 1 unit to the right of
    /// the root, which makes mirroring visible as a change of sign. Attacks last 1 second and raise
    /// `HitFreeze` at 0.5, so a complete attack contains one hit.
    /// </summary>
    private const string Figure = """
        {
          "bones": [ { "name": "root" }, { "name": "hand", "parent": "root", "x": 1 } ],
          "slots": [ { "name": "effect_point", "bone": "hand", "attachment": "effect_point" } ],
          "skins": [ { "name": "default", "attachments": { "effect_point": { "effect_point": { "type": "point" } } } } ],
          "events": { "HitFreeze": {} },
          "animations": {
            "idle": { "bones": { "hand": { "rotate": [ {}, { "time": 1 } ] } } },
            "run": { "bones": { "hand": { "rotate": [ {}, { "time": 1 } ] } } },
            "skill": { "bones": { "hand": { "rotate": [ {}, { "time": 1 } ] } } },
            "attack": { "bones": { "hand": { "rotate": [ {}, { "time": 1 } ] } }, "events": [ { "time": 0.5, "name": "HitFreeze" } ] },
            "attack2": { "bones": { "hand": { "rotate": [ {}, { "time": 1 } ] } }, "events": [ { "time": 0.5, "name": "HitFreeze" } ] }
          }
        }
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("figures").FullName;
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly SpineAnimController controller = new();
    private readonly List<string> completed = [];
    private int hits;

    public FigureTests()
    {
        var characters = Directory.CreateDirectory(Path.Combine(folder, "Assets/SpineAsset/Character")).FullName;
        foreach (var side in new[] { "back", "front", "side" }) File.WriteAllText($"{characters}/test_{side}_SkeletonData.asset", Figure);
        // The content system must be in place before `LoadCharacterAllSkeleton` looks up "test"
        // below.
        world.Provide(new ContentSystem(world, new ContentIndex([.. ContentFolders.Find(), folder])));
        GameTemplates.Connect(world);

        controller.SetSkeletonAnimation(ResourceLoader.LoadCharacterAllSkeleton("test", new SceneObject("unit")));
        controller.SetAnimationEvent(_ => { }, name =>
        {
            completed.Add(name);
            // Attacks alternate because this callback advances the index on completion; without it
            // the tests that expect "attack2" would fail.
            controller.IncreaseAttackAnimIndex();
        }, _ => hits++);
    }

    private SkeletonAnimationInfo Info => controller.AnimationInfo!;

    /// <summary>
    /// xUnit creates an instance per test and disposes it afterwards, so each test has its own
    /// folder.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// When x and y have the same sign, the larger part decides: (0.5, 0.8) is BACK and (0.8, 0.5)
    /// is RIGHT. With opposite signs the horizontal part wins even if it is smaller, as in (0.5,
    /// -0.8). No movement gives RIGHT.
    /// </summary>
    [Theory]
    [InlineData(0.5f, -0.8f, AnimDirection.RIGHT)]
    [InlineData(-0.5f, 0.8f, AnimDirection.LEFT)]
    [InlineData(0.5f, 0.8f, AnimDirection.BACK)]
    [InlineData(0.8f, 0.5f, AnimDirection.RIGHT)]
    [InlineData(-0.5f, -0.8f, AnimDirection.FRONT)]
    [InlineData(-0.8f, -0.5f, AnimDirection.LEFT)]
    [InlineData(0, 0, AnimDirection.RIGHT)]
    public void A_unit_faces_the_direction_it_moves_in(float x, float y, AnimDirection facing)
    {
        controller.ChangeAnim(new(x, y, 0), "run");
        Assert.Equal(facing, controller.LastAnimDirection);
        Assert.Equal(facing == AnimDirection.LEFT, Info.left!.Object.IsShown);
        Assert.Equal(facing == AnimDirection.FRONT, Info.front!.Object.IsShown);
    }

    [Fact]
    public void A_unit_that_has_turned_keeps_facing_that_way_when_idle()
    {
        controller.ChangeAnim(new(1, 0, 0), "run");
        // The figure has no "jump" animation, yet the turn must still be recorded for the later
        // idle call.
        controller.ChangeSkeletonAnimDirection(AnimDirection.BACK, "jump");
        controller.ChangeAnimLastDirection("idle");
        Assert.Equal(AnimDirection.BACK, controller.LastAnimDirection);
        Assert.Equal((true, "idle"), (Info.back!.Object.IsShown, Info.back.AnimationName));
    }

    [Fact]
    public void A_unit_that_faces_left_is_a_mirror_image_of_one_that_faces_right()
    {
        controller.ChangeAnim(new(-1, 0, 0), "idle");
        // Facing left turns the hand's x of 1 into -1, while asking for RIGHT directly still gives
        // 1. An unknown bone yields `NoPoint`.
        Assert.Equal(-1, controller.GetSlotPosition("effect_point").X);
        Assert.Equal(1, Info.GetSlotPos(AnimDirection.RIGHT, "effect_point").X);
        Assert.Equal(SkeletonAnimationInfo.NoPoint, controller.GetBonePosition("tail"));
    }

    [Fact]
    public void Attack_animations_alternate_and_each_hits_once_even_if_the_unit_turns()
    {
        controller.SetAttackNameList(["attack", "attack2"]);
        controller.ChangeAnim(new(1, 0, 0), "attack");
        AnimDirection[] ways = [AnimDirection.BACK, AnimDirection.LEFT, AnimDirection.FRONT, AnimDirection.RIGHT];
        // Turning every 7 steps during attacks of about 10 makes the turns fall both before and
        // after the hit. The playing position must carry over to the newly shown figure, or hits
        // would be lost or repeated. The limit of 200 steps ends the loop if attacks stop
        // completing.
        for (var step = 0; completed.Count < 10 && step < 200; step++)
        {
            if (step % 7 == 0) controller.ChangeSkeletonAnimDirection(ways[step / 7 % 4], "attack");
            world.Step(0);
        }

        Assert.Equal(10, hits);
        Assert.Equal(["attack", "attack2", "attack"], completed.Take(3));

        // Alternation must also work after an idle phase, so the next two attacks have to differ.
        controller.ChangeAnim(new(1, 0, 0), "idle");
        completed.Clear();
        controller.ChangeAnim(new(1, 0, 0), "attack");
        for (var step = 0; completed.Count < 2 && step < 40; step++) world.Step(0);
        Assert.NotEqual(completed[0], completed[1]);
    }

    [Fact]
    public void The_spinning_animation_of_a_unit_does_not_change_how_often_the_unit_hits()
    {
        controller.ChangeAnim(new(1, 0, 0), "attack");
        for (var step = 0; step < 50; step++)
        {
            controller.ShowSpin(step / 4.0);
            world.Step(0);
        }

        // Fifty steps are 5 seconds, with hits due at 0.5, 1.5 and so on up to 4.5. That makes
        // five, or four if the last attack starts slightly late.
        Assert.InRange(hits, 4, 5);
        // A negative value ends the spin and brings back the figure for the unit's own direction.
        controller.ShowSpin(-1);
        Assert.True(Info.right!.Object.IsShown);
    }

    [Fact]
    public void A_new_attack_speed_applies_to_all_attack_animations_of_a_unit()
    {
        controller.SetAttackNameList(["attack", "attack2"]);
        controller.ChangeAnim(new(1, 0, 0), "attack");
        while (completed.Count == 0) world.Step(0);
        Assert.Equal("attack2", Info.right!.AnimationName);
        // The speed is given for "attack" while "attack2" is playing, so it has to reach the
        // running animation as well.
        controller.ChangeTimeScale("attack", 2);
        Assert.Equal(2, Info.right.TimeScale);
    }

    [Fact]
    public void The_ghost_trail_of_a_skill_stays_visible_when_the_unit_turns()
    {
        controller.ChangeAnim(new(1, 0, 0), "skill");
        Assert.True(Info.right!.GetComponent<GhostTrail>()!.Enabled);
        // Each direction has its own figure and `GhostTrail`, so a turn has to enable the trail on
        // the figure that becomes visible. Leaving the skill switches it off again.
        controller.ChangeSkeletonAnimDirection(AnimDirection.BACK, "skill");
        Assert.True(Info.back!.GetComponent<GhostTrail>()!.Enabled);
        controller.ChangeAnim(new(0, 1, 0), "idle");
        Assert.False(Info.back!.GetComponent<GhostTrail>()!.Enabled);
    }
}
