using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Karvex.Battle;

public static class BattlePlayerExt
{
    /// <summary>Alive and still on the scene.</summary>
    public static bool IsValid([NotNullWhen(true)] this BattlePlayer? unit) =>
        unit.Exists() && unit.Object.Exists() && unit.PlayerState != PlayerState.Death;

    public static TeamType ChangeOpposite(this TeamType team) => team == TeamType.Blue ? TeamType.Red : TeamType.Blue;

    /// <summary>1 or -1: the way along the columns of the board that leads to the other side.</summary>
    public static int Forwards(this TeamType team) => team == TeamType.Blue ? 1 : -1;
}
