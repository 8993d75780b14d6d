using Karvex.Battle.Projectiles;
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>What skills and their AI states do with it while it casts.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The end of this cast teleports again.</summary>
    public bool IsReadyReuseTeleportSkill { get; set; }

    public int CrossbowSkillAttackCount { get; private set; }

    public void PlayerSkillAnim(bool isAnim2) => throw new NotImplementedException();

    public void PlayCastingAnimName() => throw new NotImplementedException();

    public void SetAttackAnimTimeScale() => throw new NotImplementedException();

    public void SetRunAnimTimeScale() => throw new NotImplementedException();

    public void CastCastingSkill() => throw new NotImplementedException();

    public void ChangeSkillStateCastingSkill() => throw new NotImplementedException();

    public void SkillAttackAnimEnd() => throw new NotImplementedException();

    public void CastSecondSkill() => throw new NotImplementedException();

    public void FinishWheelWind() => throw new NotImplementedException();

    public void SkillDamageTarget() => throw new NotImplementedException();

    public void FireSkillProjectileFixedDirection() => throw new NotImplementedException();

    public void ReuseTeleportSkill() => throw new NotImplementedException();

    public void RemoveChargeProjectile() => throw new NotImplementedException();

    public void ChangeAnimSimpleMoveDirection() => throw new NotImplementedException();

    public void ReturnPhantomDelay() => throw new NotImplementedException();

    public void ReturnPhantom() => throw new NotImplementedException();

    public void SetWheelWindProjectile(Projectile? projectile) => throw new NotImplementedException();

    public void SetStandInSkillProjectile(Projectile? projectile) => throw new NotImplementedException();

    public void ClearStandInSkillProjectile() => throw new NotImplementedException();

    public void SetPhantomProjectile(Projectile? projectile) => throw new NotImplementedException();

    public void IncreaseCrossbowSkillAttackCount(int maxCount) => throw new NotImplementedException();

    public void ResetCrossbowSkillAttackCount(int maxCount) => throw new NotImplementedException();

    public void RemoveAttachedProjectiles() => throw new NotImplementedException();

    public void RemoveAuraSynergyProjectiles(SynergyType synergyType) => throw new NotImplementedException();
}
