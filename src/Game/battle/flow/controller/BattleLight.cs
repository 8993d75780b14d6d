using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>A light on the board. In stages, only the light of the selected world difficulty is on.</summary>
public sealed class BattleLight : Component
{
    public WorldDifficulty worldDifficulty;
}
