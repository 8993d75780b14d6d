using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The light of the board at one world difficulty.</summary>
public sealed class BattleLight : Component
{
    public WorldDifficulty worldDifficulty;
}
