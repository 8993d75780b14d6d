using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>Writes the scene files of all battles. Each battle needs its own file, because the scene's name selects its table row.</summary>
internal static class BattleScenes
{
    /// <summary>Returns the path and the text of every scene.</summary>
    public static IEnumerable<(string Path, string Text)> Texts() =>
        Sheet.Read("BattleScene").Select(scene => ($"content/Assets/Scenes/{scene["SceneName"]}.scene", Write(scene["SceneType"])));

    /// <summary>Writes one scene.</summary>
    /// <remarks>Only stages contain the lights for the world difficulties, because other battles would turn on all these lights at once.</remarks>
    private static string Write(string sceneType) =>
        "<!-- Written by \"content tables\": change Assets/Prefabs/Battle/BattleField.prefab for all battles. -->\n<Scene>\n"
        + "  <Include src=\"Assets/Prefabs/Battle/BattleField\"/>\n"
        + (sceneType == "Stage" ? "  <Include src=\"Assets/Prefabs/Battle/BattleLights\"/>\n" : "")
        + "</Scene>\n";
}
