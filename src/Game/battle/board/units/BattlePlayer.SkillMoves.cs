using Karvex.Battle.AI;
using Karvex.Battle.Projectiles;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's skills that move it, such as teleports and charges, and their projectiles.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The projectiles that move with the unit, whether they are visible or not.</summary>
    private readonly LentObjects<Projectile> attachedProjectiles = new();

    private Lent<Projectile> standInSkillProjectile;
    private Lent<Projectile> phantomProjectile;

    /// <summary>Whether the unit teleports again at the end of this cast.</summary>
    public bool IsReadyReuseTeleportSkill { get; set; }

    /// <summary>
    /// The number of projectiles that normal attacks have fired since the last guaranteed critical hit. Only counted while the unit has the
    /// effect <c>CrossbowSkillAttack</c> (see <c>RangeAttackBehaviour</c>).
    /// </summary>
    public int CrossbowSkillAttackCount { get; private set; }

    /// <summary>Teleports to the nearest enemy that can be reached, if any. With full MP, the unit immediately casts a skill there.</summary>
    public void ReuseTeleportSkill()
    {
        if (GetAliveStatusEffect(StatusEffectType.ReuseTeleportSkill) is not { } effect)
        {
            ChangeState(FindAttackTargetState.Instance);
            return;
        }

        if (Board.GetDistanceAttackNode(this, out var target, BattleDistanceType.Closest) is { } cell)
        {
            attackTarget = target ?? attackTarget;
            Teleport(cell.pos);
            if (IsMpFull() && attackTarget != null) skillController.ForceStartSkill(this, attackTarget, (int)effect.GetEffectValue());
            else ChangeState(FindAttackTargetState.Instance);
        }
        else
        {
            ChangeState(FindAttackTargetState.Instance);
        }

        RemoveEffectType(StatusEffectType.ReuseTeleportSkill);
    }

    public void RemoveChargeProjectile() => CastingSkill?.RemoveAttachedProjectiles();

    /// <summary>Turns the unit around when it charges back to its starting position. Also turns the projectiles that move with the unit.</summary>
    public void ChangeAnimSimpleMoveDirection()
    {
        if (CastingSkill is not { } skill) return;
        ChangeAnim(simpleMove.CurrentMoveDir, skill.SkillData.ChargeAnimName);
        skill.SetRotationAttachedProjectile(simpleMove.CurrentMoveDir);
    }

    /// <summary>Called at the end of the unit's dash. Sends the phantom, a projectile that was left behind, after the unit.</summary>
    public void ReturnPhantomDelay()
    {
        if (CastingSkill is { } skill) RemoveVisualEffectName(skill.SkillData.ChargeEffectName);
        ReturnPhantom();
    }

    public void ReturnPhantom()
    {
        if (phantomProjectile.OrNone() is not ProjectileStraight { moveSpeed: > 0 } phantom) return;
        phantom.Enabled = true;
        phantom.SetEnableCollider(true);
        phantom.SetRotation(CodeHelper.GetDirection(phantom.Object.Position, GetPosition()));
        var way = (GetPosition() - phantom.Object.Position).Length();
        if (way > 0) phantom.SetDuration(way / phantom.moveSpeed);
        else phantom.ReturnObject();
    }

    public void SetStandInSkillProjectile(Projectile? projectile) => standInSkillProjectile = new(projectile);

    public void ClearStandInSkillProjectile() => standInSkillProjectile.Return();

    public void SetPhantomProjectile(Projectile? projectile)
    {
        RemoveWaitingPhantom();
        phantomProjectile = new(projectile);
    }

    public void IncreaseCrossbowSkillAttackCount(int maxCount) => SetCrossbowCount(CrossbowSkillAttackCount + 1, maxCount);

    public void ResetCrossbowSkillAttackCount(int maxCount) => SetCrossbowCount(0, maxCount);

    public void AttachProjectile(Projectile projectile) => attachedProjectiles.Add(projectile);

    public void RemoveAttachedProjectiles() => attachedProjectiles.ReturnAll();

    public void RemoveAuraSynergyProjectiles(SynergyType synergyType) =>
        attachedProjectiles.Return(static (projectile, type) => projectile.GetAuraSynergyType() == type, synergyType);

    /// <summary>Removes a phantom that hasn't begun to follow the unit yet.</summary>
    private void RemoveWaitingPhantom()
    {
        if (phantomProjectile.OrNone() is { Enabled: false } phantom) phantom.ReturnObject();
    }

    private void SetCrossbowCount(int count, int maxCount)
    {
        CrossbowSkillAttackCount = count;
        if (hpBar is { IsDestroyed: false }) hpBar.EnableArrow(count, maxCount);
    }
}
