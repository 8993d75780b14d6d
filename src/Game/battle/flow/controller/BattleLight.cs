using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>A light of the board. In stages, it is only switched on at one world difficulty.</summary>
public sealed class BattleLight : Component
{
    public WorldDifficulty worldDifficulty;
}
