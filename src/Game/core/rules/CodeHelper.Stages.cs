/*
 * Decides whether a stage is unlocked, by comparing the player's cleared round in the required
 * stage with that stage's last round, and picks the figure for a hero's current skin.
 */
using Karvex.Data;
using Karvex.Global;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Whether a stage can be played in that mode; the text names the stage that must be cleared before.</summary>
    public static bool CheckSceneOpenStageInfo(StageBattleMode battleMode, int sceneId, WorldDifficulty selectedWorldDifficulty, out string desc)
    {
        desc = "";
        // The first stage on Normal has no predecessor, so it is open from the start and the text
        // stays empty.
        if (sceneId == 1 && selectedWorldDifficulty == WorldDifficulty.Normal) return true;
        var data = ClientDataStore.Instance;
        var open = data.GetSceneOpen(sceneId, selectedWorldDifficulty);
        // Without a table row, the previous stage on the same difficulty is required: stage 5
        // needs stage 4.
        var neededScene = open?.NeedSceneId ?? sceneId - 1;
        var neededDifficulty = (WorldDifficulty?)open?.NeedWorldDifficulty ?? selectedWorldDifficulty;
        // The text is filled in even if the stage turns out to be open, so callers must go by the
        // result.
        if (data.GetBattleScene(neededScene) is { } scene)
            desc = string.Format(TextManagerExtension.GetText("SceneOpen_Desc"),
                TextManagerExtension.GetText(scene.NameKey), neededDifficulty.GetText());
        var rounds = data.GetSceneMaxRoundCount(SceneType.Stage, (int)neededDifficulty, neededScene);
        // The clear must be in the same battle mode. Without a record the comparison with null is
        // false, and the stage stays closed.
        return ServerDataStore.Instance.GetBattleScene((int)battleMode, neededScene, (int)neededDifficulty)?.clearedRound >= rounds;
    }

    /// <summary>The figure of a hero, in the skin it wears.</summary>
    public static string GetCharacterSkinSpine(int characterId)
    {
        if (ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return "";
        // A hero that the player doesn't own gets skin 0, which selects the default figure. A skin
        // without a table row falls back to it too.
        var skinId = ServerDataStore.Instance.GetCharacter(characterId)?.skinId ?? 0;
        return skinId == 0 ? row.SpineName : ClientDataStore.Instance.GetCharacterSkinData(characterId, skinId)?.SpineName ?? row.SpineName;
    }
}
