using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's visual effects. If the name of an effect is empty, nothing is played.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The offset of hit effects from the chest, in body widths: towards the attacker, and down.</summary>
    private const float HitSide = 0.42f, HitDepth = 0.08f;

    /// <summary>The point on the figure's chest that effects, damage numbers and projectiles aim at.</summary>
    public PointFollower effectPointFollower = null!;

    public string createEffectName = "";
    public string upgradeEffectName = "";
    public string specialUpgradeEffectName = "";
    public string deathEffectName = "";
    public string synergyEffectName = "";
    public string upgradableEffectName = "";
    public string skillCastEffectName = "";
    public string maxBattleGradeEffectName = "";

    private readonly VisualEffectPlayer visualEffectPlayer = new();

    public VisualEffect? PlayVisualEffectPointFollow(string? name, float angle = 0) =>
        visualEffectPlayer.PlayPointFollower(this, name, angle, false);

    public VisualEffect? PlayVisualEffectOwner(string? name, float angle = 0) =>
        visualEffectPlayer.PlayOwner(this, name, angle, false);

    public VisualEffect? PlayVisualEffectPosition(string? name, Vector3 position, float angle = 0) =>
        visualEffectPlayer.PlayPoint(this, name, position, angle);

    public VisualEffect? PlayVisualEffectFirePos(string? name) => PlayVisualEffectPosition(name, GetFirePos());

    private void ShowArrival() => PlayVisualEffectPointFollow(createEffectName);

    /// <summary>Plays a hit effect on the attacker's side of the unit, without covering the unit's face.</summary>
    private void PlayHitEffect(string? name, Vector3 from)
    {
        if (PlayVisualEffectPointFollow(name) is not { } effect) return;
        var side = CodeHelper.GetDirection(Object.Position, from) * HitSide;
        effect.Object.Position += new Vector3(side.X, Math.Min(side.Y, 0) - HitDepth, 0) * bodyCollider.Size.X * Object.LocalScale.X;
    }

    public void PlaySkillCastCommmonEffect() => Restart(skillCastEffectName);

    /// <summary>Marks a hero that can be merged.</summary>
    public void PlayUpgradableVisualEffect() => Restart(upgradableEffectName);

    public void RemoveVisualUpgradableEffect() => RemoveVisualEffectName(upgradableEffectName);

    public void PlayActivatedSynergyEffect() => PlayVisualEffectPointFollow(synergyEffectName);

    public void RemoveVisualEffect(VisualEffect effect) => visualEffectPlayer.RemoveEffect(effect);

    /// <summary>Removes all effects whose names contain the given string. An empty string removes nothing.</summary>
    public void RemoveVisualEffectName(string name)
    {
        if (name.Length > 0) visualEffectPlayer.RemoveEffectName(name);
    }

    public void RemoveVisualEffectAll(bool isIncludeStatusEffect) => visualEffectPlayer.RemoveEffectAll(isIncludeStatusEffect);

    public void RemoveSkillCastVisualEffect() => visualEffectPlayer.RemoveSkillCastVisualEffect();

    private void Restart(string effectName)
    {
        RemoveVisualEffectName(effectName);
        PlayVisualEffectPointFollow(effectName);
    }
}
