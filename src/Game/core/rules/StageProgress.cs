using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>A player's progress in the stages, and the features of the game that it unlocks.</summary>
/// <param name="records">The records of stages and daily dungeons, one per scene, difficulty and mode.</param>
public sealed class StageProgress(ClientDataStore data, List<ServerBattleScene> records)
{
    /// <summary>Whether the player has cleared the last round of the stage.</summary>
    public bool IsCleared(StageBattleMode mode, int sceneId, WorldDifficulty difficulty) =>
        records.Exists(one => (one.mode, one.sceneId, one.worldDifficulty) == ((int)mode, sceneId, (int)difficulty) && IsCleared(one));

    /// <summary>The highest stage that is cleared in any mode, except the tutorial battle.</summary>
    public ServerBattleScene? Highest => HighestOf(records);

    public ServerBattleScene? HighestIn(StageBattleMode mode) => HighestOf(records.Where(one => one.mode == (int)mode));

    /// <summary>Whether a feature is unlocked by a cleared stage, or by a finished tutorial if its table row names one.</summary>
    public bool IsOpen(ClientContentsOpen contents, List<ServerTutorialProgress> tutorials) =>
        IsCleared(StageBattleMode.NormalMode, contents.SceneId, contents.EDifficulty)
        || (contents.TutorialId != 0 && tutorials.Exists(one => one.tutorialId == contents.TutorialId));

    private ServerBattleScene? HighestOf(IEnumerable<ServerBattleScene> some) => some
        .Where(one => data.GetBattleScene(one.sceneId) is { ESceneType: SceneType.Stage } scene && !scene.IsTutorialScene() && IsCleared(one))
        .MaxBy(static one => (one.worldDifficulty, one.sceneId));

    private bool IsCleared(ServerBattleScene record) =>
        record.clearedRound >= CodeHelper.GetMaxRoundCount(data, data.GetBattleScene(record.sceneId), record.worldDifficulty);
}
