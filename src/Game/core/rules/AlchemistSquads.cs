using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>How often each squad can fight in the alchemist's cellar. They are confirmed together, and with that the cellar begins.</summary>
public static class AlchemistSquads
{
    /// <summary>Of each squad when one, two or three go. However many there are, they can lose twice and still clear all six rooms.</summary>
    private static readonly int[] fights = [8, 4, 3];

    /// <summary>Others stay at home: few players have heroes for all three.</summary>
    /// <param name="full">The presets whose squads are full.</param>
    public static bool CanGo(IReadOnlyCollection<int> full) => full.Count > 0;

    /// <summary>What the squad gets when they are confirmed as they stand. Those that are not full stay at home.</summary>
    /// <param name="full">The presets whose squads are full.</param>
    public static int FightsOf(int presetId, IReadOnlyCollection<int> full) => full.Contains(presetId) ? fights[full.Count - 1] : 0;

    /// <summary>Before, no room can be cleared and no card won: there is nothing to start again.</summary>
    public static bool HaveBegun(List<ServerAlchemistDungeonFormation> squads) => squads.Exists(static squad => squad.locked);
}
