using System.Numerics;

namespace Karvex.Battle;

/// <summary>Whom it attacks, and from where.</summary>
public sealed partial class BattlePlayer
{
    public BattlePlayer? attackTarget;

    public Vector3 AttackPosition { get; private set; }

    public Vector3 AttackDir { get; private set; }

    public void FindClosestTarget() => throw new NotImplementedException();

    public void SetAttackTargetPosition() => throw new NotImplementedException();

    public BattlePlayer? FindAttackDistanceTarget() => throw new NotImplementedException();

    public bool IsStealth() => throw new NotImplementedException();

    public bool CanTarget() => throw new NotImplementedException();

    public BattlePlayer? GetAttackTarget() => throw new NotImplementedException();

    public void SetProvocationPlayer(BattlePlayer? unit) => throw new NotImplementedException();

    public void ReleaseProvocationPlayer() => throw new NotImplementedException();

    public void ForceAttackTarget(BattlePlayer? unit) => throw new NotImplementedException();

    public void ClearAttackTarget() => throw new NotImplementedException();

    public Vector3 GetAttackDir() => throw new NotImplementedException();
}
