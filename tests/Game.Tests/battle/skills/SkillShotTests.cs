/*
 * Tests shots, marks, summons and status effects of skills in a duel between an archer and one
 * sturdy enemy. The constructor runs before each test case and steps the battle until the archer
 * has a target, so each case begins in a running fight. A cast has two stages: CastSkill on the
 * unit begins it, and Cast on the skill carries it out. Tests call the second stage by hand or
 * step the battle until it happens, then look at projectiles, effects or HP.
 */
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Battle.Projectiles;
using Karvex.Battle.Skills;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.Battle;

public class SkillShotTests
{
    private readonly Skirmish battle = new();
    private readonly BattlePlayer archer;
    private readonly BattlePlayer enemy;

    public SkillShotTests()
    {
        archer = battle.Add(105, TeamType.Blue, 4, 3);
        enemy = battle.Add(1, TeamType.Red, 6, 3);
        // Evaluated from right to left: the maximum grows a hundredfold first, and the HP then
        // take the new maximum.
        enemy.Status.Hp = enemy.Status.MaxHp *= 100;
        Skirmish.Board.StartBattle();
        for (var i = 0; i < 300 && archer.GetAttackTarget() == null; i++) battle.Step();
    }

    [Fact]
    public void An_aiming_line_and_a_target_mark_are_shown_until_the_archer_shoots()
    {
        var skill = archer.GetSkills()[0];
        skill.SkillData.IsFireTargetConnection = 1;
        Cast(skill);
        // One is the line to the target and the other the mark on it.
        Assert.Equal(2, CountMarks());
        var line = battle.World.Scenes.FindComponent<LighteningScript>()!;
        Assert.Equal(enemy, line.TargetPlayer);

        // A cast that is interrupted and started again leaves no old marks behind.
        Cast(skill);
        Assert.Equal(2, CountMarks());
        // Waits up to 120 steps for the shot. The assertion below checks IsUsedRound too, so a
        // shot that never comes isn't mistaken for marks that were removed.
        for (var i = 0; i < 120 && !skill.IsUsedRound; i++) battle.Step();
        Assert.Equal((true, 0), (skill.IsUsedRound, CountMarks()));
    }

    /// <summary>A stun interrupts the first cast between its two shots.</summary>
    [Fact]
    public void A_skill_starts_again_with_its_first_hit_after_an_interrupted_cast()
    {
        var skill = archer.GetSkills()[0];
        (skill.SkillData.Power, skill.SkillData.SecondPower) = (3, 0.5f);
        Cast(skill);
        skill.Cast();
        // The stun comes after the first shot, and the return to the attack state lets the archer
        // cast again.
        archer.ChangeState(StunState.Instance);
        archer.ChangeState(AttackTargetState.Instance);
        Cast(skill);
        // Read after the second cast has begun but before its shot, so damage from the first cast
        // doesn't count.
        var hp = enemy.Status.Hp;
        skill.Cast();
        battle.Run(0.5f);
        // The first hit has a power of 3 and the second one of 0.5. If the skill had continued
        // with its second hit, that hit alone would stay below the attack power.
        Assert.True(hp - enemy.Status.Hp > archer.GetActualStatusValue(CharacterStatusType.PhysicalAttackPower));
    }

    /// <summary>The cases: a skill that deals its damage immediately, and one whose projectile hits later.</summary>
    [Theory]
    [InlineData(SkillType.NormalDamage)]
    [InlineData(SkillType.ProjectileTargetDirection)]
    public void A_skill_that_reacts_to_damage_does_not_trigger_itself(SkillType type)
    {
        var row = new ClientSkillData
        {
            Id = 1, SkillType = $"{type}", SkillCastCondition1 = "TargetDamaged", SkillTargetType = "Target", Power = 0.5f,
            ProjectileName = "Projectile_Arrow", ProjectileTargetType = "Enemy",
        };
        Skill answer = type == SkillType.NormalDamage ? new SkillNormalDamage(row) : new SkillProjectileTargetDirection(row);
        // The archer loses his own skills and becomes idle, because any other hit of his would be
        // counted as well.
        archer.ClearSkill();
        archer.ChangeState(IdleState.Instance);
        answer.SetOwner(archer);
        var hits = 0;
        enemy.onChangeHp += (_, _) => hits++;
        enemy.Damage(new() { attacker = archer });
        battle.Run(1);
        // One hit is the damage dealt by hand and the other is the answer to it. If the answer
        // triggered itself, there would be more.
        Assert.Equal(2, hits);
    }

