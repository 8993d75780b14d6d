using Karvex.Battle;
using Karvex.Data.Client;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>What a hit does. Attacker and target have no stats but those that a test gives them.</summary>
public class DamageTests
{
    private readonly BattleArena arena = new();
    private readonly BattlePlayer attacker;
    private readonly BattlePlayer target;

    public DamageTests()
    {
        (attacker, target) = (arena.AddDummy(TeamType.Blue, 3, 3), arena.AddDummy(TeamType.Red, 4, 3));
        BattleArena.Board.StartBattle();
        foreach (var unit in new[] { attacker, target })
        {
            unit.ClearSkill();
            unit.RemoveAllStatusEffect();
            unit.Status.SetData(new CharacterStatusData());
            unit.SetStatusValue(Stat.MaxHp, 1000);
            unit.Status.InitStatusValues();
        }

        attacker.SetStatusValue(Stat.PhysicalAttackPower, 100);
        attacker.SetStatusValue(Stat.MagicalAttackPower, 200);
    }

    /// <summary>Stats of the attacker, then of the target, as "Stat=value".</summary>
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
    public void StatsOfBothSidesDecide(string ofAttacker, string ofTarget, int expected)
    {
        SetStats(attacker, ofAttacker);
        SetStats(target, ofTarget);
        Assert.Equal(expected, Hit(new DamageProperty()));
    }

    [Fact]
    public void AFixedAmountKnowsNoDefence()
    {
        SetStats(target, "NormalAttackDodge=1,InvincibleShield=1,PhysicalDefencePower=500");
        Assert.Equal(12, Hit(new DamageProperty { fixedDamage = 12.9f }));
    }

    [Fact]
    public void SkillsAreNeverDodgedAndCriticalOnlyWithLeave()
    {
        SetStats(attacker, "CriticalRate=1,CriticalDamageRate=2");
        SetStats(target, "NormalAttackDodge=1");
        Assert.Equal(0, Hit(new DamageProperty()));
        Assert.Equal(100, Hit(new DamageProperty { damageSource = DamageSource.Skill }));
        SetStats(attacker, "SkillCritical=1");
        Assert.Equal(200, Hit(new DamageProperty { damageSource = DamageSource.Skill }));
    }

    [Fact]
    public void AChargeOfTheInvincibleShieldBlocksOneHit()
    {
        SetStats(target, "InvincibleShield=1");
        Assert.Equal(0, Hit(new DamageProperty()));
        Assert.Equal(100, Hit(new DamageProperty()));
    }

    [Fact]
    public void TheAttackerHealsByWhatItAbsorbsAndSuffersWhatIsReflected()
    {
        SetStats(attacker, "DamageAbsorb=0.5");
        SetStats(target, "ReflectDamage=0.3");
        attacker.Status.Hp = 500;
        Hit(new DamageProperty());
        Assert.Equal(520, attacker.Status.Hp);
    }

    [Fact]
    public void AShotWhoseShooterHasFallenHurtsNobodyAndKillsItsShooterNoSecondTime()
    {
        SetStats(target, "ReflectDamage=100");
        var deaths = 0;
        attacker.onDied += _ => deaths++;
        attacker.Death();
        Assert.Equal(0, Hit(new DamageProperty()));
        Assert.Equal(1, deaths);
    }

    [Fact]
    public void TheFallenAreNotHealed()
    {
        target.Death();
        var changes = 0;
        target.onChangeHp += (_, _) => changes++;
        target.Status.Hp = 0;
        target.IncreaseHPValue(attacker, 100);
        Assert.Equal((0, 0), (target.Status.Hp, changes));
    }

    private int Hit(DamageProperty hit)
    {
        var before = target.Status.Hp;
        hit.attacker = attacker;
        target.Damage(hit);
        return (int)(before - target.Status.Hp);
    }

    private static void SetStats(BattlePlayer unit, string stats)
    {
        foreach (var one in stats.Split(',', StringSplitOptions.RemoveEmptyEntries))
            unit.SetStatusValue(Enum.Parse<Stat>(one.Split('=')[0]),
                float.Parse(one.Split('=')[1], System.Globalization.CultureInfo.InvariantCulture));
    }
}
