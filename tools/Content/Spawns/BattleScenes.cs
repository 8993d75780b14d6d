using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>
/// Writes the scene files of all battles. Their contents are nearly the same, but each battle needs its own file, because it finds its row in the
/// table BattleScene by the name of its scene.
/// </summary>
internal static class BattleScenes
{
    /// <summary>Returns the path and the text of every scene.</summary>
    public static IEnumerable<(string Path, string Text)> Texts() =>
        Sheet.Read("BattleScene").Select(scene => ($"content/Assets/Scenes/{scene["SceneName"]}.scene", Write(scene["SceneType"])));

    /// <summary>
    /// Writes one scene. Stages contain a light for each world difficulty, and the battle turns on only the selected one. Other scenes must not
    /// contain these lights, because the battle would turn on all of them at once.
    /// </summary>
    private static string Write(string sceneType) =>
        "<!-- Written by \"content tables\": change Assets/Prefabs/Battle/BattleField.prefab for all battles. -->\n<Scene>\n"
        + "  <Include src=\"Assets/Prefabs/Battle/BattleField\"/>\n"
        + (sceneType == "Stage" ? "  <Include src=\"Assets/Prefabs/Battle/BattleLights\"/>\n" : "")
        + "</Scene>\n";
}
