using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>A light of the board that is only switched on at one world difficulty.</summary>
public sealed class BattleLight : Component
{
    public WorldDifficulty worldDifficulty;
}
