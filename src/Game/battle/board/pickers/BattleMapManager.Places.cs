using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Free places that skills pick.</summary>
public sealed partial class BattleMapManager
{
    public void TeleportFarthestTargetNode(BattlePlayer unit) => throw new NotImplementedException();

    public List<GridNode> GetSummonNodes(GridNode? node, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public NodeBattleInfo? GetTeleportNodeNoEnemyAround(BattlePlayer unit, int range) => throw new NotImplementedException();

    /// <summary>At the far end of the owner's row.</summary>
    public NodeBattleInfo? GetTeleportRearNode(BattlePlayer owner) => throw new NotImplementedException();

    /// <summary>The free cell nearest the node, but not the node itself.</summary>
    public NodeBattleInfo? GetClosestTargetNode(GridNode node) => throw new NotImplementedException();
}
