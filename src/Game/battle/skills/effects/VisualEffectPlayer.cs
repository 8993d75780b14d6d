using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>Plays effects on one unit and knows which of them are still there.</summary>
public sealed class VisualEffectPlayer
{
    private readonly List<VisualEffect> playedEffects = [];

    /// <summary>At a place of the world, where it stays.</summary>
    public VisualEffect? PlayPoint(BattlePlayer unit, string? effectName, Vector3 position, float angle)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        effect.Object.Position = position;
        return effect;
    }

    /// <summary>On the chest of the unit.</summary>
    public VisualEffect? PlayPointFollower(BattlePlayer unit, string? effectName, float angle, bool isForceCreate)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        var point = unit.effectPointFollower.Object;
        effect.Object.SetParent(point);
        effect.Object.Position = point.Position;
        return effect;
    }

    /// <summary>At the feet of the unit.</summary>
    public VisualEffect? PlayOwner(BattlePlayer unit, string? effectName, float angle, bool isForceCreate)
    {
        if (Create(unit, effectName) is not { } effect) return null;
        effect.Object.SetParent(unit.Object);
        effect.Object.LocalPosition = Vector3.Zero;
        return effect;
    }

    public void RemoveEffect(VisualEffect effect)
    {
        if (effect.Exists()) effect.ReturnObject();
        playedEffects.Remove(effect);
    }

    /// <summary>All whose names contain this one.</summary>
    public void RemoveEffectName(string effectName)
    {
        for (var i = playedEffects.Count - 1; i >= 0; i--)
            if (!playedEffects[i].Exists() || playedEffects[i].Object.Name.Contains(effectName, StringComparison.Ordinal)) RemoveAt(i);
    }

    public void RemoveEffectAll(bool isIncludeStatusEffect)
    {
        for (var i = playedEffects.Count - 1; i >= 0; i--)
            if (isIncludeStatusEffect || !playedEffects[i].IsPlayedStatusEffect) RemoveAt(i);
    }

    /// <summary>When the unit dies: some effects outlive it.</summary>
    public void RemoveEffectAllDeath()
    {
        for (var i = playedEffects.Count - 1; i >= 0; i--)
            if (!playedEffects[i].isNoReturnDeath) RemoveAt(i);
    }

    public void RemoveSkillCastVisualEffect()
    {
        for (var i = playedEffects.Count - 1; i >= 0; i--)
            if (playedEffects[i].isSkillCastEffect) RemoveAt(i);
    }

    /// <summary>Another unit has it now.</summary>
    internal void Forget(VisualEffect effect) => playedEffects.Remove(effect);

    private VisualEffect? Create(BattlePlayer unit, string? effectName)
    {
        if (VisualEffectFactory.Instance.CreateEffect(effectName, null, isPlay: true, isUIEffect: false) is not { } effect) return null;
        effect.Owner = unit;
        playedEffects.Add(effect);
        return effect;
    }

    private void RemoveAt(int index)
    {
        var effect = playedEffects[index];
        playedEffects.RemoveAt(index);
        if (effect.Exists()) effect.ReturnObject();
    }
}
