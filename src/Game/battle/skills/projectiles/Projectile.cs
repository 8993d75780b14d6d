using System.Numerics;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Projectiles;

public partial class Projectile
{
    /// <summary>The battle's scale on this screen, by which its circle grows too.</summary>
    public float UIScaleRate { get; set; } = 1;

    public virtual void Fire(ProjectileProperty property) => throw new NotImplementedException();

    /// <summary>Ends it, after firing the second projectile where that waits for the end.</summary>
    public virtual void TimeOver() => throw new NotImplementedException();

    /// <summary>Ends it after some seconds of game time; 0 or less changes nothing.</summary>
    public void SetDuration(float seconds) => throw new NotImplementedException();

    public virtual void SetRotation(Vector3 direction) => throw new NotImplementedException();

    public void FireSecondProjectile() => throw new NotImplementedException();

    public void DamageImmediately() => throw new NotImplementedException();

    /// <summary>Whether touching a unit does anything.</summary>
    public virtual bool IsTriggerCollideState() => throw new NotImplementedException();

    /// <summary>Whether it is meant for units of a team.</summary>
    public bool CheckTeamType(TeamType teamType) => throw new NotImplementedException();

    public virtual void CollidePlayerProcess(BattlePlayer target) => throw new NotImplementedException();

    /// <summary>Told about every unit that it touches, also those that it is not meant for.</summary>
    public virtual void TriggerEnter(BattlePlayer target) => throw new NotImplementedException();

    public void ExitPlayer(BattlePlayer target) => throw new NotImplementedException();

    public void ClearStatusEffectInfo() => throw new NotImplementedException();

    public void AddStatusEffectInfo(ClientSkillData skillData, bool isSecondProjectile) => throw new NotImplementedException();

    public void AddAllyStatusEffectInfo(int ownerSkillId, List<int> statusEffectIds) => throw new NotImplementedException();

    public void SetEnableCollider(bool enable) => throw new NotImplementedException();

    public TeamType GetTeamType() => throw new NotImplementedException();

    public BattlePlayer? GetOwner() => throw new NotImplementedException();

    public SynergyType GetAuraSynergyType() => throw new NotImplementedException();

    public void Destroy() => ReturnObject();
}
