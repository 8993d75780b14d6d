using Karvex.Misc;

namespace Karvex.Battle.StatusEffects;

/// <summary>Groups of status effect types.</summary>
public static class StatusEffectTypeExtension
{
    /// <summary>Whether the effect counts as a debuff, regardless of its value.</summary>
    public static bool IsDebuffType(this StatusEffectType type) => type is
        StatusEffectType.Stun or StatusEffectType.Bleeding or StatusEffectType.Blind or StatusEffectType.DimVision
        or StatusEffectType.Silence or StatusEffectType.ReduceHpRecovery or StatusEffectType.YellowTurbanMark
        or StatusEffectType.Fear or StatusEffectType.Provocation or StatusEffectType.HealBan or StatusEffectType.KnockbackJump;

    /// <summary>Whether the effect counts as a debuff if its value is negative.</summary>
    public static bool IsStatType(this StatusEffectType type) => type is
        StatusEffectType.HP or StatusEffectType.MaxHp
        or StatusEffectType.PhysicalAttackPower or StatusEffectType.PhysicalAttackPowerPercent
        or StatusEffectType.MagicalAttackPower or StatusEffectType.MagicalAttackPowerPercent
        or StatusEffectType.PhysicalDefencePower or StatusEffectType.PhysicalDefencePowerPercent
        or StatusEffectType.MagicalDefencePower or StatusEffectType.MagicalDefencePowerPercent
        or StatusEffectType.AttackDistance or StatusEffectType.AttackSpeed or StatusEffectType.MoveSpeed or StatusEffectType.SightDistance
        or StatusEffectType.CriticalRate or StatusEffectType.CriticalDamageRate
        or StatusEffectType.MeleeDodge or StatusEffectType.ProjectileDodge
        or StatusEffectType.MeleeAccuracy or StatusEffectType.RangeAccuracy
        or StatusEffectType.ChangeActiveCoolTime or StatusEffectType.IncreaseHpRecovery;

    /// <summary>Whether texts show the value of the effect as a plain number. Most other values are shown as percentages.</summary>
    public static bool IsApplyValueSimple(this StatusEffectType type) => type is
        StatusEffectType.MaxHp or StatusEffectType.PhysicalAttackPower or StatusEffectType.MagicalAttackPower
        or StatusEffectType.PhysicalDefencePower or StatusEffectType.MagicalDefencePower or StatusEffectType.AttackDistance
        or StatusEffectType.DotMpRecoveryPeriod or StatusEffectType.DotMpRecovery or StatusEffectType.ExtraNormalAttack
        or StatusEffectType.BattleGold or StatusEffectType.ChangeMp or StatusEffectType.ChangeMpFirstFull or StatusEffectType.StealMp
        or StatusEffectType.InvincibleShield or StatusEffectType.CrossbowSkillAttack;
}
