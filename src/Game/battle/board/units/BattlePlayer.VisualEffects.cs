using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>One fighting unit on the board.</summary>
public sealed partial class BattlePlayer : Component
{
    /// <summary>The point on the figure's chest that effects, floaters and shots aim at.</summary>
    public PointFollower effectPointFollower = null!;

    private readonly VisualEffectPlayer visualEffectPlayer = new();

    public Vector3 GetEffectPos() => effectPointFollower.Object.Position;

    public VisualEffect? PlayVisualEffectPointFollow(string? name, float angle = 0) =>
        visualEffectPlayer.PlayPointFollower(this, name, angle, false);

    public VisualEffect? PlayVisualEffectOwner(string? name, float angle = 0) =>
        visualEffectPlayer.PlayOwner(this, name, angle, false);

    public VisualEffect? PlayVisualEffectPosition(string? name, Vector3 position, float angle = 0) =>
        visualEffectPlayer.PlayPoint(this, name, position, angle);

    public void RemoveVisualEffect(VisualEffect effect) => visualEffectPlayer.RemoveEffect(effect);

    public void RemoveVisualEffectName(string name) => visualEffectPlayer.RemoveEffectName(name);

    public void RemoveVisualEffectAll(bool isIncludeStatusEffect) => visualEffectPlayer.RemoveEffectAll(isIncludeStatusEffect);

    public void RemoveSkillCastVisualEffect() => visualEffectPlayer.RemoveSkillCastVisualEffect();

    public VisualEffect? PlayVisualEffectFirePos(string? name) => throw new NotImplementedException();

    public void PlaySkillCastCommmonEffect() => throw new NotImplementedException();

    public void PlayUpgradableVisualEffect() => throw new NotImplementedException();

    public void RemoveVisualUpgradableEffect() => throw new NotImplementedException();

    public void PlayActivatedSynergyEffect() => throw new NotImplementedException();

    internal void ForgetVisualEffect(VisualEffect effect) => visualEffectPlayer.Forget(effect);
}
