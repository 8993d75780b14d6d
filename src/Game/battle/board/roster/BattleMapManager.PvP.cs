using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    private const float PvpDamageUpStep = 0.2f;

    private readonly Dictionary<TeamType, int> pvpTotalWarBattlePhase = [];

    public float PvpDamageUpRate { get; private set; } = 1;

    /// <summary>The formation that is being fought, from 1.</summary>
    public int TotalWarFormationPage { get; set; } = 1;

    /// <summary>Long rounds between players become deadlier.</summary>
    public void DamageUpPlayers() => PvpDamageUpRate += PvpDamageUpStep;

    /// <summary>From 1.</summary>
    public int GetPvPTotalWarBattlePhase(TeamType teamType)
    {
        pvpTotalWarBattlePhase.TryAdd(teamType, 1);
        return pvpTotalWarBattlePhase[teamType];
    }

    /// <summary>Under which the team's present squad has been saved.</summary>
    public int GetTotalWarMode(TeamType teamType) => SavedFormationModes.OfTotalWar(GetPvPTotalWarBattlePhase(teamType));

    /// <summary>Counts only for a team whose phase has been asked for.</summary>
    public void IncreasePvPTotalWarBattlePhase(TeamType teamType)
    {
        if (pvpTotalWarBattlePhase.ContainsKey(teamType)) pvpTotalWarBattlePhase[teamType]++;
    }
}
