using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Global;

/// <summary>Finds free cells, for example for skills that teleport or summon units.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>The greatest distance between a teleported unit and its target enemy, in cells.</summary>
    private const int TeleportRange = 5;

    /// <summary>Teleports the unit to a free cell near the farthest enemy, where the unit looks for a target again.</summary>
    public void TeleportFarthestTargetNode(BattlePlayer unit)
    {
        var (from, farthest) = (unit.GetPosition(), GetTargetDistancePlayerOne(unit, TargetTeamType.Enemy, BattleDistanceType.Farthest));
        if (farthest == null || farthest.GetPosition() == from) return;
        // A walking enemy doesn't occupy a cell. In that case, use the last cell that it has passed.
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

    /// <summary>Returns a free cell without enemies in range. The search starts at the upper right corner of the board.</summary>
    public NodeBattleInfo? GetTeleportNodeNoEnemyAround(BattlePlayer unit, int range) =>
        nodeBattleInfoList.FindLast(cell => cell.CanMove()
            && GetNodeTeamPlayersInRange(cell.node, AttackRangeType.Square, range, TargetTeamType.Enemy, unit.TeamType).Count == 0);

    /// <summary>Returns the free cell in the unit's row that is closest to the enemy's end of the board.</summary>
    public NodeBattleInfo? GetTeleportRearNode(BattlePlayer owner)
    {
        var row = GetClosestNode(owner.GetPosition())?.Z;
        return owner.TeamType == TeamType.Blue ? nodeBattleInfoList.FindLast(IsFree) : nodeBattleInfoList.Find(IsFree);

        bool IsFree(NodeBattleInfo cell) => cell.node.Z == row && cell.CanMove();
    }

    /// <summary>Returns the nearest free cell other than <paramref name="node"/>, preferably towards the enemy's end of the board.</summary>
    public NodeBattleInfo? GetClosestTargetNode(GridNode node, TeamType team) => nodeBattleInfoList
        .Where(cell => cell.node != node && cell.CanMove())
        .MinBy(cell => (Vector3.Distance(cell.pos, node.Position), -cell.node.X * team.Forwards()));

    public NodeBattleInfo? GetClosestFreeCell(Vector3 place) =>
        nodeBattleInfoList.Where(static cell => cell.CanMove()).MinBy(cell => Vector3.Distance(cell.pos, place));
}
