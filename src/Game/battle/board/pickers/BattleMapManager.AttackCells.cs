using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Cells from which a unit can attack somebody whom a skill picks.</summary>
public sealed partial class BattleMapManager
{
    public NodeBattleInfo? GetHPRateAttackNode(BattlePlayer unit, out BattlePlayer? target, BattleHPRateType hpRateType) => throw new NotImplementedException();

    /// <summary>The first candidate in order who has a free cell; the cell that the unit stands on counts.</summary>
    public NodeBattleInfo? GetAdjacentMovableNodeInPlayers(List<BattlePlayer> candidates, BattlePlayer unit, out BattlePlayer? target) => throw new NotImplementedException();

    /// <summary>Every free cell around every candidate; the target is the last who has one.</summary>
    public List<NodeBattleInfo> GetAdjacentMovableNodesInPlayers(List<BattlePlayer> candidates, BattlePlayer unit, out BattlePlayer? target) => throw new NotImplementedException();

    /// <summary>Around the nearest or farthest opponent who has a free cell.</summary>
    public NodeBattleInfo? GetDistanceAttackNode(BattlePlayer unit, out BattlePlayer? target, BattleDistanceType distanceType) => throw new NotImplementedException();

    /// <summary>The nearest or farthest free cell around any opponent.</summary>
    public NodeBattleInfo? GetDistanceAttackNode2(BattlePlayer unit, out BattlePlayer? target, BattleDistanceType distanceType) => throw new NotImplementedException();
}
