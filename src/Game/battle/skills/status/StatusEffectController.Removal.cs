using Karvex.Battle.StatusEffects;
using Karvex.Misc;

namespace Karvex.Battle;

public sealed partial class StatusEffectController
{
    /// <summary>Ends the oldest one.</summary>
    public void RemoveEffect(int ownerSkillId, int statusEffectId) => throw new NotImplementedException();

    public void RemoveEffect(int ownerSkillId, List<int> statusEffectIds) => throw new NotImplementedException();

    public void RemoveEffect(StatusEffect? statusEffect) => throw new NotImplementedException();

    public void RemoveEffectAll() => throw new NotImplementedException();

    public void RemoveEffectType(StatusEffectType statusEffectType) => throw new NotImplementedException();

    public void ReleaseDebuffs() => throw new NotImplementedException();
}
