using Karvex.Global;

namespace Karvex.Battle;

/// <summary>The events of a unit. Subscribers must remove their own handlers.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Arguments: the change, and the remaining share of HP.</summary>
    public Action<int, float>? onChangeHp;

    /// <summary>Argument: the remaining share of MP.</summary>
    public Action<float>? onChangeMp;

    /// <summary>Arguments: HP including shields, and shields alone, both as a share of the maximum HP.</summary>
    public Action<float, float>? onChangeShield;

    /// <summary>Argument: the step that the boss of a guild raid has reached.</summary>
    public Action<int>? onChangedBossStep;

    /// <summary>Raised before the unit dies. A handler can prevent the death.</summary>
    public Action? onBelowHpZero;

    public Action<CharacterDieInfo>? onDied;

    public Action? onUseSkill;

    /// <summary>Arguments: the character's id, the skill's name and the skill's id.</summary>
    public Action<int, string, int>? onStartSkill;

    /// <summary>Raised once per normal attack. Argument: the target.</summary>
    public Action<BattlePlayer>? onNormalAttack;

    public Action<BattlePlayer>? onCritical;

    /// <summary>Arguments: the killer, and the id of the skill or 0.</summary>
    public Action<BattlePlayer, int>? onKillEnemy;

    public Action? onAllyKillEnemy;

    /// <summary>Arguments: the unit that was hurt, and its remaining share of HP.</summary>
    public Action<BattlePlayer, float>? onTargetHpChanged;

    /// <summary>Raised before the damage is dealt. Arguments: the target, and its share of HP before the hit.</summary>
    public Action<BattlePlayer, float>? onCheckTargetHpBelowRate;

    public Action? onAttackShield;
}
