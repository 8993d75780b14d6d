using Karvex.Data;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>The stage and difficulty that must be cleared to unlock another stage. Usually, this is the previous stage.</summary>
public sealed record StageOpening(int SceneId, WorldDifficulty Difficulty)
{
    public static StageOpening? Of(ClientDataStore data, int sceneId, WorldDifficulty difficulty)
    {
        if (sceneId == 1 && difficulty == WorldDifficulty.Normal) return null;
        return data.GetSceneOpen(sceneId, difficulty) is { } row
            ? new(row.NeedSceneId, (WorldDifficulty)row.NeedWorldDifficulty)
            : new(sceneId - 1, difficulty);
    }

    public bool IsMet(ClientDataStore data, List<ServerBattleScene> records, StageBattleMode mode) =>
        new StageProgress(data, records).IsCleared(mode, SceneId, Difficulty);
}
