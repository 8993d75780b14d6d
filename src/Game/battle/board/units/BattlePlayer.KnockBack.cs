using System.Numerics;

namespace Karvex.Battle;

/// <summary>Moves that it does not walk: charges, knock-back, flight and the jump of a launched unit.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Where the last one stood who hurt it; a launched unit flies away from there.</summary>
    public Vector3 finalAttackerPos;

    public void SetSimpleMoveGoalPosition(Vector3 goal, float chargeSpeed) => throw new NotImplementedException();

    public void SetSimpleMoveReturnGoalPosition(Vector3 position) => throw new NotImplementedException();

    public void UpdateSimpleMove() => throw new NotImplementedException();

    public void KnockBack(Vector3 direction, float distance) => throw new NotImplementedException();

    public bool SetFearMovePosition(Vector3 direction, float distance) => throw new NotImplementedException();

    public void SetLastFearMovePosition() => throw new NotImplementedException();

    public void StartKnockBackJump(Vector3 attackerPosition, bool isFinalMelee) => throw new NotImplementedException();
}
