using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Global;

/// <summary>Free places that skills pick.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>How far around the farthest opponent a place is looked for.</summary>
    private const int TeleportRange = 5;

    /// <summary>Beside the opponent who stands farthest, where the unit looks for a target again.</summary>
    public void TeleportFarthestTargetNode(BattlePlayer unit)
    {
        var (from, farthest) = (unit.GetPosition(), GetTargetDistancePlayerOne(unit, TargetTeamType.Enemy, BattleDistanceType.Farthest));
        if (farthest == null || farthest.GetPosition() == from) return;
        // A walking opponent may hold no cell at this moment.
        var center = farthest.LastOccupiedNode?.node ?? farthest.GetLastSegmentNode();
        foreach (var at in RangeAround(center, AttackRangeType.Cross, TeleportRange))
        {
            if (GetNodeBattleInfo(at.X, at.Z) is not { } cell || !cell.CanMove()) continue;
            unit.Teleport(cell.pos);
            unit.ChangeState(FindAttackTargetState.Instance, isChangeForce: true);
            return;
        }
    }

    public List<GridNode> GetSummonNodes(GridNode? node, AttackRangeType rangeType, int range) =>
        [.. GetAttackRangeBattleInfos(node, rangeType, range).Where(static cell => cell.CanMove()).Select(static cell => cell.node)];

    /// <summary>Looked for from the board's upper right.</summary>
    public NodeBattleInfo? GetTeleportNodeNoEnemyAround(BattlePlayer unit, int range) =>
        nodeBattleInfoList.FindLast(cell => cell.CanMove()
            && GetNodeTeamPlayersInRange(cell.node, AttackRangeType.Square, range, TargetTeamType.Enemy, unit.TeamType).Count == 0);

    /// <summary>Finds a cell at the far end of the owner's row.</summary>
    public NodeBattleInfo? GetTeleportRearNode(BattlePlayer owner)
    {
        var row = GetClosestNode(owner.GetPosition())?.Z;
        return owner.TeamType == TeamType.Blue ? nodeBattleInfoList.FindLast(IsFree) : nodeBattleInfoList.Find(IsFree);

        bool IsFree(NodeBattleInfo cell) => cell.node.Z == row && cell.CanMove();
    }

    /// <summary>The free cell nearest the node, but not the node itself; of equally near ones that towards the other side.</summary>
    public NodeBattleInfo? GetClosestTargetNode(GridNode node, TeamType team) => nodeBattleInfoList
        .Where(cell => cell.node != node && cell.CanMove())
        .MinBy(cell => (Vector3.Distance(cell.pos, node.Position), -cell.node.X * team.Forwards()));

    public NodeBattleInfo? GetClosestFreeCell(Vector3 place) =>
        nodeBattleInfoList.Where(static cell => cell.CanMove()).MinBy(cell => Vector3.Distance(cell.pos, place));
}
