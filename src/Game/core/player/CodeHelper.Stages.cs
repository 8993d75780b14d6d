using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    public static int GetMaxRoundCount(ClientBattleScene? sceneData, int difficulty) =>
        GetMaxRoundCount(ClientDataStore.Instance, sceneData, difficulty);

    /// <summary>0 when the scene belongs to no event of that kind.</summary>
    public static int GetEventDungeonSubId(GameEventType gameEventType, int sceneId)
    {
        var data = ClientDataStore.Instance;
        if (data.GetEventBossDungeon().Find(row => row.SceneId == sceneId) is not { } dungeon) return 0;
        return data.GetEventData().Find(row => row.EGameEventType == gameEventType && row.SubId == dungeon.Id)?.SubId ?? 0;
    }

    /// <summary>Whether a stage can be played in that mode; the text names the stage that must be cleared before.</summary>
    public static bool CheckSceneOpenStageInfo(StageBattleMode battleMode, int sceneId, WorldDifficulty selectedWorldDifficulty, out string desc)
    {
        desc = "";
        var data = ClientDataStore.Instance;
        if (StageOpening.Of(data, sceneId, selectedWorldDifficulty) is not { } needed) return true;
        // Each mode is cleared by itself: a stage that was won in another one does not count.
        var text = battleMode == StageBattleMode.NormalMode ? "SceneOpen_Desc" : "SceneOpenHere_Desc";
        if (data.GetBattleScene(needed.SceneId) is { } scene)
            desc = string.Format(TextManagerExtension.GetText(text), TextManagerExtension.GetText(scene.NameKey), needed.Difficulty.GetText());
        return needed.IsMet(data, ServerDataStore.Instance.battleScenes, battleMode);
    }

    /// <summary>The battle that the player has chosen, with how hard it is if that is not a number.</summary>
    public static string NameBattle(ClientBattleScene scene)
    {
        var device = ClientLocalDataStore.Instance;
        var name = TextManagerExtension.GetText(scene.IsTutorialScene() ? "TutorialBattle" : scene.NameKey);
        return scene.ESceneType switch
        {
            SceneType.Stage when !scene.IsTutorialScene() => $"{name} ({NameWay(device.StageBattleMode, (WorldDifficulty)device.SelectedWorldDifficulty)})",
            SceneType.AlchemistDungeon => $"{name} ({device.SelectedAlchemistDifficultyType.GetName()})",
            _ => name,
        };
    }

    private static string NameWay(StageBattleMode mode, WorldDifficulty difficulty) => mode == StageBattleMode.NormalMode
        ? difficulty.GetText()
        : $"{TextManagerExtension.GetText(mode.ToString())}, {difficulty.GetText()}";

    /// <summary>The figure of a hero, in the skin it wears.</summary>
    public static string GetCharacterSkinSpine(int characterId)
    {
        if (ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return "";
        var skinId = ServerDataStore.Instance.GetCharacter(characterId)?.skinId ?? 0;
        return skinId == 0 ? row.SpineName : ClientDataStore.Instance.GetCharacterSkinData(characterId, skinId)?.SpineName ?? row.SpineName;
    }
}
