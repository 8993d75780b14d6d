/*
 * Translates battle modes, daily dungeons and difficulties into sprite names, texts and the
 * related values of other enums. The switches are independent of each other and fall back to an
 * empty string or `None` for values they don't list, so a new mode compiles without an entry but
 * gets no image or formation. Texts are looked up under keys that contain the enum member's name.
 */
using Karvex.Global;

namespace Karvex.Misc;

public static class BattleModeExt
{
    public static string GetImageName(this BattleMode mode) => mode switch
    {
        BattleMode.Stage => "lobby_btn_mode_worldmap",
        BattleMode.DailyDungeon => "lobby_btn_mode_dailydungeon",
        BattleMode.InfiniteTower => "lobby_btn_mode_infinitytower",
        BattleMode.Trial => "lobby_btn_mode_ordeal",
        BattleMode.BattleGround => "lobby_btn_mode_survival",
        BattleMode.AlchemistDungeon => "lobby_btn_mode_acc_dungeon",
        _ => "",
    };

    /// <summary>
    /// `Stage` looks up "BattleMode_Stage_Desc". There is no fallback here, so an unlisted mode is
    /// looked up too.
    /// </summary>
    public static string GetDescText(this BattleMode mode) =>
        TextManagerExtension.GetText($"BattleMode_{mode}_Desc");
}

public static class StageBattleModeExt
{
    /// <summary>Returns the feature that must be unlocked before this mode can be played. Normal mode is always unlocked.</summary>
    public static ContentsOpenType GetContentsOpenType(this StageBattleMode mode) => mode switch
    {
        StageBattleMode.TwoXMode => ContentsOpenType.TwoXMode,
        StageBattleMode.TotalWarMode => ContentsOpenType.StageTotalWar,
        _ => ContentsOpenType.None,
    };
}

public static class DailyDungeonTypeExt
{
    public static string GetImageName(this DailyDungeonType type) => type switch
    {
        DailyDungeonType.GoldDungeon => "lobby_btn_mode_dailydungeon_gold",
        DailyDungeonType.CharacterDiceDungeon => "lobby_btn_mode_dailydungeon_dice",
        DailyDungeonType.ExclusiveWeaponDungeon => "lobby_btn_mode_dailydungeon_weapon",
        _ => "",
    };

    /// <summary>
    /// These are the same three types that have an image and a saved formation in this class. Keep
    /// the three lists in step when adding a dungeon.
    /// </summary>
    public static bool IsNormalDailyDungeon(this DailyDungeonType type) => type is
        DailyDungeonType.GoldDungeon or DailyDungeonType.CharacterDiceDungeon or DailyDungeonType.ExclusiveWeaponDungeon;

    /// <summary>
    /// Maps by name and not by number, so the two enums can be ordered differently. `None` means
    /// that the type has no formation of its own.
    /// </summary>
    public static SavedFormationBattleMode GetSavedFormationBattleMode(this DailyDungeonType type) => type switch
    {
        DailyDungeonType.GoldDungeon => SavedFormationBattleMode.GoldDungeon,
        DailyDungeonType.CharacterDiceDungeon => SavedFormationBattleMode.CharacterDiceDungeon,
        DailyDungeonType.ExclusiveWeaponDungeon => SavedFormationBattleMode.ExclusiveWeaponDungeon,
        _ => SavedFormationBattleMode.None,
    };
}

public static class WorldDifficultyExtension
{
    /// <summary>
    /// `Hell1` looks up "Difficulty_Hell1". The text follows the difficulty's own name, unlike the
    /// sprite below.
    /// </summary>
    public static string GetText(this WorldDifficulty difficulty) =>
        TextManagerExtension.GetText("Difficulty_" + difficulty);

    /// <summary>Returns the name of the button's sprite. Each difficulty uses a sprite that is named after an easier one.</summary>
    public static string GetBtnImageName(this WorldDifficulty difficulty) => difficulty switch
    {
        WorldDifficulty.Normal => "lobby_icon_contents_difficulty_easy",
        WorldDifficulty.Hard => "lobby_icon_contents_difficulty_normal",
        WorldDifficulty.VeryHard => "lobby_icon_contents_difficulty_hard",
        WorldDifficulty.Hell1 => "lobby_icon_contents_difficulty_veryhard",
        WorldDifficulty.Hell2 => "lobby_icon_contents_difficulty_nightmare",
        WorldDifficulty.Hell3 => "lobby_icon_contents_difficulty_hell",
        WorldDifficulty.Hell4 => "lobby_icon_contents_difficulty_hell_1",
        WorldDifficulty.Hell5 => "lobby_icon_contents_difficulty_hell_2",
        _ => "",
    };
}

public static class AlchemistDifficultyTypeExt
{
    /// <summary>
    /// Uses the same key prefix as `WorldDifficulty`, so members with equal names in both enums
    /// share one text, and changing it affects both.
    /// </summary>
    public static string GetName(this AlchemistDifficultyType type) =>
        TextManagerExtension.GetText("Difficulty_" + type);
}
