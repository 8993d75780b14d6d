using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Determines how often each squad may fight in the alchemist's dungeon. The numbers are fixed when the squads are confirmed.</summary>
public static class AlchemistSquads
{
    /// <summary>The fights per squad if one, two or three squads are full: always enough for six victories and two defeats in total.</summary>
    private static readonly int[] fights = [8, 4, 3];

    /// <summary>Whether the dungeon can start. One full squad is enough, because few players have enough heroes for three.</summary>
    /// <param name="full">The presets whose squads are full.</param>
    public static bool CanGo(IReadOnlyCollection<int> full) => full.Count > 0;

    /// <summary>Returns the number of fights for the squad, or 0 if it isn't full and can't take part.</summary>
    /// <param name="full">The presets whose squads are full.</param>
    public static int FightsOf(int presetId, IReadOnlyCollection<int> full) => full.Contains(presetId) ? fights[full.Count - 1] : 0;

    /// <summary>Whether the player has confirmed the squads, which starts the dungeon. Before that, there is nothing to reset.</summary>
    public static bool HaveBegun(List<ServerAlchemistDungeonFormation> squads) => squads.Exists(static squad => squad.locked);
}
