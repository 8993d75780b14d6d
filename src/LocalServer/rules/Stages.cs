using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class Stages
{
    public static ClientBattleScene Find(Call call, int sceneId) =>
        call.Data.GetBattleScene(sceneId) is { ESceneType: SceneType.Stage } scene ? scene : throw new Refusal();

    public static int RoundsOf(Call call, ClientBattleScene scene, WorldDifficulty difficulty) =>
        scene.IsTutorialScene() ? scene.MaxRoundCount : call.Data.GetSceneMaxRoundCount(SceneType.Stage, (int)difficulty, scene.Id);

    public static ServerBattleScene? RecordOf(Call call, StageBattleMode mode, int sceneId, int difficulty) =>
        call.Player.Progress.scenes.Find(one => (one.mode, one.sceneId, one.worldDifficulty) == ((int)mode, sceneId, difficulty));

    public static bool IsCleared(Call call, StageBattleMode mode, ClientBattleScene scene, WorldDifficulty difficulty) =>
        RecordOf(call, mode, scene.Id, (int)difficulty)?.clearedRound >= RoundsOf(call, scene, difficulty);

    /// <summary>Of all modes, cleared to the last round; the tutorial left out.</summary>
    public static ServerBattleScene? Highest(Call call) => call.Player.Progress.scenes
        .Where(one => call.Data.GetBattleScene(one.sceneId) is { ESceneType: SceneType.Stage } scene && !scene.IsTutorialScene()
            && one.clearedRound >= RoundsOf(call, scene, (WorldDifficulty)one.worldDifficulty))
        .MaxBy(one => (one.worldDifficulty, one.sceneId));

    public static bool IsOpen(Call call, StageBattleMode mode, ClientBattleScene scene, WorldDifficulty difficulty) =>
        scene.IsTutorialScene()
        || StageOpening.Of(call.Data, scene.Id, difficulty) is not { } needed
        || needed.IsMet(call.Data, call.Player.Progress.scenes, mode);

    /// <summary>Contents open with a stage cleared to its last round, some with a tutorial as well.</summary>
    public static bool IsOpen(Call call, ContentsOpenType contents) =>
        call.Data.GetContentsOpen(contents) is not { } row || call.Data.GetBattleScene(row.SceneId) is not { } scene
        || IsCleared(call, StageBattleMode.NormalMode, scene, row.EDifficulty)
        || (row.TutorialId != 0 && call.Player.Progress.tutorials.Exists(one => one.tutorialId == row.TutorialId));

    public static void NeedOpen(Call call, ContentsOpenType contents) => Refusal.Unless(IsOpen(call, contents));

    public static int SceneOf(Call call, SceneType type) => call.Data.GetBattleSceneType(type)?.Id ?? throw new Refusal();

    /// <summary>What rounds pay, and after the last one what the stage pays.</summary>
    public static void GiveDrops(Call call, ClientBattleScene scene, WorldDifficulty difficulty, int clearedRound, bool isFirst)
    {
        var isCleared = clearedRound >= RoundsOf(call, scene, difficulty);
        foreach (var drop in call.Data.GetSceneDrop(scene.Id))
        {
            if (drop.EWorldDifficulty != difficulty || !IsInSeason(call, drop.EventId)) continue;
            if (drop.IsRoundReward != 0) GiveForRounds(call, drop, clearedRound, RoundsOf(call, scene, difficulty));
            else if (isCleared && (drop.IsFirstReward == 0 || isFirst)) Drops.Give(call, drop);
        }
    }

    /// <summary>The rounds of a short stage pay double.</summary>
    private static void GiveForRounds(Call call, ClientSceneDrop drop, int clearedRound, int rounds)
    {
        var times = clearedRound * (rounds == ShortStage ? 2 : 1);
        if (times > 0) Drops.Give(call, drop, times);
    }

    private const int ShortStage = 10;

    private static bool IsInSeason(Call call, int eventId) =>
        eventId == 0
        || call.Data.GetEventData(eventId) is { EGameEventType: GameEventType.StageItemDrop } row
        && ServerCalendar.IsWithin(row.StartDateTime, row.EndDateTime, call.Now);
}
