/*
 * Names the values stored on this machine: Setting turns a member into its key with ToString, and
 * OfMachineAttribute finds the marked members by the same text.
 */
namespace Karvex.Global;

/// <summary>
/// Keys of the settings stored on this machine. Don't rename them, because the names themselves are stored.
/// </summary>
public enum PlayerPrefabsName
{
    [OfMachine] SystemLanguage = 0,
    LastSelectedPresetId = 1,
    [OfMachine] BattleFrameType = 2,
    SelectedWorldDifficulty = 3,
    [OfMachine] SoundBgmVolume = 4,
    [OfMachine] SoundEffectVolume = 5,
    [OfMachine] SkillEffectVisible = 6,
    SelectedInfiniteTowerFloor = 7,
    IsAutoLogin = 8,
    /// <summary>
    /// The guest id is kept in SecretStore under this name, not in the KeyValueStore that Setting
    /// uses.
    /// </summary>
    LastLoginPlatformId = 9,
    LastLoginPlatformType = 10,
    IsCheckedTermOfUse = 11,
    NightAlarm = 12,
    LastSelectedServerType = 13,
    [OfMachine] ShowOneLineChat = 14,
    SelectedEventBossDungeonDifficulty = 15,
    StageBattleMode = 16,
    SelectedAlchemistDifficultyType = 17,
    SelectedAlchemistNodeId = 18,
    EventDungeonSubId = 19,
    [OfMachine] ShowBattleGrid = 20,
    IsBattleSpeedUp = 21,
    Created = 22,
    /// <summary>
    /// HandOver also uses this key with an account id appended, such as LastNoticeTime42 for
    /// account 42, to keep the players' days apart.
    /// </summary>
    LastNoticeTime = 23,
    SpeedUpStartTime = 24,
    BattleSpeedUpStep = 25,
    UnseenSummon = 26,
    UnreportedStories = 27,
    UnsavedBattleSceneId = 28,
    LastEventShopDay = 29,
    LobbyPresetId = 30,
    LastAccountId = 31,
    ModePresetIds = 32,
}
