using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Karvex.Battle;

public static class BattlePlayerExt
{
    /// <summary>Whether the unit is alive and still in the scene.</summary>
    public static bool IsValid([NotNullWhen(true)] this BattlePlayer? unit) =>
        unit.Exists() && unit.Object.Exists() && unit.PlayerState != PlayerState.Death;

    public static TeamType ChangeOpposite(this TeamType team) => team == TeamType.Blue ? TeamType.Red : TeamType.Blue;

    /// <summary>Returns 1 if the team's enemies are to its right on the board, or -1 if they are to its left.</summary>
    public static int Forwards(this TeamType team) => team == TeamType.Blue ? 1 : -1;
}
