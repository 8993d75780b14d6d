using Engine;
using Karvex.Battle.Projectiles;

namespace Karvex.Battle;

/// <summary>Shots that hit it, areas that it enters and leaves. Their tags tell what they are.</summary>
public sealed partial class BattlePlayer : IContactListener
{
    private BoxCollider bodyCollider = null!;

    public void EnableCollider(bool enabled) => bodyCollider.Enabled = enabled;

    public void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Projectile" && other.GetComponent<Projectile>() is { } projectile)
        {
            if (projectile.Enabled && projectile.IsTriggerCollideState() && projectile.CheckTeamType(TeamType)) projectile.CollidePlayerProcess(this);
            // Some projectiles also look at those whom they are not meant for.
            projectile.TriggerEnter(this);
        }
        else if (FieldOf(other) is { } field)
        {
            ApplyStatusEffect([field.statusEffectId]);
        }
    }

    public void OnContactLeave(Collider other)
    {
        if (other.Object.Tag == "Projectile" && other.GetComponent<Projectile>() is { } projectile)
        {
            if (projectile.CheckTeamType(TeamType)) projectile.ExitPlayer(this);
        }
        else if (FieldOf(other) is { } field)
        {
            RemoveStatusEffect(0, field.statusEffectId);
        }
    }

    private static BattleStatusEffectField? FieldOf(Collider other) =>
        other.Object.Tag == "StatusEffectField" ? other.GetComponent<BattleStatusEffectField>() : null;
}
