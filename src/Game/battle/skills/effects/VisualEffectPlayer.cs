using System.Numerics;

namespace Karvex.Battle;

/// <summary>Plays effects on one unit and knows which of them are still there.</summary>
public sealed class VisualEffectPlayer
{
    private readonly LentObjects<VisualEffect> playedEffects = new();

    /// <summary>At a place of the world, where it stays.</summary>
    public VisualEffect? PlayPoint(BattlePlayer unit, string? effectName, Vector3 position, float angle)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        effect.Object.Position = position;
        return effect;
    }

    /// <summary>Plays on the chest of the unit.</summary>
    public VisualEffect? PlayPointFollower(BattlePlayer unit, string? effectName, float angle, bool isForceCreate)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        var point = unit.effectPointFollower.Object;
        effect.Object.SetParent(point);
        effect.Object.Position = point.Position;
        return effect;
    }

    /// <summary>Plays at the feet of the unit.</summary>
    public VisualEffect? PlayOwner(BattlePlayer unit, string? effectName, float angle, bool isForceCreate)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        effect.Object.SetParent(unit.Object);
        effect.Object.LocalPosition = Vector3.Zero;
        return effect;
    }

    public void RemoveEffect(VisualEffect effect) => effect.ReturnObject();

    /// <summary>All whose names contain this one.</summary>
    public void RemoveEffectName(string effectName) =>
        playedEffects.Return(static (effect, name) => effect.Object.Name.Contains(name, StringComparison.Ordinal), effectName);

    public void RemoveEffectAll(bool isIncludeStatusEffect) =>
        playedEffects.Return(static (effect, isAll) => isAll || !effect.IsPlayedStatusEffect, isIncludeStatusEffect);

    /// <summary>When the unit dies: some effects outlive it.</summary>
    public void RemoveEffectAllDeath() => playedEffects.Return(static (effect, _) => !effect.isNoReturnDeath, 0);

    /// <summary>Before the unit's object is destroyed with all that hangs on it.</summary>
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
