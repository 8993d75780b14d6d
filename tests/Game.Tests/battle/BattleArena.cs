using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>A skirmish with long frames, for tests that depend on positions and in which the type of unit seldom matters.</summary>
internal sealed class BattleArena() : Skirmish(step: 0.05f)
{
    /// <param name="x">The column, counted from the left.</param>
    /// <param name="z">The row, counted from the bottom.</param>
    public BattlePlayer Add(TeamType team, int x, int z, int characterId = 1) => Add(characterId, team, x, z);

    /// <summary>Adds a unit that takes damage and effects but never acts by itself. Use this only on boards that have started.</summary>
    public BattlePlayer AddDummy(TeamType team, int x, int z, int characterId = 1)
    {
        var unit = Add(team, x, z, characterId);
        unit.PlayerState = PlayerState.Play;
        return unit;
    }
}
