using static Karvex.Misc.SceneType;

namespace Karvex.Misc;

/// <summary>Rules that depend on the type of a battle scene.</summary>
public static class SceneTypeExtension
{
    /// <summary>Whether the player can't drag the camera to the preparation screen, because there is nothing to prepare.</summary>
    public static bool IsFixedCamera(this SceneType type) =>
        type is PvPBattleNormal or InfiniteTower or GuildRaidBoss or PvPBattleTotalWar;

    /// <summary>Whether the player fights with the formation that is saved for the mode, including its artifacts and pet.</summary>
    public static bool IsFoughtBySavedFormation(this SceneType type) => type.IsFixedCamera() || type is DailyDungeon;

    public static bool IsUserCanSpeedUp(this SceneType type) => type is
        Stage or DailyDungeon or InfiniteTower or BattleGround or GuildRaidBoss or EventBossDungeon or EventHeroDungeon
        or AlchemistDungeon or TrialDungeon or EventScarecrowDungeon;

    /// <summary>
    /// Whether the preparation screen has a button that opens the equipment shop at any time. The button of
    /// <see cref="IsNormalShopBtnEnabled"/> only works after the first round.
    /// </summary>
    public static bool IsFormationShopBtnEnabled(this SceneType type) =>
        type is PvPBattleNormal or InfiniteTower or BattleGround or GuildRaidBoss or PvPBattleTotalWar or TrialDungeon
        || type.IsFormation();

    public static bool IsFormationRouletteBtnEnabled(this SceneType type) => type is BattleGround;

    public static bool IsNormalShopBtnEnabled(this SceneType type) => type.IsBattleRoundType();

    public static bool IsForceSetWaitingCamera(this SceneType type) => false;

    /// <summary>Whether the preparation screen has the usual button that saves the formation. Total wars have their own buttons.</summary>
    public static bool IsSetFormationBtnEnabled(this SceneType type) =>
        type.IsFormation() && type is not PvPTotalWarFormation;

    /// <summary>Whether the start buttons appear when the camera reaches the preparation screen.</summary>
    public static bool IsSetStartBtnEnabled(this SceneType type) => !type.IsFormation();

    /// <summary>Whether the battle opens with the round banner.</summary>
    public static bool IsShowRoundUI(this SceneType type) => type is Stage;

    public static bool IsCanSweep(this SceneType type) => type is Stage or DailyDungeon;

    /// <summary>Whether the scene's description shows the skills of its boss.</summary>
    public static bool IsShowSkillInfo(this SceneType type) => type is Stage or DailyDungeon or AlchemistDungeon;

    /// <summary>Whether the battle loads the template with the enemies' positions. Always true and therefore unused.</summary>
    public static bool IsSpawnPrefab(this SceneType type) => true;

    /// <summary>Whether the player fights against another player's formation.</summary>
    public static bool IsPvPBattle(this SceneType type) => type is PvPBattleNormal or PvPBattleTotalWar;

    public static bool IsShowScore(this SceneType type) => type is BattleGround or GuildRaidBoss;

    /// <summary>Whether rounds have a time limit even if the scene's table row doesn't set one.</summary>
    public static bool IsApplyRoundLimitTimer(this SceneType type) => type is GuildRaidBoss;

    /// <summary>Whether damage starts to increase early in a fight, to shorten it. In other battles, it increases much later or not at all.</summary>
    public static bool IsLongTimeDamageUp(this SceneType type) => type.IsPvPBattle();

    /// <summary>Whether some rounds of the battle give items or open a shop.</summary>
    public static bool IsBattleRoundType(this SceneType type) =>
        type is Stage or EventBossDungeon or EventHeroDungeon or AlchemistDungeon or EventScarecrowDungeon;

    /// <summary>Whether the player can't prepare any more once the first fight has begun.</summary>
    public static bool IsPreparedOnce(this SceneType type) => type is BattleGround || type.IsFixedCamera();

    /// <summary>Whether the preparation screen shows battle gold and what it can buy. In a daily dungeon, there is nothing to buy.</summary>
    public static bool HasBattleGold(this SceneType type) => type is not DailyDungeon;

    /// <summary>Whether heroes can be bought with battle gold. In a trial, the whole squad is available from the start.</summary>
    public static bool IsSellingHeroes(this SceneType type) => type.HasBattleGold() && type is not TrialDungeon;

    /// <summary>Whether the player's own heroes fight. In a trial, the player borrows fully upgraded heroes instead.</summary>
    public static bool IsFoughtWithOwnHeroes(this SceneType type) => type is not TrialDungeon;

    /// <summary>Whether the battle shows a round counter.</summary>
    public static bool IsCountingRounds(this SceneType type) => type.IsBattleRoundType() || type is DailyDungeon or TrialDungeon;

    /// <summary>Whether an unfinished run can be continued after a restart of the program, even after its first fight.</summary>
    public static bool IsSaveBattleType(this SceneType type) =>
        type is Stage or EventBossDungeon or EventHeroDungeon or AlchemistDungeon;

    public static EntryPayment GetEntryPayment(this SceneType type) => type switch
    {
        Stage => EntryPayment.EntrancePoints,
        SceneType.BattleGround => EntryPayment.BattleGround,
        AlchemistDungeon => EntryPayment.AlchemistDungeon,
        GuildRaidBoss => EntryPayment.GuildRaid,
        PvPBattleNormal or PvPBattleTotalWar => EntryPayment.Duel,
        _ => EntryPayment.None,
    };

    public static bool IsPaidAtStart(this SceneType type) => type.GetEntryPayment() != EntryPayment.None;

    /// <summary>Returns the event that a dungeon belongs to, or null if it isn't an event dungeon.</summary>
    public static GameEventType? GetEventType(this SceneType type) => type switch
    {
        EventBossDungeon => GameEventType.BossDungeon,
        EventHeroDungeon => GameEventType.HeroDungeon,
        EventScarecrowDungeon => GameEventType.ScarecrowDungeon,
        _ => null,
    };

    public static bool IsUseLight(this SceneType type) => type is Stage or Tutorial;

    /// <summary>Whether the battle continues while the options window is open.</summary>
    public static bool IsFixedTimeScale(this SceneType type) =>
        type is PvPBattleNormal or GuildRaidBoss or PvPBattleTotalWar;

    /// <summary>Whether a lost round ends with the usual defeat banner. Total wars have their own banner for a lost squad.</summary>
    public static bool IsShowFailState(this SceneType type) =>
        type is Stage or EventBossDungeon or EventHeroDungeon or EventScarecrowDungeon;

    /// <summary>Whether the scene is only for setting up a formation, without a fight.</summary>
    public static bool IsFormation(this SceneType type) => type is
        PvPFormation or InfiniteTowerFormation or GuildRaidBossFormation or DailyDungeonFormation or PvPTotalWarFormation;
}
