using Karvex.Battle.StatusEffects;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Decides which new status effects a unit accepts, and which existing effects they replace.</summary>
public sealed partial class StatusEffectController
{
    public void ApplyEffect(List<ApplyStatusEffectInfo>? statusEffectInfos)
    {
        if (statusEffectInfos is null) return;
        foreach (var info in statusEffectInfos)
            ApplyEffect(info.caster, info.owner, info.ownerSkillId, info.statusEffectId, 0, info.statusEffectLevel, info.addPower);
    }

    public void ApplyEffect(BattlePlayer? caster, BattlePlayer? owner, int ownerSkillId, List<int>? statusEffectIds, int effectLevel, float addPower)
    {
        if (statusEffectIds is null) return;
        foreach (var id in statusEffectIds) ApplyEffect(caster, owner, ownerSkillId, id, 0, effectLevel, addPower);
    }

    /// <param name="owner">The unit that this controller belongs to.</param>
    /// <param name="ownerSkillId">The id of the skill that applies the effect, or 0.</param>
    public void ApplyEffect(
        BattlePlayer? caster, BattlePlayer? owner, int ownerSkillId, int statusEffectId, float angle, int effectLevel, float addPower)
    {
        if (!owner.IsValid() || statusEffectId == 0 || owner.IsFixedType()) return;
        if (statusEffectFactory.CreateStatusEffect(statusEffectId, effectLevel) is not { } effect) return;
        if (effect.EffectData.ESynergyType != SynergyType.None && !owner.ContainSynergy(effect.EffectData.ESynergyType)) return;
        if (effect.CCPriority > 0 && !TakesControl(owner, effect)) return;

        KeepStackLimit(ownerSkillId, effect);
        if (effect.EffectData.IsRoundMaintain == 1) BattleMapManager.Instance.AddCharacterStatusEternally(owner.Id, effect);
        ChangeValue(owner, ownerSkillId, effect);

        (effect.Caster, effect.Target, effect.OwnerSkillId) = (caster, owner, ownerSkillId);
        (effect.EffectAngle, effect.AddPower) = (angle, addPower);
        effect.onEffectTimeOver = OnStatusEffectTimerOver;
        reserveStatusEffects.Add(effect);
        effect.Start();
    }

    /// <summary>Ends the unit's control effects, unless one of them has a higher priority than the new effect.</summary>
    /// <returns>True if the unit accepts the new effect. An immune unit loses its old control effects, but doesn't accept the new one.</returns>
    private bool TakesControl(BattlePlayer owner, StatusEffect effect)
    {
        var others = GetAliveEffects().Where(static other => other.CCPriority > 0).ToList();
        if (others.Exists(other => other.CCPriority > effect.CCPriority)) return false;
        others.ForEach(static other => other.Expire());
        return !owner.IsImmuneCC && !HasAliveStatusEffect(StatusEffectType.CCImmune)
            && !(owner.IsBoss() && effect.EffectType == StatusEffectType.KnockbackJump);
    }

    private void KeepStackLimit(int ownerSkillId, StatusEffect effect)
    {
        if (effect.EffectData.IsInfiniteOverlap != 0 || effect.GetOverlapCount() <= 0) return;
        if (GetAliveEffects().Count(other => IsFrom(other, ownerSkillId, effect.EffectData.Id)) >= effect.GetOverlapCount())
            RemoveEffect(ownerSkillId, effect.EffectData.Id);
    }

    /// <summary>
    /// Changes the value of an effect. Skills from accessory options replace the value, and buffs from the alchemist's dungeon add to it.
    /// </summary>
    private static void ChangeValue(BattlePlayer owner, int ownerSkillId, StatusEffect effect)
    {
        if (owner.GetSkills().Find(skill => skill.GetSkillId() == ownerSkillId) is { ChangeStatusEffectValue: > 0 } skill)
            effect.OverrideEffectValue(skill.ChangeStatusEffectValue);
        effect.ChangeLevelEffectValue(owner.GetEnhanceStatusEffectValue(effect.EffectData.Id));
    }
}
