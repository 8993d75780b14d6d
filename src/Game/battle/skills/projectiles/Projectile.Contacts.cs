using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Projectiles;

/// <summary>What happens when units touch it. Their own contact handlers call it.</summary>
public partial class Projectile
{
    /// <summary>Whether touching a unit does anything.</summary>
    public virtual bool IsTriggerCollideState() => !isDamageImmediately;

    /// <summary>Whether it is meant for units of a team.</summary>
    public bool CheckTeamType(TeamType teamType) => owner.Exists() && property.GetProjectileTargetType() switch
    {
        ProjectileTargetType.Ally => teamType == property.teamType,
        ProjectileTargetType.Enemy => teamType != property.teamType,
        _ => false,
    };

    /// <summary>On its way to the unit that it follows it leaves others alone.</summary>
    public void CollidePlayerProcess(BattlePlayer target)
    {
        if (property.followTarget.Exists() && property.followTarget != target && !property.isMultiTarget) return;
        var lending = Lending;
        Touch(target);
        if (!IsStillLent(lending)) return; // The hit has killed whom it was fastened to.
        if (isDestroyCollide) ReturnObject();
        else property.followTarget = null;
        if (!IsReturnedPool) OnHit(target);
    }

    /// <summary>Told about every unit that it touches, also those that it is not meant for.</summary>
    public virtual void TriggerEnter(BattlePlayer target) { }

    /// <summary>An aura ends with leaving it.</summary>
    public void ExitPlayer(BattlePlayer target)
    {
        if (IsAura) RemoveStatusEffect(target);
    }

    /// <summary>Whether its effects last as long as the unit stands in it.</summary>
    public bool IsAuraFor(BattlePlayer target) =>
        IsAura && owner.Exists() && (property.isApplyAuraEffectSelf || target != owner || target == property.damageTarget);

    /// <summary>It has hit a unit and goes on.</summary>
    protected virtual void OnHit(BattlePlayer target) { }

    private bool IsAura => property.skillData.IsStatusEffectAura == 1;

    private void Touch(BattlePlayer target)
    {
        if (!owner.Exists()) return;
        if (!IsAura || property.damageTarget == target) DamageProcess(target, onlyApplyDamage: false);
        else if (IsAuraFor(target)) ApplyStatusEffect(target);
    }
}
