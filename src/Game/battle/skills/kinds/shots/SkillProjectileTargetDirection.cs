using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Fires at its target, once for each hit of the animation. It may aim first, with a line to the target.</summary>
public sealed class SkillProjectileTargetDirection(ClientSkillData row) : Skill(row)
{
    private const string ConnectionEffectName = "Effect_ProjectileTargetConnection";
    private const string AimingEffectName = "Effect_Aiming_Mark";

    private VisualEffect? connectionEffect;
    private VisualEffect? aimingEffect;
    private BattlePlayer? connectionTarget;
    private BattlePlayer? castTarget;

    /// <summary>Shots of this animation.</summary>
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
        castTarget = connectionTarget.IsValid() ? connectionTarget : GetSingleTarget();
        if (castTarget == null) return;
        StopAiming();
        var property = CreateProjectileProperty();
        if (continuousCastCount > 0 && SkillData.SecondPower > 0) property.power = SkillData.SecondPower;
        Launch(property);
        continuousCastCount++;
    }

    public override void EndCast() => continuousCastCount = 0;

    public override ProjectileProperty CreateProjectileProperty()
    {
        var property = base.CreateProjectileProperty();
        if (castTarget != null) AimAt(property, castTarget, isDamageTarget: true);
        return property;
    }

    private void Aim()
    {
        StopAiming(); // a cast that was broken off still shows its marks
        connectionTarget = castTarget;
        if (connectionTarget == null) return;
        connectionEffect = Owner.PlayVisualEffectPosition(ConnectionEffectName, Owner.GetPosition());
        if (connectionEffect?.Object.GetComponentInChildren<LighteningScript>() is { } line)
        {
            line.TargetPlayer = connectionTarget;
            line.Object.Position = Owner.GetEffectPos();
        }

        Owner.ChangeAnim(GetTargetDirection(connectionTarget), SkillData.AnimationName);
        aimingEffect = connectionTarget.PlayVisualEffectPointFollow(AimingEffectName);
    }

    private void StopAiming()
    {
        GiveBack(ref connectionEffect);
        GiveBack(ref aimingEffect);
    }

    /// <summary>The unit that showed it may have died, and the pool may have lent it to somebody else since.</summary>
    private static void GiveBack(ref VisualEffect? effect)
    {
        effect.OrNone()?.Owner.OrNone()?.RemoveVisualEffect(effect!);
        effect = null;
    }
}
