using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>Battle scenes are one layout under many names, because the battle finds its row in BattleScene by the scene's name.</summary>
internal static class BattleScenes
{
    /// <summary>The path and text of every scene.</summary>
    public static IEnumerable<(string Path, string Text)> Texts() =>
        Sheet.Read("BattleScene").Select(scene => ($"content/Assets/Scenes/{scene["SceneName"]}.scene", Write(scene["SceneType"])));

    /// <summary>Other scenes would switch on the lights of all difficulties at once.</summary>
    private static string Write(string sceneType) =>
        "<!-- Written by \"content tables\": change Assets/Prefabs/Battle/BattleField.prefab for all battles. -->\n<Scene>\n"
        + "  <Include src=\"Assets/Prefabs/Battle/BattleField\"/>\n"
        + (sceneType == "Stage" ? "  <Include src=\"Assets/Prefabs/Battle/BattleLights\"/>\n" : "")
        + "</Scene>\n";
}
