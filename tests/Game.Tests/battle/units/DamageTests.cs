/*
 * Sends single hits through the damage calculation and compares the HP lost with exact numbers.
 * Each test works on its own Sparring, where a plain hit takes 100 of the target's 1000 HP, so an
 * expected number reads as a percentage. SetStats writes the stats of a case onto either unit
 * before the hit. Stats stay set until they are overwritten, so later hits in a test build on
 * earlier lines.
 */
using Karvex.Battle;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>Checks the damage of a hit, with stats that each test sets.</summary>
public class DamageTests
{
    private readonly Sparring ring = new();

    private BattlePlayer Attacker => ring.Hero;

    private BattlePlayer Target => ring.Foe;

    /// <summary>Each case lists the stats of the attacker and then those of the target, as "Stat=value".</summary>
    [Theory]
    [InlineData("", "", 100)]
    [InlineData("", "PhysicalDefencePower=100", 75)]
    [InlineData("PhysicalArmorPenetrationPercent=0.5", "PhysicalDefencePower=200", 75)]
    [InlineData("PhysicalArmorPenetration=250", "PhysicalDefencePower=100", 200)]
    [InlineData("PhysicalArmorPenetration=400", "PhysicalDefencePower=100", 1000)]
    [InlineData("PhysicalArmorPenetration=900", "PhysicalDefencePower=100", 1000)]
    [InlineData("CriticalRate=1,CriticalDamageRate=1.5", "", 150)]
    [InlineData("CriticalRate=1,CriticalDamageRate=1.5", "CriticalDamageReduce=0.2", 130)]
    [InlineData("DamageIncrease=0.2,PhysicalDamageIncrease=0.1,MagicalDamageIncrease=5", "NormalDamageReduce=0.1", 120)]
    [InlineData("", "DamageReduce=1.5", 10)]
    [InlineData("", "DamageReduce=-0.5,TakeDamageIncrease=0.25", 175)]
    public void The_damage_of_a_hit_depends_on_the_stats_of_both_units(string ofAttacker, string ofTarget, int expected)
    {
        SetStats(Attacker, ofAttacker);
        SetStats(Target, ofTarget);
        // The defence cases fit 300 / (300 + defence left after penetration): 100 gives 75, and
        // 100 - 250 = -150 gives 200. From -300 on, the target loses its whole 1000 HP. Increases
        // and reductions are added up, not multiplied: 1 + 0.2 + 0.1 - 0.1 gives 120, and the
        // magical increase doesn't count for this physical hit. A reduction of 1.5 still lets 10
        // through.
        Assert.Equal(expected, ring.Hit(new DamageProperty()));
    }

    [Fact]
    public void Units_deal_more_damage_if_the_battle_gives_their_synergy_a_bonus()
    {
        Attacker.SynergyDamageIncreaseRate = 1.2f;
        Assert.Equal(120, ring.Hit(new DamageProperty()));
    }

    [Fact]
    public void Fixed_damage_cannot_be_avoided_or_reduced()
    {
        SetStats(Target, "NormalAttackDodge=1,InvincibleShield=1,PhysicalDefencePower=500");
        // The fraction of 12.9 is dropped, at the latest by the cast to int in Hit. Rounding would
        // give 13.
        Assert.Equal(12, ring.Hit(new DamageProperty { fixedDamage = 12.9f }));
    }

    [Fact]
    public void Skills_cannot_be_dodged_and_deal_critical_hits_only_with_the_SkillCritical_stat()
    {
        SetStats(Attacker, "CriticalRate=1,CriticalDamageRate=2");
        SetStats(Target, "NormalAttackDodge=1");
        Assert.Equal(0, ring.Hit(new DamageProperty()));
        // The dodge that stopped the normal hit still applies here, as does the critical rate of
        // 1, yet the skill deals exactly its plain damage.
        Assert.Equal(100, ring.Hit(new DamageProperty { damageSource = DamageSource.Skill }));
        SetStats(Attacker, "SkillCritical=1");
        Assert.Equal(200, ring.Hit(new DamageProperty { damageSource = DamageSource.Skill }));
    }

    [Fact]
    public void Each_charge_of_the_invincible_shield_blocks_one_hit()
    {
        SetStats(Target, "InvincibleShield=1");
        Assert.Equal(0, ring.Hit(new DamageProperty()));
        Assert.Equal(100, ring.Hit(new DamageProperty()));
    }

    [Fact]
    public void An_attacker_is_healed_by_life_steal_and_hurt_by_reflected_damage()
    {
        SetStats(Attacker, "DamageAbsorb=0.5");
        SetStats(Target, "ReflectDamage=0.3");
        // Leaves room for the heal below the maximum of 1000. The hit deals 100, so life steal
        // returns 50 and reflection takes 30: 500 + 50 - 30 = 520.
        Attacker.Status.Hp = 500;
        ring.Hit(new DamageProperty());
        Assert.Equal(520, Attacker.Status.Hp);
    }

    [Fact]
    public void The_projectile_of_a_dead_unit_deals_no_damage()
    {
        // If the hit still counted, this huge reflection would strike the dead attacker and could
        // make him die a second time.
        SetStats(Target, "ReflectDamage=100");
        var deaths = 0;
        Attacker.onDied += _ => deaths++;
        Attacker.Death();
        Assert.Equal(0, ring.Hit(new DamageProperty()));
        Assert.Equal(1, deaths);
    }

    [Fact]
    public void Dead_units_cannot_be_healed()
    {
        Target.Death();
        var changes = 0;
        // Added after the death, so that changes made by Death itself don't count. Neither setting
        // the HP to 0 nor the heal may raise the event.
        Target.onChangeHp += (_, _) => changes++;
        Target.Status.Hp = 0;
        Target.IncreaseHPValue(Attacker, 100);
        Assert.Equal((0, 0), (Target.Status.Hp, changes));
    }

    /// <summary>
    /// Overwrites the named stats and leaves the others alone. An empty text sets nothing, because
    /// empty entries are removed, and an unknown name throws. The invariant culture makes "0.5"
    /// mean the same on every machine.
    /// </summary>
    private static void SetStats(BattlePlayer unit, string stats)
    {
        foreach (var one in stats.Split(',', StringSplitOptions.RemoveEmptyEntries))
            unit.SetStatusValue(Enum.Parse<Stat>(one.Split('=')[0]),
                float.Parse(one.Split('=')[1], System.Globalization.CultureInfo.InvariantCulture));
    }
}
