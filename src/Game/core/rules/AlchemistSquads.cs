using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>
/// Determines how many times each squad may fight in the alchemist's dungeon. The dungeon starts when the player confirms all squads together.
/// </summary>
public static class AlchemistSquads
{
    /// <summary>
    /// The number of fights per squad if one, two or three squads take part. In each case, the squads can lose at least twice and still clear
    /// all six rooms.
    /// </summary>
    private static readonly int[] fights = [8, 4, 3];

    /// <summary>Whether the dungeon can start. One full squad is enough, because few players have enough heroes for three full squads.</summary>
    /// <param name="full">The presets whose squads are full.</param>
    public static bool CanGo(IReadOnlyCollection<int> full) => full.Count > 0;

    /// <summary>
    /// Returns the number of fights that the squad would get if the squads were confirmed now. Squads that aren't full can't take part.
    /// </summary>
    /// <param name="full">The presets whose squads are full.</param>
    public static int FightsOf(int presetId, IReadOnlyCollection<int> full) => full.Contains(presetId) ? fights[full.Count - 1] : 0;

    /// <summary>
    /// Whether the dungeon has started. Before that, there is nothing to reset, because no room has been cleared and no buff card won.
    /// </summary>
    public static bool HaveBegun(List<ServerAlchemistDungeonFormation> squads) => squads.Exists(static squad => squad.locked);
}
