using static Karvex.Global.GameFixedConfig;

namespace Karvex.Misc;

/// <summary>Which of the player's squads a mode can take, and with which it begins.</summary>
public static class SquadPresets
{
    /// <param name="kept">The one that the server keeps for the mode.</param>
    /// <param name="last">The one that was to fight last, in whichever mode.</param>
    public static int FirstOf(PresetBattleMode mode, int? kept, int last) => mode switch
    {
        PresetBattleMode.PvPTotalWar => PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
        PresetBattleMode.Trial => TRIAL_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.AlchemistDungeon => Suitable(mode, kept) ?? ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.StageTotalWar => Suitable(mode, kept) ?? TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => Suitable(mode, kept ?? last) ?? 1,
    };

    /// <summary>Squads of a mode that must not share members; empty for other modes.</summary>
    public static List<int> WithoutSharing(PresetBattleMode mode) => mode switch
    {
        PresetBattleMode.PvPTotalWar => [.. Enumerable.Range(PVP_TOTAL_WAR_SQUAD_PRESET_START_ID, PVP_TOTAL_WAR_SQUAD_COUNT)],
        PresetBattleMode.AlchemistDungeon => [.. Enumerable.Range(ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID, ALCHEMIST_DUNGEON_SQUAD_COUNT)],
        _ => [],
    };

    /// <summary>They fight in the same run of a mode, and so share neither heroes nor pets nor artifacts.</summary>
    public static bool AreOneArmy(int presetId, int otherId) =>
        KindOf(presetId) is PVP_TOTAL_WAR_SQUAD_PRESET_START_ID or ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID && KindOf(presetId) == KindOf(otherId);

    /// <summary>Another squad of the same army has it.</summary>
    /// <param name="members">Of one kind, from all presets.</param>
    public static bool IsInOtherSquad(int presetId, IEnumerable<(int PresetId, int Did)> members, int did) =>
        did != 0 && members.Any(one => one.Did == did && one.PresetId != presetId && AreOneArmy(one.PresetId, presetId));

    /// <summary>The number of the first squad of its kind; kinds are numbered apart from each other.</summary>
    public static int KindOf(int presetId) => presetId switch
    {
        >= TRIAL_DUNGEON_SQUAD_PRESET_START_ID => TRIAL_DUNGEON_SQUAD_PRESET_START_ID,
        >= ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID => ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        >= TOTAL_WAR_SQUAD_PRESET_START_ID => TOTAL_WAR_SQUAD_PRESET_START_ID,
        >= PVP_TOTAL_WAR_SQUAD_PRESET_START_ID => PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => 1,
    };

    /// <summary>Places for heroes. Those for total war hold two squads.</summary>
    public static int SizeOf(int presetId) => KindOf(presetId) == TOTAL_WAR_SQUAD_PRESET_START_ID
        ? MAX_CHARACTER_SQUAD_TOTAL_WAR_MEMBER_COUNT
        : MAX_CHARACTER_SQUAD_MEMBER_COUNT;

    /// <summary>For all modes that have no squads of their own.</summary>
    public static bool IsOrdinary(int presetId) => KindOf(presetId) == 1;

    /// <summary>Of the squads among which the player chooses one for the mode.</summary>
    public static int KindOf(PresetBattleMode mode) => mode switch
    {
        PresetBattleMode.AlchemistDungeon => ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.StageTotalWar => TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => 1,
    };

    /// <summary>For which the player chooses it among squads that only this mode has; None for all others.</summary>
    public static PresetBattleMode ModeOf(int presetId) => KindOf(presetId) switch
    {
        TOTAL_WAR_SQUAD_PRESET_START_ID => PresetBattleMode.StageTotalWar,
        ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID => PresetBattleMode.AlchemistDungeon,
        _ => PresetBattleMode.None,
    };

    private static int? Suitable(PresetBattleMode mode, int? presetId) =>
        presetId is > 0 and var id && KindOf(id) == KindOf(mode) ? id : null;
}
