using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A unit in a battle. Contains only the members that stat blocks (<see cref="CharacterStatusData"/>) need.</summary>
public interface IBattleUnit
{
    /// <summary>Whether the unit is alive and still in the scene.</summary>
    bool IsValid { get; }

    bool IsDead { get; }

    /// <summary>The number of units that this unit has killed in this battle.</summary>
    int KillCount { get; }

    float GetHpRate();

    float GetActualStatusValue(CharacterStatusType statusType);

    bool HasAliveStatusEffect(StatusEffectType effectType);

    void LogHeal(IBattleUnit? caster, int amount);

    /// <summary>Called when this unit is hit. Stores the attacker's position.</summary>
    void OnHitBy(IBattleUnit attacker);

    /// <summary>Called on the attacker before the target loses HP, with the target's HP as a fraction of the maximum.</summary>
    void OnCheckTargetHpBelowRate(IBattleUnit? target, float hpRate);

    /// <summary>Called on the unit that has killed an enemy.</summary>
    void OnKillEnemy(int skillId);

    void OnTargetHpChanged(IBattleUnit? target, float hpRate);

    void OnAttackShield();
}
