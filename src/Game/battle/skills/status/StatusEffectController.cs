using Karvex.Battle.StatusEffects;

namespace Karvex.Battle;

/// <summary>The status effects of one unit. New ones wait in a list of their own until the next step, so that no list changes
/// while it is walked; ended ones leave with a step too.</summary>
public sealed partial class StatusEffectController
{
    /// <param name="owner">The unit that this controller belongs to.</param>
    /// <param name="ownerSkillId">0 when no skill applies it.</param>
    public void ApplyEffect(BattlePlayer? caster, BattlePlayer? owner, int ownerSkillId, int statusEffectId, float angle, int effectLevel, float addPower) =>
        throw new NotImplementedException();

    public void ApplyEffect(BattlePlayer? caster, BattlePlayer? owner, int ownerSkillId, List<int>? statusEffectIds, int effectLevel, float addPower) =>
        throw new NotImplementedException();

    public void ApplyEffect(List<ApplyStatusEffectInfo>? statusEffectInfos) => throw new NotImplementedException();

    public void Update() => throw new NotImplementedException();
}
