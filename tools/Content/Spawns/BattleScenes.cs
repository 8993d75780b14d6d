using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>
/// Writes the battle scenes. They are one layout under many names, because a battle finds its row in BattleScene by the name of the scene.
/// </summary>
internal static class BattleScenes
{
    /// <summary>Returns the path and the text of every scene.</summary>
    public static IEnumerable<(string Path, string Text)> Texts() =>
        Sheet.Read("BattleScene").Select(scene => ($"content/Assets/Scenes/{scene["SceneName"]}.scene", Write(scene["SceneType"])));

    /// <summary>Includes the lights only for stages. Other scenes would switch on those of all difficulties at once.</summary>
    private static string Write(string sceneType) =>
        "<!-- Written by \"content tables\": change Assets/Prefabs/Battle/BattleField.prefab for all battles. -->\n<Scene>\n"
        + "  <Include src=\"Assets/Prefabs/Battle/BattleField\"/>\n"
        + (sceneType == "Stage" ? "  <Include src=\"Assets/Prefabs/Battle/BattleLights\"/>\n" : "")
        + "</Scene>\n";
}
