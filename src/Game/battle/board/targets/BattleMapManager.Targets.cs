using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>The unit whose free attack cell is nearest. A confused seeker looks among its own side.</summary>
    public BattlePlayer? FindClosestAttackTarget(BattlePlayer seeker, List<Vector3> failPositions, out GridNode? attackPosition) => throw new NotImplementedException();

    /// <summary>An opponent who already stands in reach of the node, above all the present target.</summary>
    public BattlePlayer? FindAttackDistanceTarget(BattlePlayer seeker, GridNode? node) => throw new NotImplementedException();

    /// <summary>A target counts where it steps next.</summary>
    public bool CheckAttackTargetInAttackRange(BattlePlayer seeker, GridNode? node, BattlePlayer? target) => throw new NotImplementedException();

    /// <summary>The nearest place to attack the target from; infinitely far when there is none.</summary>
    public Vector3 FindClosestAttackTargetPosition(BattlePlayer seeker, BattlePlayer target, List<Vector3> failPositions) => throw new NotImplementedException();
}
