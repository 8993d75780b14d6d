using Engine;
using Karvex.Battle.Projectiles;

namespace Karvex.Battle;

/// <summary>Reacts to projectiles that hit the unit, and to areas that the unit enters or leaves.</summary>
public sealed partial class BattlePlayer : IContactListener
{
    /// <summary>The auras that the unit is in.</summary>
    private readonly List<Projectile> auras = [];

    private readonly List<BattleStatusEffectField> fields = [];
    private BoxCollider bodyCollider = null!;

    public void EnableCollider(bool enabled) => bodyCollider.Enabled = enabled;

    public void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Projectile" && other.GetComponent<Projectile>() is { } projectile)
        {
            if (projectile.Enabled && projectile.IsTriggerCollideState() && projectile.CheckTeamType(TeamType))
            {
                if (projectile.IsAuraFor(this)) auras.Add(projectile);
                projectile.CollidePlayerProcess(this);
            }

            // Call this even if the projectile can't hit this unit, because a returning projectile disappears when it reaches its owner.
            projectile.TriggerEnter(this);
        }
        else if (FieldOf(other) is { } field)
        {
            fields.Add(field);
            ApplyStatusEffect([field.statusEffectId]);
        }
    }

    /// <summary>Called when the unit leaves an area or the area ends, before the area's object is reused.</summary>
    public void OnContactLeave(Collider other)
    {
        if (other.Object.Tag == "Projectile" && other.GetComponent<Projectile>() is { } projectile)
        {
            if (auras.Remove(projectile)) projectile.ExitPlayer(this);
        }
        else if (FieldOf(other) is { } field && fields.Remove(field))
        {
            RemoveStatusEffect(0, field.statusEffectId);
        }
    }

    /// <summary>Applies the effects of all areas again, because rebuilding the stats has removed them.</summary>
    private void ReapplyAreaEffects()
    {
        // Iterate by index, because an effect that kills the unit also removes its areas from these lists.
        for (var i = 0; i < auras.Count; i++) auras[i].ApplyStatusEffect(this);
        for (var i = 0; i < fields.Count; i++) ApplyStatusEffect([fields[i].statusEffectId]);
    }

    private static BattleStatusEffectField? FieldOf(Collider other) =>
        other.Object.Tag == "StatusEffectField" ? other.GetComponent<BattleStatusEffectField>() : null;
}