    [Fact]
    public void A_summoned_phantom_disappears_when_its_hero_dies()
    {
        archer.SetOpenSkill([1001], 0);
        archer.CastSkill(1001);
        archer.CastingSkill!.Cast();
        Assert.True(HasPhantom());
        archer.Death();
        Assert.False(HasPhantom());

        // The phantom is a projectile in the scene, so it is recognized by its resource path.
        bool HasPhantom() => battle.World.Scenes.FindComponents<Projectile>().Exists(shot => shot.ResourcePath.Contains("Phantom"));
    }

    /// <summary>
    /// An even count is rounded down: with 4, three projectiles are fired.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    [InlineData(5, 5)]
    [InlineData(4, 3)]
    public void A_fan_shaped_shot_always_has_an_odd_number_of_projectiles(int count, int shots)
    {
        archer.ClearSkill();
        archer.SetOpenSkill([1201], 0);
        var skill = archer.GetSkills()[0];
        // IsReady isn't called here, so the target is added by hand.
        skill.AddTarget(enemy);
        skill.SkillData.ProjectileCount = count;
        skill.Cast();
        Assert.Equal(shots, battle.World.Scenes.FindComponents<Projectile>().Count(shot => shot.ResourcePath.Contains("Arrow")));
    }

    /// <summary>The status effect that raises the attack speed must be active before the unit starts to shoot.</summary>
    [Fact]
    public void The_attack_speed_bonus_of_a_skill_also_applies_to_the_shots_of_that_skill()
    {
        // The operands are evaluated from left to right, so the run with the bonus comes before
        // the one that removes effect 184 from the skill's data.
        Assert.True(CountHits(isHastened: true) > CountHits(isHastened: false));

        int CountHits(bool isHastened)
        {
            archer.ClearSkill();
            archer.SetOpenSkill([1301], 0);
            var (skill, hits) = (archer.GetSkills()[0], 0);
            skill.AddTarget(enemy);
            if (!isHastened) skill.SkillData.StatusEffectList.Remove(184);
            archer.CastSkill(1301);
            Assert.Equal(SkillStandingFireAttackState.Instance, archer.GetCurrentState());
            // Hits count from here until the StandingFire effect ends. It must already be active
            // after CastSkill, or the loop would end at once with no hits. The handler of the
            // first run stays attached, but it increments its own counter.
            enemy.onChangeHp += (_, _) => hits++;
            while (archer.HasAliveStatusEffect(StatusEffectType.StandingFire)) battle.Step();
            return hits;
        }
    }

    /// <summary>The shield is needed, because a unit alone among enemies would not survive for long.</summary>
    [Fact]
    public void A_unit_that_teleports_behind_the_enemy_at_the_start_gets_a_shield()
    {
        archer.SetOpenSkill([60031], 0);
        battle.Step();
        // The archer started at X 4 and the enemy at 6, so a larger X means that he has passed the
        // enemy.
        Assert.True(archer.GetPosition().X > enemy.GetPosition().X);
        Assert.True(archer.GetTotalNormalShieldHp() > 0);
    }

    [Fact]
    public void A_skill_that_turns_enemies_into_cake_also_damages_them()
    {
        var foes = new List<BattlePlayer> { enemy };
        for (var z = 0; z < 7; z++) foes.Add(battle.Add(1, TeamType.Red, 10, z));
        archer.SetOpenSkill([1701], 0);
        archer.CastSkill(1701);
        // All eight foes are healed after the cast has begun, so HP missing at the end were lost
        // to the skill or later.
        foes.ForEach(foe => foe.Status.Hp = foe.Status.MaxHp);
        archer.CastingSkill!.Cast();
        battle.Run(0.5f);
        var cakes = foes.FindAll(foe => foe.HasAliveStatusEffect(StatusEffectType.MakeCake));
        Assert.Equal(2, cakes.Count);
        Assert.All(cakes, foe => Assert.True(foe.GetHpRate() < 1));
    }

    /// <summary>
    /// Begins a cast in the required order: without full mana, IsReady finds no targets. The shot
    /// itself follows when the battle is stepped or the test calls Cast on the skill.
    /// </summary>
    private void Cast(Skill skill)
    {
        archer.ChangeMpFull();
        Assert.True(skill.IsReady());
        archer.CastSkill(skill.GetSkillId());
    }

    private int CountMarks() => battle.World.Scenes.FindComponents<VisualEffect>()
        .Count(effect => effect.ResourcePath.Contains("Effect_ProjectileTargetConnection") || effect.ResourcePath.Contains("Effect_Aiming_Mark"));
}
