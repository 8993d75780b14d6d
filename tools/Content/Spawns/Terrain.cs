namespace Karvex.Tools.Content.Spawns;

/// <summary>
/// The terrain on the board of some stages, drawn as a map. Leave paths for both teams. Heroes start in the four columns on the left.
/// </summary>
/// <remarks>R is a rock, T a tree and B a barrel. Units are slower on s, attack faster on f, and both on x.</remarks>
internal static class Terrain
{
    private const int SlowEffect = 501;
    private const int RouseEffect = 502;

    private static readonly Dictionary<int, string> ByStage = new()
    {
        [4] = """
            . . . . . R . . . . . . . .
            . . . . s s . . . . . . . .
            . . . . s x f . . . . . . .
            . . . . . . . . . . . . . .
            . . . . . . R . . . . . . .
            . . . . . B . . . . . . . .
            . . . . R . . . . . . . . .
            """,
        [7] = """
            . . . . T . T . . . . . . .
            . . . . . . . . . . . . . .
            . . . . . f f . . . . . . .
            . . . . s x s . . . . . . .
            . . . . s s s . . . . . . .
            . . . . . . . . . . . . . .
            . . . . T . T . . . . . . .
            """,
        [9] = """
            . . . . . . . . . . . . . .
            . . . . B . . . . . . . . .
            . . . . . . B . . . . . . .
            . . . . . . . . . . . . . .
            . . . . B . . . . . . . . .
            . . . . . . B . . . . . . .
            . . . . . . . . . . . . . .
            """,
    };

    public static IEnumerable<string> Write(int stage)
    {
        if (!ByStage.TryGetValue(stage, out var drawing)) yield break;
        var rows = drawing.Split('\n');
        foreach (var (name, mark) in new[] { ("Rock", "R"), ("Tree", "T"), ("Barrel", "B") })
            foreach (var cell in Runs(rows, mark).SelectMany(run => run))
                yield return $"  <Include src=\"Assets/Prefabs/Battle/Terrain/{name}\" position=\"{SpawnFile.PlaceOf(cell)}\"/>";

        var fields = Write(rows, "sx", SlowEffect, "SlowGround").Concat(Write(rows, "fx", RouseEffect, "RousingGround")).ToList();
        if (fields.Count == 0) yield break;
        yield return "  <Object class=\"StatusEffectFieldArea\">";
        foreach (var line in fields) yield return "  " + line;
        yield return "  </Object>";
    }

    /// <summary>Writes the areas with a status effect: one box for each sequence of neighbouring cells in a row.</summary>
    private static IEnumerable<string> Write(string[] rows, string marks, int effect, string look)
    {
        foreach (var run in Runs(rows, marks))
        {
            yield return $"  <Object class=\"BattleStatusEffectField\" position=\"{SpawnFile.PlaceOf(run[0], (run.Count - 1) / 2f)}\" size=\"{run.Count} 1\" statusEffectId=\"{effect}\">";
            for (var i = 0; i < run.Count; i++)
                yield return FormattableString.Invariant($"    <Include src=\"Assets/Prefabs/Battle/Terrain/{look}\" position=\"{i - (run.Count - 1) / 2f} 0\"/>");
            yield return "  </Object>";
        }
    }

    private static IEnumerable<List<Cell>> Runs(string[] rows, string marks)
    {
        for (var row = 0; row < rows.Length; row++)
        {
            var run = new List<Cell>();
            for (var x = 0; x <= rows[row].Length / 2; x++)
            {
                if (marks.Contains(rows[row][2 * x]))
                {
                    run.Add(new(x, rows.Length - 1 - row));
                }
                else if (run.Count > 0)
                {
                    yield return run;
                    run = [];
                }
            }

            if (run.Count > 0) yield return run;
        }
    }
}
