using Karvex.Battle.StatusEffects;
using Karvex.Misc;

namespace Karvex.Battle;

public sealed partial class StatusEffectController
{
    /// <summary>Active and waiting ones, also those that ended since the last step.</summary>
    public List<StatusEffect> StatusEffects => throw new NotImplementedException();

    public bool HasAliveStatusEffect(StatusEffectType effectType) => throw new NotImplementedException();

    public StatusEffect? GetAliveEffect(StatusEffectType effectType) => throw new NotImplementedException();

    /// <summary>Sum of the values of all effects of a kind whose rows carry this second value, such as a skill id.</summary>
    public float GetAliveEffectValue2TotalValue(StatusEffectType effectType, float effectValue2) => throw new NotImplementedException();

    /// <summary>Draws whether a normal attack is followed by another one.</summary>
    public bool DiceExtraNormalAttack() => throw new NotImplementedException();
}
