using Karvex.Battle.StatusEffects;

namespace Karvex.Battle;

/// <summary>The status effects of one unit. New effects wait in a second list until the next <see cref="Update"/> ends.</summary>
public sealed partial class StatusEffectController
{
    private readonly List<StatusEffect> statusEffects = [];
    private readonly List<StatusEffect> reserveStatusEffects = [];
    private readonly List<StatusEffect> totalStatusEffects = [];
    private readonly StatusEffectFactory statusEffectFactory = new();

    /// <summary>Called once per frame while the unit fights.</summary>
    public void Update()
    {
        foreach (var effect in statusEffects)
            if (!effect.IsExpired) effect.Update();
        statusEffects.RemoveAll(static effect => effect.IsExpired);
        statusEffects.AddRange(reserveStatusEffects);
        reserveStatusEffects.Clear();
    }
}
