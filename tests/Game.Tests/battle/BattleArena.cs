using Karvex.Battle;

namespace Karvex.Tests.Battle;

/// <summary>A skirmish in long steps, for tests that care where units stand and seldom which ones they are.</summary>
internal sealed class BattleArena() : Skirmish(step: 0.05f)
{
    /// <param name="x">Column, from the left.</param>
    /// <param name="z">Row, from below.</param>
    public BattlePlayer Add(TeamType team, int x, int z, int characterId = 1) => Add(characterId, team, x, z);

    /// <summary>One that takes and suffers everything, but does nothing by itself. For boards that have started.</summary>
    public BattlePlayer AddDummy(TeamType team, int x, int z, int characterId = 1)
    {
        var unit = Add(team, x, z, characterId);
        unit.PlayerState = PlayerState.Play;
        return unit;
    }
}
