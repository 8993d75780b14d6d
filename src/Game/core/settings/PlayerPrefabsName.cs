namespace Karvex.Global;

/// <summary>Keys of the settings kept on this machine. The names are what is stored: do not rename them.</summary>
public enum PlayerPrefabsName
{
    SystemLanguage = 0,
    LastSelectedPresetId = 1,
    BattleFrameType = 2,
    SelectedWorldDifficulty = 3,
    SoundBgmVolume = 4,
    SoundEffectVolume = 5,
    SkillEffectVisible = 6,
    SelectedInfiniteTowerFloor = 7,
    IsAutoLogin = 8,
    LastLoginPlatformId = 9,
    LastLoginPlatformType = 10,
    IsCheckedTermOfUse = 11,
    NightAlarm = 12,
    LastSelectedServerType = 13,
    ShowOneLineChat = 14,
    SelectedEventBossDungeonDifficulty = 15,
    StageBattleMode = 16,
    SelectedAlchemistDifficultyType = 17,
    SelectedAlchemistNodeId = 18,
    EventDungeonSubId = 19,
    ShowBattleGrid = 20,
    IsBattleSpeedUp = 21,
    Created = 22,
    LastNoticeTime = 23,
    SpeedUpStartTime = 24,
    BattleSpeedUpStep = 25,
    UnseenSummon = 26,
    UnreportedStories = 27,
}
