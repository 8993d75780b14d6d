using System.Numerics;

namespace Karvex.Battle;

/// <summary>Plays visual effects on one unit and keeps track of them.</summary>
public sealed class VisualEffectPlayer
{
    private readonly LentObjects<VisualEffect> playedEffects = new();

    /// <summary>Plays an effect at a fixed position in the world.</summary>
    public VisualEffect? PlayPoint(BattlePlayer unit, string? effectName, Vector3 position, float angle)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        effect.Object.Position = position;
        return effect;
    }

    /// <summary>Plays an effect on the unit's chest. The effect moves with the unit.</summary>
    public VisualEffect? PlayPointFollower(BattlePlayer unit, string? effectName, float angle, bool isForceCreate)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        var point = unit.effectPointFollower.Object;
        effect.Object.SetParent(point);
        effect.Object.Position = point.Position;
        return effect;
    }

    /// <summary>Plays an effect at the unit's position. The effect moves with the unit.</summary>
    public VisualEffect? PlayOwner(BattlePlayer unit, string? effectName, float angle, bool isForceCreate)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        effect.Object.SetParent(unit.Object);
        effect.Object.LocalPosition = Vector3.Zero;
        return effect;
    }

    public void RemoveEffect(VisualEffect effect) => effect.ReturnObject();

    /// <summary>Removes all effects whose names contain <paramref name="effectName"/>.</summary>
    public void RemoveEffectName(string effectName) =>
        playedEffects.Return(static (effect, name) => effect.Object.Name.Contains(name, StringComparison.Ordinal), effectName);

    public void RemoveEffectAll(bool isIncludeStatusEffect) =>
        playedEffects.Return(static (effect, isAll) => isAll || !effect.IsPlayedStatusEffect, isIncludeStatusEffect);

    /// <summary>Removes the effects of a dying unit, except those that continue after its death.</summary>
    public void RemoveEffectAllDeath() => playedEffects.Return(static (effect, _) => !effect.isNoReturnDeath, 0);

    /// <summary>
    /// Removes or detaches the unit's effects. Must be called before the unit's object is destroyed, which would destroy them, too.
    /// </summary>
    public void LeaveObject()
    {
        RemoveEffectAllDeath();
        playedEffects.ForEach(static (effect, _) => effect.Object.SetParent(null), 0);
    }

    public void RemoveSkillCastVisualEffect() => playedEffects.Return(static (effect, _) => effect.isSkillCastEffect, 0);

    private VisualEffect? Create(BattlePlayer unit, string? effectName)
    {
        if (VisualEffectFactory.Instance.CreateEffect(effectName, null, isPlay: true, isUIEffect: false) is not { } effect) return null;
        effect.Owner = unit;
        playedEffects.Add(effect);
        return effect;
    }
}
