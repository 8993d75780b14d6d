using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Projectiles;

/// <summary>Handles contacts between the projectile and units. Called by the contact handlers of the units.</summary>
public partial class Projectile
{
    /// <summary>Whether the projectile affects units when it touches them.</summary>
    public virtual bool IsTriggerCollideState() => !isDamageImmediately;

    /// <summary>Whether the projectile affects units of the team.</summary>
    public bool CheckTeamType(TeamType teamType) => owner.Exists() && property.GetProjectileTargetType() switch
    {
        ProjectileTargetType.Ally => teamType == property.teamType,
        ProjectileTargetType.Enemy => teamType != property.teamType,
        _ => false,
    };

    /// <summary>Hits a unit that the projectile touches. A projectile that follows one unit usually ignores other units.</summary>
    public void CollidePlayerProcess(BattlePlayer target)
    {
        if (property.followTarget.Exists() && property.followTarget != target && !property.isMultiTarget) return;
        var lending = Lending;
        Touch(target);
        if (!IsStillLent(lending)) return; // The hit has removed the projectile, for example by killing its carrier.
        if (isDestroyCollide) ReturnObject();
        else property.followTarget = null;
        if (!IsReturnedPool) OnHit(target);
    }

    /// <summary>Called for every unit that the projectile touches, including units that it doesn't affect.</summary>
    public virtual void TriggerEnter(BattlePlayer target) { }

    /// <summary>Called when a unit leaves the area. Removes the status effects of an aura.</summary>
    public void ExitPlayer(BattlePlayer target)
    {
        if (IsAura) RemoveStatusEffect(target);
    }

    /// <summary>Whether the projectile's status effects last only as long as the unit is inside its area.</summary>
    public bool IsAuraFor(BattlePlayer target) =>
        IsAura && owner.Exists() && (property.isApplyAuraEffectSelf || target != owner || target == property.damageTarget);

    /// <summary>Called after the projectile has touched and hit a unit, unless the projectile has disappeared.</summary>
    protected virtual void OnHit(BattlePlayer target) { }

    private bool IsAura => property.skillData.IsStatusEffectAura == 1;

    private void Touch(BattlePlayer target)
    {
        if (!owner.Exists()) return;
        if (!IsAura || property.damageTarget == target) DamageProcess(target, onlyApplyDamage: false);
        else if (IsAuraFor(target)) ApplyStatusEffect(target);
    }
}
