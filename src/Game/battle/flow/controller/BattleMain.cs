using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>Controls a battle scene.</summary>
public sealed partial class BattleMain : Component
{
    /// <summary>The cell of the board that belongs to a ground index.</summary>
    public static (int X, int Z) GetBattleGroundIndexToPosXZ(int index) => (index % 4, index / 4);

    public Vector3 GetBattleGroundPosition(int index) => throw new NotImplementedException();
}
