/*
 * Checks the life of visual effects: how they start, which calls return them to the object pool,
 * and how lightning is drawn. xUnit creates a new instance for each test, so the constructor
 * registers three small effect prefabs on a fresh stage and sets the scale rate before each test.
 * Tests play effects through a unit, a `VisualEffectPlayer` or the factory, advance time with
 * `stage.Run`, and then read `IsReturnedPool` or the scene objects.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Global;

namespace Karvex.Tests.Battle;

public class VisualEffectTests
{
    private readonly BattleStage stage = new();
    private readonly VisualEffectFactory factory = VisualEffectFactory.Instance;

    public VisualEffectTests()
    {
        // The duration of 2 seconds and the tween to a height of 1 are the numbers that the reuse
        // test relies on.
        stage.AddEffect("Effect_Hit", """<VisualEffect duration="2"><Object name="soul"><ParticleSystem/><PositionTween to="0 1"/></Object></VisualEffect>""");
        stage.AddEffect("Effect_Hit_Mark", """<VisualEffect isNoReturnDeath="true" isSkillCastEffect="true"/>""");
        stage.AddEffect("Effect_UI", """<VisualEffect isPlayOnEnabled="false" isChangeLocalScale="true"><ParticleSystem/></VisualEffect>""");
        // The factory is a shared singleton, so the rate is set again before each test instead of
        // relying on what an earlier test left behind.
        factory.SetScaleRate(0.5f);
    }

    [Fact]
    public void A_visual_effect_ends_after_its_duration_and_can_be_reused_by_another_unit()
    {
        var unit = stage.AddUnit(3);
        var effect = unit.PlayVisualEffectPointFollow("Effect_Hit")!;
        Assert.Equal(new(3, 0.5f, 0), effect.Object.Position);
        Assert.Equal(new(0.5f), effect.Object.LocalScale);
        // The two runs lie on either side of the duration of 2 seconds: 1.9 is too early, and 1.9
        // + 0.3 = 2.2 is past the end.
        stage.Run(1.9f);
        Assert.False(effect.IsReturnedPool);
        stage.Run(0.3f);
        Assert.True(effect.IsReturnedPool);

        // The pooled object keeps the final height of its tween. This makes the later check for 0
        // meaningful, because only a restart can reset it.
        Assert.Equal(1, effect.Object.Find("soul")!.LocalPosition.Y);

        // The reused effect starts over, its scale is applied only once, and its previous unit can no longer remove it.
        var second = stage.AddUnit();
        Assert.Same(effect, second.PlayVisualEffectOwner("Effect_Hit"));
        Assert.Equal((0, new(0.5f)), (effect.Object.Find("soul")!.LocalPosition.Y, effect.Object.LocalScale));
        unit.RemoveVisualEffectAll(true);
        Assert.False(effect.IsReturnedPool);
    }

    [Fact]
    public void A_reused_visual_effect_belongs_only_to_its_new_unit()
    {
        var (first, second) = (stage.AddUnit(), stage.AddUnit());
        first.PlayVisualEffectOwner("Effect_Hit")!.IsPlayedStatusEffect = true;
        // This returns the effect to the pool without going through the first unit, which may
        // still remember it when the second unit receives the same object.
        BattleObjectPool.Instance.ReturnAllObject();
        var effect = second.PlayVisualEffectOwner("Effect_Hit")!;
        first.RemoveVisualEffectAll(true);
        Assert.False(effect.IsReturnedPool);
        // Passing false must still remove the effect, so the status flag set during its first use
        // must not protect it in its second.
        second.RemoveVisualEffectAll(false);
        Assert.True(effect.IsReturnedPool);
    }

    [Fact]
    public void Visual_effects_can_be_removed_by_name_or_by_type()
    {
        var (player, hit, mark) = PlayHitAndMark();
        hit.IsPlayedStatusEffect = true;
        player.RemoveEffectAll(false);
        Assert.Equal([false, true], [hit.IsReturnedPool, mark.IsReturnedPool]);

        (player, hit, mark) = PlayHitAndMark();
        player.RemoveSkillCastVisualEffect();
        Assert.Equal([false, true], [hit.IsReturnedPool, mark.IsReturnedPool]);

        (player, hit, mark) = PlayHitAndMark();
        // The name also matches `Effect_Hit_Mark`, so removal by name is not limited to exact
        // matches.
        player.RemoveEffectName("Effect_Hit");
        Assert.Equal([true, true], [hit.IsReturnedPool, mark.IsReturnedPool]);
    }

    [Fact]
    public void Visual_effects_end_when_their_unit_dies_unless_they_are_marked_to_remain()
    {
        var (player, hit, mark) = PlayHitAndMark();
        player.RemoveEffectAllDeath();
        Assert.Equal([true, false], [hit.IsReturnedPool, mark.IsReturnedPool]);
    }

    [Fact]
    public void Switching_off_skill_effects_hides_all_visual_effects_except_those_in_windows()
    {
        ClientLocalDataStore.Instance.SkillEffectVisible = false;
        Assert.Null(factory.CreateEffect("Effect_UI", null, isPlay: false, isUIEffect: false));
        var effect = factory.CreateEffect("Effect_UI", null, isPlay: false, isUIEffect: true)!;
        // The scale stays 1 here, although the factory's rate is 0.5.
        Assert.Equal(Vector3.One, effect.Object.LocalScale);
        Assert.False(effect.GetComponent<ParticleSystem>()!.IsEmitting);
        effect.Play();
        Assert.True(effect.GetComponent<ParticleSystem>()!.IsEmitting);
        effect.ReturnObject();
        Assert.True(effect.Object.IsActive);
    }

    [Fact]
    public void Lightning_is_drawn_from_its_origin_to_the_chest_of_its_target()
    {
        var effect = new SceneObject("effect");
        var flash = new SceneObject("flash", effect) { LocalPosition = new(1, 0, 0) }.AddComponent<LighteningScript>();
        flash.TargetPlayer = stage.AddUnit(5);
        stage.Run(0.2f);
        var line = flash.GetComponent<LineRenderer>()!;
        Assert.Equal(5, line.PositionCount);
        Assert.Equal(new(1, 0, 0), line.GetPosition(0));
        Assert.Equal(new(5, 0.5f, 0), line.GetPosition(4));
        // The middle of the line from x = 1 to x = 5 is 3, and the tolerance of 0.1 leaves room
        // for a jagged line.
        Assert.InRange(line.GetPosition(2).X, 2.9f, 3.1f);

        flash.ReserveDestroy(0.3f);
        stage.Run(0.5f);
        // The reserved destruction removes the parent `effect`, not only the `flash` object that
        // holds the script.
        Assert.False(effect.Exists());
    }

    /// <summary>
    /// Plays both effects on a new unit through a new player, so a test can call this repeatedly
    /// and each removal affects only the latest pair.
    /// </summary>
    private (VisualEffectPlayer Player, VisualEffect Hit, VisualEffect Mark) PlayHitAndMark()
    {
        var (player, unit) = (new VisualEffectPlayer(), stage.AddUnit());
        return (player, Play("Effect_Hit"), Play("Effect_Hit_Mark"));

        VisualEffect Play(string name) => player.PlayPoint(unit, name, Vector3.One, 0)!;
    }
}
