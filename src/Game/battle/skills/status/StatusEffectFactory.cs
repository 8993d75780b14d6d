using Karvex.Battle.StatusEffects;

namespace Karvex.Battle;

/// <summary>Makes status effects by the ids of their rows.</summary>
public sealed class StatusEffectFactory
{
    /// <summary>Nothing for an unknown id.</summary>
    /// <param name="level">0 takes the row as it stands.</param>
    public StatusEffect? CreateStatusEffect(int statusEffectId, int level) => throw new NotImplementedException();
}
