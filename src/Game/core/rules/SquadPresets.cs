using static Karvex.Global.GameFixedConfig;

namespace Karvex.Misc;

/// <summary>Determines which squad presets a mode can use, and which of them is selected first.</summary>
public static class SquadPresets
{
    /// <param name="kept">The preset that was last selected for the mode, or null.</param>
    /// <param name="last">The preset that was last selected for any mode without its own presets.</param>
    public static int FirstOf(PresetBattleMode mode, int? kept, int last) => mode switch
    {
        PresetBattleMode.PvPTotalWar => PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
        PresetBattleMode.Trial => TRIAL_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.AlchemistDungeon => Suitable(mode, kept) ?? ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.StageTotalWar => Suitable(mode, kept) ?? TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => Suitable(mode, kept ?? last) ?? 1,
    };

    /// <summary>Returns the presets of the mode if its squads can't share members. Otherwise, returns an empty list.</summary>
    public static List<int> WithoutSharing(PresetBattleMode mode) => mode switch
    {
        PresetBattleMode.PvPTotalWar => [.. Enumerable.Range(PVP_TOTAL_WAR_SQUAD_PRESET_START_ID, PVP_TOTAL_WAR_SQUAD_COUNT)],
        PresetBattleMode.AlchemistDungeon => [.. Enumerable.Range(ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID, ALCHEMIST_DUNGEON_SQUAD_COUNT)],
        _ => [],
    };

    /// <summary>Whether both squads are for total war duels, or both for the alchemist's dungeon. Such squads can't share members.</summary>
    public static bool AreOneArmy(int presetId, int otherId) =>
        KindOf(presetId) is PVP_TOTAL_WAR_SQUAD_PRESET_START_ID or ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID && KindOf(presetId) == KindOf(otherId);

    /// <summary>Whether the member is already in another squad and can't be shared (see <see cref="AreOneArmy"/>).</summary>
    /// <param name="members">Members of one kind, such as pets, from all presets.</param>
    public static bool IsInOtherSquad(int presetId, IEnumerable<(int PresetId, int Did)> members, int did) =>
        did != 0 && members.Any(one => one.Did == did && one.PresetId != presetId && AreOneArmy(one.PresetId, presetId));

    /// <summary>Returns the first preset id of the same kind. Each kind has its own range of ids.</summary>
    public static int KindOf(int presetId) => presetId switch
    {
        >= TRIAL_DUNGEON_SQUAD_PRESET_START_ID => TRIAL_DUNGEON_SQUAD_PRESET_START_ID,
        >= ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID => ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        >= TOTAL_WAR_SQUAD_PRESET_START_ID => TOTAL_WAR_SQUAD_PRESET_START_ID,
        >= PVP_TOTAL_WAR_SQUAD_PRESET_START_ID => PVP_TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => 1,
    };

    /// <summary>Returns the number of slots for heroes. Presets for total war in stages have twice as many.</summary>
    public static int SizeOf(int presetId) => KindOf(presetId) == TOTAL_WAR_SQUAD_PRESET_START_ID
        ? MAX_CHARACTER_SQUAD_TOTAL_WAR_MEMBER_COUNT
        : MAX_CHARACTER_SQUAD_MEMBER_COUNT;

    /// <summary>Whether the preset isn't reserved for a mode.</summary>
    public static bool IsOrdinary(int presetId) => KindOf(presetId) == 1;

    /// <summary>Returns the kind of preset that the player can choose for the mode.</summary>
    /// <remarks>Doesn't support modes with fixed presets, such as the trial.</remarks>
    public static int KindOf(PresetBattleMode mode) => mode switch
    {
        PresetBattleMode.AlchemistDungeon => ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID,
        PresetBattleMode.StageTotalWar => TOTAL_WAR_SQUAD_PRESET_START_ID,
        _ => 1,
    };

    /// <summary>Returns the mode for which this kind of preset is reserved, or None.</summary>
    /// <remarks>Presets that the player can't choose, such as the fixed preset of the trial, also give None.</remarks>
    public static PresetBattleMode ModeOf(int presetId) => KindOf(presetId) switch
    {
        TOTAL_WAR_SQUAD_PRESET_START_ID => PresetBattleMode.StageTotalWar,
        ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID => PresetBattleMode.AlchemistDungeon,
        _ => PresetBattleMode.None,
    };

    private static int? Suitable(PresetBattleMode mode, int? presetId) =>
        presetId is > 0 and var id && KindOf(id) == KindOf(mode) ? id : null;
}
