using Karvex.Battle.StatusEffects;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Ends status effects. Ending an effect can add new ones, so a loop that ends several effects needs a copy of the list.</summary>
public sealed partial class StatusEffectController
{
    /// <summary>Ends the oldest effect with this id that this skill has applied.</summary>
    public void RemoveEffect(int ownerSkillId, int statusEffectId)
    {
        foreach (var effect in StatusEffects)
        {
            if (effect.IsExpired || !IsFrom(effect, ownerSkillId, statusEffectId)) continue;
            effect.Expire();
            return;
        }
    }

    public void RemoveEffect(int ownerSkillId, List<int> statusEffectIds)
    {
        foreach (var id in statusEffectIds) RemoveEffect(ownerSkillId, id);
    }

    public void RemoveEffect(StatusEffect? statusEffect) => statusEffect?.Expire();

    public void RemoveEffectAll() => EndWhere(static _ => true);

    public void RemoveEffectType(StatusEffectType statusEffectType) => EndWhere(effect => effect.EffectType == statusEffectType);

    public void ReleaseDebuffs() => EndWhere(static effect => effect.IsDebuff());

    public void OnStatusEffectTimerOver(StatusEffect statusEffect) => statusEffect.Expire();

    /// <summary>Ends the selected effects. Includes effects that have already ended, to undo any changes that they have left behind.</summary>
    private void EndWhere(Func<StatusEffect, bool> isMeant)
    {
        foreach (var effect in statusEffects.Concat(reserveStatusEffects).Where(isMeant).ToList()) effect.Expire();
    }

    private static bool IsFrom(StatusEffect effect, int ownerSkillId, int statusEffectId) =>
        effect.OwnerSkillId == ownerSkillId && effect.EffectData.Id == statusEffectId;
}
