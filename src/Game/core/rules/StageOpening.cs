using Karvex.Data;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>
/// The stage that must be cleared, at its difficulty, before another one opens: as its row says, or else the one before it. Stage 1
/// of the lowest difficulty needs none.
/// </summary>
public sealed record StageOpening(int SceneId, WorldDifficulty Difficulty)
{
    public static StageOpening? Of(ClientDataStore data, int sceneId, WorldDifficulty difficulty)
    {
        if (sceneId == 1 && difficulty == WorldDifficulty.Normal) return null;
        return data.GetSceneOpen(sceneId, difficulty) is { } row
            ? new(row.NeedSceneId, (WorldDifficulty)row.NeedWorldDifficulty)
            : new(sceneId - 1, difficulty);
    }

    public bool IsMet(ClientDataStore data, IEnumerable<ServerBattleScene> records, StageBattleMode mode)
    {
        var rounds = data.GetSceneMaxRoundCount(SceneType.Stage, (int)Difficulty, SceneId);
        return records.Any(one => one.mode == (int)mode && one.sceneId == SceneId
            && one.worldDifficulty == (int)Difficulty && one.clearedRound >= rounds);
    }
}
