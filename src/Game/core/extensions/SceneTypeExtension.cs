using static Karvex.Misc.SceneType;

namespace Karvex.Misc;

/// <summary>The rules that depend on the kind of a battle scene.</summary>
public static class SceneTypeExtension
{
    /// <summary>The player cannot drag the camera: a saved formation fights at once, nothing is bought or placed.</summary>
    public static bool IsFixedCamera(this SceneType type) =>
        type is PvPBattleNormal or InfiniteTower or GuildRaidBoss or PvPBattleTotalWar;

    /// <summary>The player's side is the formation that was saved for the mode, with the artifacts and the guardian that it was saved with.</summary>
    public static bool IsFoughtBySavedFormation(this SceneType type) => type.IsFixedCamera() || type is DailyDungeon;

    public static bool IsUserCanSpeedUp(this SceneType type) => type is
        Stage or DailyDungeon or InfiniteTower or BattleGround or GuildRaidBoss or EventBossDungeon or EventHeroDungeon
        or AlchemistDungeon or TrialDungeon or EventScarecrowDungeon;

    /// <summary>The waiting room shows the formation shop in place of the stage brief.</summary>
    public static bool IsFormationShopBtnEnabled(this SceneType type) =>
        type is PvPBattleNormal or InfiniteTower or BattleGround or GuildRaidBoss or PvPBattleTotalWar or TrialDungeon
        || type.IsFormation();

    public static bool IsFormationRouletteBtnEnabled(this SceneType type) => type is BattleGround;

    public static bool IsNormalShopBtnEnabled(this SceneType type) => type.IsBattleRoundType();

    public static bool IsForceSetWaitingCamera(this SceneType type) => false;

    /// <summary>The waiting room can save the formation.</summary>
    public static bool IsSetFormationBtnEnabled(this SceneType type) =>
        type.IsFormation() && type is not PvPTotalWarFormation;

    /// <summary>The start buttons appear after the first camera move.</summary>
    public static bool IsSetStartBtnEnabled(this SceneType type) => !type.IsFormation();

    /// <summary>The round banner opens the battle instead of the start banner.</summary>
    public static bool IsShowRoundUI(this SceneType type) => type is Stage;

    public static bool IsCanSweep(this SceneType type) => type is Stage or DailyDungeon;

    /// <summary>The scene's monsters are listed with their skills.</summary>
    public static bool IsShowSkillInfo(this SceneType type) => type is Stage or DailyDungeon or AlchemistDungeon;

    /// <summary>The scene's spawn template is created.</summary>
    public static bool IsSpawnPrefab(this SceneType type) => true;

    /// <summary>The enemies are another player's formation.</summary>
    public static bool IsPvPBattle(this SceneType type) => type is PvPBattleNormal or PvPBattleTotalWar;

    public static bool IsShowScore(this SceneType type) => type is BattleGround or GuildRaidBoss;

    /// <summary>Rounds have a time limit even where the scene's row gives none.</summary>
    public static bool IsApplyRoundLimitTimer(this SceneType type) => type is GuildRaidBoss;

    /// <summary>Damage grows when a round lasts long.</summary>
    public static bool IsLongTimeDamageUp(this SceneType type) => type.IsPvPBattle();

    /// <summary>A run of rounds with a shop between them.</summary>
    public static bool IsBattleRoundType(this SceneType type) =>
        type is Stage or EventBossDungeon or EventHeroDungeon or AlchemistDungeon or EventScarecrowDungeon;

    /// <summary>What stands before the first fight must do for all of them.</summary>
    public static bool IsPreparedOnce(this SceneType type) => type is BattleGround || type.IsFixedCamera();

    /// <summary>Battle gold can be earned, and so there is something to buy. A daily dungeon is fought as it was set up.</summary>
    public static bool HasBattleGold(this SceneType type) => type is not DailyDungeon;

    /// <summary>Battle gold buys heroes, too. In a trial the whole squad is there from the start.</summary>
    public static bool IsSellingHeroes(this SceneType type) => type.HasBattleGold() && type is not TrialDungeon;

    /// <summary>Heroes fight as the player has raised them. For a trial they are lent in full strength.</summary>
    public static bool IsFoughtWithOwnHeroes(this SceneType type) => type is not TrialDungeon;

    /// <summary>The rounds of the battle are counted for the player.</summary>
    public static bool IsCountingRounds(this SceneType type) => type.IsBattleRoundType() || type is DailyDungeon or TrialDungeon;

    /// <summary>An unfinished run is kept on the device.</summary>
    public static bool IsSaveBattleType(this SceneType type) =>
        type is Stage or EventBossDungeon or EventHeroDungeon or AlchemistDungeon;

    public static EntryPurse GetEntryPurse(this SceneType type) => type switch
    {
        Stage => EntryPurse.EntrancePoints,
        SceneType.BattleGround => EntryPurse.BattleGround,
        AlchemistDungeon => EntryPurse.Cellar,
        GuildRaidBoss => EntryPurse.GuildRaid,
        PvPBattleNormal or PvPBattleTotalWar => EntryPurse.Duel,
        _ => EntryPurse.None,
    };

    public static bool IsPaidAtStart(this SceneType type) => type.GetEntryPurse() != EntryPurse.None;

    /// <summary>The event to which a dungeon belongs.</summary>
    public static GameEventType? GetEventType(this SceneType type) => type switch
    {
        EventBossDungeon => GameEventType.BossDungeon,
        EventHeroDungeon => GameEventType.HeroDungeon,
        EventScarecrowDungeon => GameEventType.ScarecrowDungeon,
        _ => null,
    };

    public static bool IsUseLight(this SceneType type) => type is Stage or Tutorial;

    /// <summary>The options do not pause the battle.</summary>
    public static bool IsFixedTimeScale(this SceneType type) =>
        type is PvPBattleNormal or GuildRaidBoss or PvPBattleTotalWar;

    /// <summary>A lost battle asks how to go on.</summary>
    public static bool IsShowFailState(this SceneType type) =>
        type is Stage or EventBossDungeon or EventHeroDungeon or EventScarecrowDungeon;

    /// <summary>A scene where a formation is set up, not fought.</summary>
    public static bool IsFormation(this SceneType type) => type is
        PvPFormation or InfiniteTowerFormation or GuildRaidBossFormation or DailyDungeonFormation or PvPTotalWarFormation;
}
