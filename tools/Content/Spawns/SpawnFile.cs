using System.Text;

namespace Karvex.Tools.Content.Spawns;

/// <summary>Writes the template file of a spawn layout, which contains the terrain and enemies of a battle scene.</summary>
internal static class SpawnFile
{
    private const string Folder = "content/Assets/Prefabs/Battle";

    public static string PathOf(string layout) => $"{Folder}/{layout}.prefab";

    public static string Write(IEnumerable<Wave> waves, IEnumerable<string> terrain)
    {
        var text = new StringBuilder("<!-- Written by \"content tables\": change the rules in tools/Content/Spawns. -->\n<Object>\n");
        foreach (var line in terrain) text.Append(line).Append('\n');
        foreach (var wave in waves) Write(wave, text);
        return text.Append("</Object>\n").ToString();
    }

    /// <summary>Returns the centre of a cell in world units. The origin is the centre of the board, and a cell is one unit wide.</summary>
    public static string PlaceOf(Cell cell, float right = 0) => FormattableString.Invariant($"{cell.X - 6.5f + right} {cell.Z - 3}");

    private static void Write(Wave wave, StringBuilder text)
    {
        text.Append("  <Object class=\"BattleSpawn\" active=\"false\"");
        foreach (var (name, value) in wave.Marks) Write(name, value, text);
        if (wave.Enemies.Count == 0)
        {
            text.Append("/>\n");
            return;
        }

        text.Append(">\n");
        foreach (var enemy in wave.Enemies) Write(enemy, text);
        text.Append("  </Object>\n");
    }

    private static void Write(Enemy enemy, StringBuilder text)
    {
        text.Append("    <Object class=\"BattleSpawnPlayer\"");
        Write("position", PlaceOf(enemy.Cell), text);
        Write("characterId", enemy.CharacterId, text);
        Write("level", enemy.Level, text);
        if (enemy.BattleGrade > 1) Write("battleGrade", enemy.BattleGrade, text);
        if (enemy.DropsItem) Write("isDropItem", true, text);
        if (enemy.IsLarge) Write("isSpineSizeUp", true, text);
        text.Append("/>\n");
    }

    private static void Write(string name, object value, StringBuilder text) =>
        text.Append($" {name}=\"{(value is bool flag ? flag ? "true" : "false" : value)}\"");
}
