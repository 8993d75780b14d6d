using Karvex.Global;

namespace Karvex.Battle;

/// <summary>The events of a unit.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>
    /// Raised after each hit, after healing that restores HP, and when a status effect changes the maximum HP. Arguments: the change including
    /// damage to shields, and the fraction of HP that remains.
    /// </summary>
    public Action<int, float>? onChangeHp;

    /// <summary>Raised when the MP may have changed. Argument: the current MP as a fraction of the maximum.</summary>
    public Action<float>? onChangeMp;

    /// <summary>Raised when the shields change. Arguments: HP plus shields, and shields alone, as fractions of the maximum HP.</summary>
    public Action<float, float>? onChangeShield;

    /// <summary>
    /// Raised when a guild raid boss revives at a higher level. Argument: 2 after the first revival, 3 after the second, and so on.
    /// </summary>
    public Action<int>? onChangedBossStep;

    /// <summary>Raised before damage kills the unit. A handler can prevent the death by healing the unit.</summary>
    public Action? onBelowHpZero;

    public Action<CharacterDieInfo>? onDied;

    public Action? onUseSkill;

    /// <summary>
    /// Raised when <see cref="TrySkillCast"/> casts an active skill, except for enemies. Arguments: character id, skill name and skill id.
    /// </summary>
    public Action<int, string, int>? onStartSkill;

    /// <summary>Raised once per normal attack. Argument: the target.</summary>
    public Action<BattlePlayer>? onNormalAttack;

    public Action<BattlePlayer>? onCritical;

    /// <summary>Raised when damage from this unit defeats a unit. Arguments: this unit, and the id of the skill used, or 0.</summary>
    public Action<BattlePlayer, int>? onKillEnemy;

    public Action? onAllyKillEnemy;

    /// <summary>Raised after this unit has dealt damage. Arguments: the target, and the fraction of its HP that remains.</summary>
    public Action<BattlePlayer, float>? onTargetHpChanged;

    /// <summary>
    /// Raised before this unit deals damage. Arguments: the target, and the fraction of its HP that remains before the hit.
    /// </summary>
    public Action<BattlePlayer, float>? onCheckTargetHpBelowRate;

    public Action? onAttackShield;
}
