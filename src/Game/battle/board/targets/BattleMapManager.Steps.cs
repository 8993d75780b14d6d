using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>The free neighbour that leads round a blocker to the target.</summary>
    public GridNode? FindAvoidNode(GridNode? lastSegmentNode, BattlePlayer? attacker, BattlePlayer? target) => throw new NotImplementedException();

    /// <summary>The node that another unit is about to step on as well.</summary>
    public GridNode? GetEqualNextSegmentOtherPlayers(BattlePlayer unit) => throw new NotImplementedException();

    public bool CheckExistNodeNearPlayer(GridNode node) => throw new NotImplementedException();
}
