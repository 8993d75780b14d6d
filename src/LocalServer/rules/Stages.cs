/*
 * Finds stages, decides whether they are open to a player and gives the drops for cleared rounds.
 * It keeps no state: the answers come from the call's tables and the player's saved scenes.
 * GiveDrops doesn't update the scene's record, so the caller must do that and work out isFirst
 * beforehand.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class Stages
{
    /// <summary>
    /// Refuses unknown ids and scenes that aren't stages, so callers never get null.
    /// </summary>
    public static ClientBattleScene Find(Call call, int sceneId) =>
        call.Data.GetBattleScene(sceneId) is { ESceneType: SceneType.Stage } scene ? scene : throw new Refusal();

    public static int RoundsOf(Call call, ClientBattleScene scene, WorldDifficulty difficulty) =>
        CodeHelper.GetMaxRoundCount(call.Data, scene, (int)difficulty);

    /// <summary>
    /// Mode, scene and difficulty together form the key, so each mode has its own record. Returns
    /// null if there is none yet.
    /// </summary>
    public static ServerBattleScene? RecordOf(Call call, StageBattleMode mode, int sceneId, int difficulty) =>
        call.Player.Progress.scenes.Find(one => (one.mode, one.sceneId, one.worldDifficulty) == ((int)mode, sceneId, difficulty));

    public static bool IsCleared(Call call, StageBattleMode mode, ClientBattleScene scene, WorldDifficulty difficulty) =>
        ProgressOf(call).IsCleared(mode, scene.Id, difficulty);

    public static ServerBattleScene? Highest(Call call) => ProgressOf(call).Highest;

    /// <summary>
    /// The tutorial stage is open without a check, and so is a stage for which StageOpening returns
    /// no condition.
    /// </summary>
    public static bool IsOpen(Call call, StageBattleMode mode, ClientBattleScene scene, WorldDifficulty difficulty) =>
        scene.IsTutorialScene()
        || StageOpening.Of(call.Data, scene.Id, difficulty) is not { } needed
        || needed.IsMet(call.Data, call.Player.Progress.scenes, mode);

    /// <summary>
    /// Contents without a row in the table count as open.
    /// </summary>
    public static bool IsOpen(Call call, ContentsOpenType contents) =>
        call.Data.GetContentsOpen(contents) is not { } row || ProgressOf(call).IsOpen(row, call.Player.Progress.tutorials);

    public static void NeedOpen(Call call, ContentsOpenType contents) => Refusal.Unless(IsOpen(call, contents));

    public static int SceneOf(Call call, SceneType type) => call.Data.GetBattleSceneType(type)?.Id ?? throw new Refusal();

    private static StageProgress ProgressOf(Call call) => new(call.Data, call.Player.Progress.scenes);

    /// <summary>Gives the rewards for the cleared rounds and, after the last round, the rewards for the stage.</summary>
    /// <param name="started">The start of the battle, or null if there was none. Events that have ended during the battle still count.</param>
    public static void GiveDrops(
        Call call, ClientBattleScene scene, WorldDifficulty difficulty, int clearedRound, bool isFirst, DateTime? started = null)
    {
        var isCleared = clearedRound >= RoundsOf(call, scene, difficulty);
        foreach (var drop in call.Data.GetSceneDrop(scene.Id))
        {
            if (drop.EWorldDifficulty != difficulty || !IsInSeason(call, drop.EventId, started ?? call.Now)) continue;
            // With a rate of 2, 3 cleared rounds give a round drop 6 times, and 0 rounds give
            // nothing. Other drops need the whole stage, and those marked as first rewards also
            // need isFirst.
            if (drop.IsRoundReward != 0) GiveForRounds(call, drop, clearedRound * CodeHelper.GetRoundRewardRate(RoundsOf(call, scene, difficulty)));
            else if (isCleared && (drop.IsFirstReward == 0 || isFirst)) Drops.Give(call, drop);
        }
    }

    private static void GiveForRounds(Call call, ClientSceneDrop drop, int times)
    {
        if (times > 0) Drops.Give(call, drop, times);
    }

    /// <summary>
    /// Event 0 means no event, so the drop is always in season. Otherwise, a battle begun at 23:58
    /// and reported at 0:03 still gets the drops of an event that ended at midnight, because either
    /// time is enough.
    /// </summary>
    private static bool IsInSeason(Call call, int eventId, DateTime started) =>
        eventId == 0
        || call.Data.GetEventData(eventId) is { EGameEventType: GameEventType.StageItemDrop } row
        && (ServerCalendar.IsWithin(row.StartDateTime, row.EndDateTime, call.Now)
            || ServerCalendar.IsWithin(row.StartDateTime, row.EndDateTime, started));
}
