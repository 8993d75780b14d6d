using Karvex.Global;

namespace Karvex.Battle;

/// <summary>The events of a unit. Subscribers must remove their own handlers.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>
    /// Raised when the unit is hurt or healed. Arguments: the change, including damage that shields have absorbed, and the remaining HP as a fraction
    /// of the maximum.
    /// </summary>
    public Action<int, float>? onChangeHp;

    /// <summary>Raised when the unit gains or loses MP. Argument: the current MP as a fraction of the maximum.</summary>
    public Action<float>? onChangeMp;

    /// <summary>
    /// Raised when HP or shields have changed. Arguments: HP including shields, and shields alone, both as a fraction of the maximum HP.
    /// </summary>
    public Action<float, float>? onChangeShield;

    /// <summary>
    /// Raised when the boss of a guild raid is defeated and revives at a higher level. Argument: how often the boss has appeared in this battle,
    /// so 2 after its first defeat.
    /// </summary>
    public Action<int>? onChangedBossStep;

    /// <summary>Raised before the unit dies. A handler can prevent the death by healing the unit.</summary>
    public Action? onBelowHpZero;

    public Action<CharacterDieInfo>? onDied;

    public Action? onUseSkill;

    /// <summary>
    /// Raised when this unit casts a skill, unless it is an enemy. Arguments: the character's id, the skill's name and the skill's id.
    /// </summary>
    public Action<int, string, int>? onStartSkill;

    /// <summary>Raised once per normal attack. Argument: the target.</summary>
    public Action<BattlePlayer>? onNormalAttack;

    public Action<BattlePlayer>? onCritical;

    /// <summary>Raised when this unit kills an enemy. Arguments: this unit, and the id of the skill that killed the enemy, or 0.</summary>
    public Action<BattlePlayer, int>? onKillEnemy;

    public Action? onAllyKillEnemy;

    /// <summary>
    /// Raised when this unit has hurt another one. Arguments: the unit that was hurt, and its remaining HP as a fraction of the maximum.
    /// </summary>
    public Action<BattlePlayer, float>? onTargetHpChanged;

    /// <summary>Raised before this unit deals damage. Arguments: the target, and its HP before the hit as a fraction of the maximum.</summary>
    public Action<BattlePlayer, float>? onCheckTargetHpBelowRate;

    public Action? onAttackShield;
}
