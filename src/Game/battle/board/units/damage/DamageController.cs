using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Calculates the damage of a hit. This has side effects, such as healing the attacker and reflecting damage.</summary>
public sealed partial class DamageController
{
    /// <summary>The defence that halves the damage.</summary>
    private const float HalfDefence = 300;

    /// <summary>The lowest defence after penetration. Negative defence increases the damage, up to ten times at this value.</summary>
    private const float MinDefence = -0.9f * HalfDefence;

    /// <summary>The highest fraction of the damage that a unit's damage reduction can prevent.</summary>
    private const float MaxReduction = 0.9f;

    private static RandomSource Chance => World.Current.GameRandom;

    /// <summary>Calculates the damage of a hit. Its attacker and target must be set.</summary>
    public DamageResult GetDamage(DamageProperty hit)
    {
        if (hit.fixedDamage > 0) return new DamageResult { damage = MathF.Truncate(hit.fixedDamage) };
        var (attacker, target) = (hit.attacker!, hit.target!);
        if (FindEscape(hit, attacker, target) is { } escape) return new DamageResult { damageFloatType = escape };

        var damage = GetAttackPower(hit.damageAttackType, attacker) * hit.power;
        var isCritical = DiceCritical(hit, attacker, target);
        if (isCritical) damage = AddCritical(hit, attacker, target, damage);
        damage = AddExtra(hit, attacker, target, Defend(hit, attacker, target, damage));
        damage += GetIncrease(hit, attacker, target, damage) - damage * Math.Min(GetReduction(attacker, target), MaxReduction)
            + damage * target.GetActualStatusValue(CharacterStatusType.TakeDamageIncrease);
        if (damage > 0) Drain(hit, attacker, target, damage);
        damage = ApplyFinalFactors(hit, attacker, target, damage);
        if (damage > 0) ApplyReflection(hit, attacker, target, damage);
        damage *= Math.Max(1, Global.BattleMapManager.Instance.PvpDamageUpRate);
        return new DamageResult
        {
            damage = MathF.Truncate(damage),
            damageFloatType = GetFloatType(hit.damageDefenceType, isCritical),
        };
    }

    private static float GetAttackPower(DamageType type, BattlePlayer attacker) => type switch
    {
        DamageType.Magical => attacker.GetActualStatusValue(CharacterStatusType.MagicalAttackPower),
        DamageType.Physical => attacker.GetActualStatusValue(CharacterStatusType.PhysicalAttackPower),
        _ => 0,
    };

    private static DamageFloatType GetFloatType(DamageType defence, bool isCritical) => defence switch
    {
        DamageType.Magical => isCritical ? DamageFloatType.MagicalCritical : DamageFloatType.MagicalDamage,
        DamageType.Physical when isCritical => DamageFloatType.PhysicalCritical,
        _ => DamageFloatType.PhysicalDamage,
    };

    private static bool IsInFront(BattlePlayer attacker, BattlePlayer target) =>
        CodeHelper.IsTargetInFront(target.Object, target.GetAttackDir(), attacker.Object, 120);
}
