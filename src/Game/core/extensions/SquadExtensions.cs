using Karvex.Global;

namespace Karvex.Misc;

public static class PresetBattleModeExt
{
    /// <summary>Whether the squad can be emptied with one button.</summary>
    public static bool IsCanInit(this PresetBattleMode mode) => mode is PresetBattleMode.EditSquad;

    public static SavedFormationBattleMode GetSavedFormationBattleMode(this PresetBattleMode mode) => mode switch
    {
        PresetBattleMode.GoldDungeon => SavedFormationBattleMode.GoldDungeon,
        PresetBattleMode.CharacterDiceDungeon => SavedFormationBattleMode.CharacterDiceDungeon,
        PresetBattleMode.ExclusiveWeaponDungeon => SavedFormationBattleMode.ExclusiveWeaponDungeon,
        PresetBattleMode.InfiniteTower => SavedFormationBattleMode.InfiniteTower,
        PresetBattleMode.PvPInfo => SavedFormationBattleMode.PvP_Normal,
        PresetBattleMode.GuildRaid1 => SavedFormationBattleMode.GuildRaid1,
        PresetBattleMode.GuildRaid2 => SavedFormationBattleMode.GuildRaid2,
        _ => SavedFormationBattleMode.None,
    };

    /// <summary>Whether the mode uses a formation that is saved on the server. Duels aren't included.</summary>
    public static bool IsSavedFormationBattleMode(this PresetBattleMode mode) =>
        mode is not PresetBattleMode.PvPInfo && mode.GetSavedFormationBattleMode() is not SavedFormationBattleMode.None;

    public static bool IsShowPresetDropDown(this PresetBattleMode mode) => mode is not
        (PresetBattleMode.None or PresetBattleMode.PvPInfo or PresetBattleMode.PvPRankingOther or PresetBattleMode.Trial)
        && !mode.IsSavedFormationBattleMode();

    public static bool IsTotalWarMode(this PresetBattleMode mode) => mode is PresetBattleMode.StageTotalWar;
}

public static class SavedFormationBattleModeExt
{
    /// <summary>Returns the mode under which the player's formation for this type of duel is saved.</summary>
    /// <param name="isApplyPreset">Whether to use the squad that was selected last for a total war. Otherwise, the first squad is used.</param>
    public static SavedFormationBattleMode ToSavedFormationBattleMode(this PvPType type, bool isApplyPreset) =>
        type switch
        {
            PvPType.Normal => SavedFormationBattleMode.PvP_Normal,
            PvPType.TotalWar when isApplyPreset && IsSecondTotalWarPreset() => SavedFormationBattleMode.PvP_TotalWar2,
            PvPType.TotalWar => SavedFormationBattleMode.PvP_TotalWar,
            _ => SavedFormationBattleMode.None,
        };

    /// <summary>Returns the id of a raid boss. Bosses are numbered from 1, in the order of their formations.</summary>
    public static int GetRaidBossId(this SavedFormationBattleMode formation) => formation - SavedFormationBattleMode.GuildRaid1 + 1;

    private static bool IsSecondTotalWarPreset() =>
        ClientLocalDataStore.Instance.LastSelectedSavedTotalWarPresetId
        == GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID + 1;
}

public static class EditSquadPagePlaceExt
{
    public static bool IsShowBattlePower(this EditSquadPagePlace place) => place is
        EditSquadPagePlace.Normal or EditSquadPagePlace.StageEnter or EditSquadPagePlace.StageTotalWar
        or EditSquadPagePlace.AlchemistDungeon;
}
