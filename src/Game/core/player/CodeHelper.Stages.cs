using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    public static int GetMaxRoundCount(ClientBattleScene? sceneData, int difficulty) =>
        GetMaxRoundCount(ClientDataStore.Instance, sceneData, difficulty);

    /// <summary>Returns the id of the event dungeon that uses the scene, or 0 if no event of this type does.</summary>
    public static int GetEventDungeonSubId(GameEventType gameEventType, int sceneId)
    {
        var data = ClientDataStore.Instance;
        if (data.GetEventBossDungeon().Find(row => row.SceneId == sceneId) is not { } dungeon) return 0;
        return data.GetEventData().Find(row => row.EGameEventType == gameEventType && row.SubId == dungeon.Id)?.SubId ?? 0;
    }

    /// <summary>Whether a stage can be played in the given mode. <paramref name="desc"/> names the stage that must be cleared first.</summary>
    public static bool CheckSceneOpenStageInfo(StageBattleMode battleMode, int sceneId, WorldDifficulty selectedWorldDifficulty, out string desc)
    {
        desc = "";
        var data = ClientDataStore.Instance;
        if (StageOpening.Of(data, sceneId, selectedWorldDifficulty) is not { } needed) return true;
        // Outside normal mode, use the text that says "here", because the stage must be cleared in the same mode.
        var text = battleMode == StageBattleMode.NormalMode ? "SceneOpen_Desc" : "SceneOpenHere_Desc";
        if (data.GetBattleScene(needed.SceneId) is { } scene)
            desc = string.Format(TextManagerExtension.GetText(text), TextManagerExtension.GetText(scene.NameKey), needed.Difficulty.GetText());
        return needed.IsMet(data, ServerDataStore.Instance.battleScenes, battleMode);
    }

    /// <summary>Returns the name of a battle. For stages and the alchemist's dungeon, the difficulty follows in brackets.</summary>
    public static string NameBattle(ClientBattleScene scene)
    {
        var device = ClientLocalDataStore.Instance;
        var name = TextManagerExtension.GetText(scene.IsTutorialScene() ? "TutorialBattle" : scene.NameKey);
        return scene.ESceneType switch
        {
            SceneType.Stage when !scene.IsTutorialScene() =>
                TextManagerExtension.AddNote(name, NameWay(device.StageBattleMode, (WorldDifficulty)device.SelectedWorldDifficulty)),
            SceneType.AlchemistDungeon => TextManagerExtension.AddNote(name, device.SelectedAlchemistDifficultyType.GetName()),
            _ => name,
        };
    }

    private static string NameWay(StageBattleMode mode, WorldDifficulty difficulty) => mode == StageBattleMode.NormalMode
        ? difficulty.GetText()
        : string.Format(TextManagerExtension.GetText("ModeWithDifficulty"), TextManagerExtension.GetText(mode.ToString()), difficulty.GetText());

    /// <summary>Returns the name of the skeleton for a hero's current skin.</summary>
    public static string GetCharacterSkinSpine(int characterId)
    {
        if (ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return "";
        var skinId = ServerDataStore.Instance.GetCharacter(characterId)?.skinId ?? 0;
        return skinId == 0 ? row.SpineName : ClientDataStore.Instance.GetCharacterSkinData(characterId, skinId)?.SpineName ?? row.SpineName;
    }
}
