/*
 * Replaces the owner or the attacker in tests of the stat block, with a state that each test sets
 * by hand.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tests.Data;

/// <summary>A unit without a board that records its notifications.</summary>
internal sealed class TestUnit : IBattleUnit
{
    public Dictionary<CharacterStatusType, float> Stats { get; } = [];
    /// <summary>
    /// Can be replaced, so that two units write to one list and their order stays visible.
    /// </summary>
    public List<string> Notices { get; set; } = [];
    public bool IsValid { get; set; } = true;
    public bool IsDead { get; set; }
    public int KillCount { get; set; }
    /// <summary>
    /// Does not follow the health of the stat block; a test must set it itself.
    /// </summary>
    public float HpRate { get; set; } = 1;
    public bool HasHealBan { get; set; }

    public float GetHpRate() => HpRate;

    /// <summary>
    /// A stat that the test has not set counts as 0.
    /// </summary>
    public float GetActualStatusValue(CharacterStatusType statusType) => Stats.GetValueOrDefault(statusType);

    public bool HasAliveStatusEffect(StatusEffectType effectType) =>
        HasHealBan && effectType == StatusEffectType.HealBan;

    public void LogHeal(IBattleUnit? caster, int amount) => Notices.Add($"heal {amount}");

    /// <summary>
    /// Leaves no notice, so tests cannot see this call.
    /// </summary>
    public void OnHitBy(IBattleUnit attacker) { }

    public void OnCheckTargetHpBelowRate(IBattleUnit? target, float hpRate) => Notices.Add($"check {hpRate}");

    public void OnKillEnemy(int skillId) => Notices.Add($"kill {skillId}");

    public void OnTargetHpChanged(IBattleUnit? target, float hpRate) => Notices.Add($"target {hpRate}");

    public void OnAttackShield() => Notices.Add("shield hit");
}
