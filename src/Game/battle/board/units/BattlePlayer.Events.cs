using Karvex.Global;

namespace Karvex.Battle;

/// <summary>What a unit tells. Owners add and remove their handlers.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Change, HP rate.</summary>
    public Action<int, float>? onChangeHp;

    /// <summary>MP rate.</summary>
    public Action<float>? onChangeMp;

    /// <summary>HP with shields and shields alone, both as a share of the maximum HP.</summary>
    public Action<float, float>? onChangeShield;

    /// <summary>Step that a guild raid's boss has reached.</summary>
    public Action<int>? onChangedBossStep;

    /// <summary>Still before its death, which a handler may avert.</summary>
    public Action? onBelowHpZero;

    public Action<CharacterDieInfo>? onDied;

    public Action? onUseSkill;

    /// <summary>Character id, name of the skill, skill id.</summary>
    public Action<int, string, int>? onStartSkill;

    /// <summary>Its target, once for each blow.</summary>
    public Action<BattlePlayer>? onNormalAttack;

    public Action<BattlePlayer>? onCritical;

    /// <summary>The killer itself, and the skill or 0.</summary>
    public Action<BattlePlayer, int>? onKillEnemy;

    public Action? onAllyKillEnemy;

    /// <summary>Whom it has hurt, and that one's HP rate.</summary>
    public Action<BattlePlayer, float>? onTargetHpChanged;

    /// <summary>Whom it is hurting, and that one's HP rate before it.</summary>
    public Action<BattlePlayer, float>? onCheckTargetHpBelowRate;

    public Action? onAttackShield;
}
