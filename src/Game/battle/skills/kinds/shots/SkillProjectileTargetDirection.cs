/*
 * StartCast chooses a target and, if the table row asks for it, Aim marks that unit with two
 * effects. Each Cast then removes the marks and fires one projectile, preferring the marked unit.
 * The target passes through castTarget, which the CreateProjectileProperty override reads, so it
 * must be set before that call.
 */
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Fires a projectile for each hit in the skill's animation. Can first show a line to the target.</summary>
public sealed class SkillProjectileTargetDirection(ClientSkillData row) : Skill(row)
{
    private const string ConnectionEffectName = "Effect_ProjectileTargetConnection";
    private const string AimingEffectName = "Effect_Aiming_Mark";

    /// <summary>
    /// Held as Lent because the pool may take an effect back and lend it elsewhere before
    /// StopAiming runs.
    /// </summary>
    private Lent<VisualEffect> connectionEffect;
    private Lent<VisualEffect> aimingEffect;
    private BattlePlayer? connectionTarget;
    private BattlePlayer? castTarget;

    /// <summary>The number of projectiles fired during the current animation.</summary>
    private int continuousCastCount;

    public override void StartCast()
    {
        castTarget = GetSingleTarget();
        if (castTarget != null) FireDir = GetTargetDirection(castTarget);
        base.StartCast();
        if (SkillData.IsFireTargetConnection == 1) Aim();
    }

    public override void Cast()
    {
        base.Cast();
        // StopAiming doesn't clear connectionTarget, so later shots also go to the marked unit
        // while it is valid. Otherwise a target is selected again for each shot.
        castTarget = connectionTarget.IsValid() ? connectionTarget : GetSingleTarget();
        if (castTarget == null) return;
        StopAiming();
        var property = CreateProjectileProperty();
        // With a SecondPower of 50, the first shot keeps its normal power and the following ones
        // use 50. With 0, all keep the normal power.
        if (continuousCastCount > 0 && SkillData.SecondPower > 0) property.power = SkillData.SecondPower;
        Launch(property);
        // Counts only launched shots, because a hit without a target returns earlier.
        continuousCastCount++;
    }

    /// <summary>Starts the animation, and counts its projectiles from 0.</summary>
    public override void ChangeSkillState()
    {
        continuousCastCount = 0;
        base.ChangeSkillState();
    }

    public override ProjectileProperty CreateProjectileProperty()
    {
        var property = base.CreateProjectileProperty();
        if (castTarget != null) AimAt(ref property, castTarget, isDamageTarget: true);
        return property;
    }

    private void Aim()
    {
        StopAiming(); // Removes the marks of an interrupted cast.
        connectionTarget = castTarget;
        if (connectionTarget == null) return;
        var connection = Owner.PlayVisualEffectPosition(ConnectionEffectName, Owner.GetPosition());
        connectionEffect = new(connection);
        if (connection?.Object.GetComponentInChildren<LighteningScript>() is { } line)
        {
            line.TargetPlayer = connectionTarget;
            line.Object.Position = Owner.GetEffectPos();
        }

        Owner.ChangeAnim(GetTargetDirection(connectionTarget), SkillData.AnimationName);
        aimingEffect = new(connectionTarget.PlayVisualEffectPointFollow(AimingEffectName));
    }

    private void StopAiming()
    {
        // Returning an empty or already returned Lent does nothing, so this can run before each
        // shot.
        connectionEffect.Return();
        aimingEffect.Return();
    }
}
