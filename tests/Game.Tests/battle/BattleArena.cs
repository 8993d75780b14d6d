using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>A board with frames of 0.05 s, for tests that depend on the positions of the units but rarely on their types.</summary>
internal sealed class BattleArena() : Skirmish(step: 0.05f)
{
    /// <param name="x">The column, counted from the left.</param>
    /// <param name="z">The row, counted from the bottom.</param>
    public BattlePlayer Add(TeamType team, int x, int z, int characterId = 1) => Add(characterId, team, x, z);

    /// <summary>
    /// Adds a unit that takes damage and status effects but doesn't act by itself, except after a control effect such as a stun. Call this after
    /// StartBattle, because StartBattle makes all units fight.
    /// </summary>
    public BattlePlayer AddDummy(TeamType team, int x, int z, int characterId = 1)
    {
        var unit = Add(team, x, z, characterId);
        unit.PlayerState = PlayerState.Play;
        return unit;
    }
}
