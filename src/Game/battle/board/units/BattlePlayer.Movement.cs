using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>Cells, reservations and walking.</summary>
public sealed partial class BattlePlayer
{
    public Vector3 MoveDir { get; private set; }

    /// <summary>The cell it stands on or last passed.</summary>
    public GridNode? LastSegmentNode { get; private set; }

    /// <summary>The cell it walks into and has reserved.</summary>
    public GridNode? NextSegmentNode { get; private set; }

    public void SetOccupyNode(bool isOccupied) => throw new NotImplementedException();

    public void SetOccupySpecificNode(GridNode? node, bool isOccupied) => throw new NotImplementedException();

    public GridNode? GetLastSegmentNode() => throw new NotImplementedException();

    public Vector3 GetLastSegmentNodePosition() => throw new NotImplementedException();

    public void SetLastSegmentNodeToPos(Vector3 position) => throw new NotImplementedException();

    public void Teleport(Vector3 position) => throw new NotImplementedException();

    public void ForceChangePos(Vector3 position) => throw new NotImplementedException();

    public Vector3 GetChargePosition(Vector3 direction, int nodeCount) => throw new NotImplementedException();

    public void EnableAIPath(bool enable) => throw new NotImplementedException();

    public void SetPath(Vector3 position) => throw new NotImplementedException();

    public void SetAttackTargetPath() => throw new NotImplementedException();

    public void CancelPathRequest() => throw new NotImplementedException();

    public void SetGoalPosition(Vector3 position) => throw new NotImplementedException();

    public void OnChangedMoveSpeed() => throw new NotImplementedException();

    public void SetCheckSamePosition() => throw new NotImplementedException();

    public void CheckSamePosition() => throw new NotImplementedException();

    public void CheckValidDestination() => throw new NotImplementedException();

    public void CheckValidNextSegmentPeriodic() => throw new NotImplementedException();

    public bool CheckNextNodeOccupied() => throw new NotImplementedException();

    public bool IsMoveState() => throw new NotImplementedException();

    public void FindAvoidPlayerPosition() => throw new NotImplementedException();
}
