using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    private const float PvpDamageUpStep = 0.2f;

    private readonly Dictionary<TeamType, int> pvpTotalWarBattlePhase = [];

    public float PvpDamageUpRate { get; private set; } = 1;

    /// <summary>The number of the squad that the player is setting up for a total war, starting at 1.</summary>
    public int TotalWarFormationPage { get; set; } = 1;

    /// <summary>Increases the damage of all units, so that long rounds end.</summary>
    public void DamageUpPlayers() => PvpDamageUpRate += PvpDamageUpStep;

    /// <summary>Returns the number of the squad that is currently fighting for the team in a total war, starting at 1.</summary>
    public int GetPvPTotalWarBattlePhase(TeamType teamType)
    {
        pvpTotalWarBattlePhase.TryAdd(teamType, 1);
        return pvpTotalWarBattlePhase[teamType];
    }

    /// <summary>Returns the mode of the team's current squad in a total war. Each of the two squads is saved with its own mode.</summary>
    public int GetTotalWarMode(TeamType teamType) => SavedFormationModes.OfTotalWar(GetPvPTotalWarBattlePhase(teamType));

    /// <summary>
    /// Switches to the team's next squad in a total war. Does nothing if <see cref="GetPvPTotalWarBattlePhase"/> has never been called for the
    /// team.
    /// </summary>
    public void IncreasePvPTotalWarBattlePhase(TeamType teamType)
    {
        if (pvpTotalWarBattlePhase.ContainsKey(teamType)) pvpTotalWarBattlePhase[teamType]++;
    }
}
