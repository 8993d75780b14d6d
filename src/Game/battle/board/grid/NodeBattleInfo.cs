using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>One cell of the board during a round.</summary>
public sealed class NodeBattleInfo(GridNode node)
{
    /// <summary>The unit that occupies the cell.</summary>
    public BattlePlayer? occupied;

    /// <summary>The unit that is moving to the cell and has reserved it.</summary>
    public BattlePlayer? nextNodeOccupied;

    public readonly Vector3 pos = node.Position;
    public readonly GridNode node = node;

    public bool CanMove() => occupied == null && nextNodeOccupied == null && node.IsWalkable;
}
