using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A fighting unit as its own stat block and those of its opponents see it.</summary>
public interface IBattleUnit
{
    /// <summary>Alive and still on the scene.</summary>
    bool IsValid { get; }

    bool IsDead { get; }

    /// <summary>Units it has killed in this battle.</summary>
    int KillCount { get; }

    float GetHpRate();

    float GetActualStatusValue(CharacterStatusType statusType);

    bool HasAliveStatusEffect(StatusEffectType effectType);

    void LogHeal(IBattleUnit? caster, int amount);

    /// <summary>Keeps the attacker's place, from which a fatal blow throws the unit.</summary>
    void OnHitBy(IBattleUnit attacker);

    /// <summary>Told to the attacker with the target's HP rate before the damage.</summary>
    void OnCheckTargetHpBelowRate(IBattleUnit? target, float hpRate);

    /// <summary>Told to the killer. Its listeners get the killer itself, whose kills the board counts.</summary>
    void OnKillEnemy(int skillId);

    void OnTargetHpChanged(IBattleUnit? target, float hpRate);

    void OnAttackShield();
}
