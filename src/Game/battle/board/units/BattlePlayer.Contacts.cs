using Engine;
using Karvex.Battle.Projectiles;

namespace Karvex.Battle;

/// <summary>Shots that hit it, areas that it enters and leaves. Their tags tell what they are.</summary>
public sealed partial class BattlePlayer : IContactListener
{
    /// <summary>Areas in which it stands.</summary>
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

            // Some projectiles also look at those whom they are not meant for.
            projectile.TriggerEnter(this);
        }
        else if (FieldOf(other) is { } field)
        {
            fields.Add(field);
            ApplyStatusEffect([field.statusEffectId]);
        }
    }

    /// <summary>Also heard when the area ends, before the pool lends it to anybody else.</summary>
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

    /// <summary>Nothing is left of the areas' effects when its stats have been built anew.</summary>
    private void StandInAreasAgain()
    {
        // An effect that kills it takes it out of all areas.
        for (var i = 0; i < auras.Count; i++) auras[i].ApplyStatusEffect(this);
        for (var i = 0; i < fields.Count; i++) ApplyStatusEffect([fields[i].statusEffectId]);
    }

    private static BattleStatusEffectField? FieldOf(Collider other) =>
        other.Object.Tag == "StatusEffectField" ? other.GetComponent<BattleStatusEffectField>() : null;
}
