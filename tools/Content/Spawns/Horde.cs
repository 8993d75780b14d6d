using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>The monsters of one scene, as its row in BattleScene names them. They meet the player in small scenes of their own:
/// a line, some carriers of treasure, a pack of one kind, a few big ones, and their boss with his court.</summary>
internal sealed class Horde(int[] monsters, int bossId)
{
    /// <summary>One below the heroes' highest, which makes a figure shine and grow.</summary>
    private const int HighestGrade = 4;

    /// <summary>Great ones of the common kinds, who lead the rounds before the last boss. Each stage meets the next three.</summary>
    public static readonly int[] Captains = [221, 222, 223, 224, 225, 226, 227, 228];

    private static readonly Dictionary<string, Dictionary<string, string>> Characters = Sheet.Read("Character").ToDictionary(row => row["Id"]);

    public int BossId => bossId;

    public static Horde Of(string spawnName)
    {
        var scene = Sheet.Read("BattleScene").First(row => row["SpawnName"] == spawnName && row["BossId"] != "0");
        return new([.. scene["MonsterIds"].Split('@', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)], int.Parse(scene["BossId"]));
    }

    /// <param name="type">What the round brings.</param>
    /// <param name="step">1 for the first battle; later ones show more kinds of monsters and other formations.</param>
    /// <param name="count">How many come, a boss not counted.</param>
    public IReadOnlyList<Enemy> Meet(StageRoundType type, int step, int count, int level) => type switch
    {
        StageRoundType.Boss => Court(bossId, step, count - 1, level),
        StageRoundType.RandomItem =>
            [.. Line(Formation.Pincer, Known(step), Math.Min(4, 1 + count / 2), level + 1, step).Select(it => it with { DropsItem = true })],
        StageRoundType.NormalShop => Crowd(Known(step)[step / 5 % Known(step).Length], step, count, level),
        StageRoundType.SelectItem => [.. Line(Formation.Wall, Known(step), Math.Max(2, count - 1), level, step).Select(Enlarge)],
        _ => Line(step % 2 == 0 ? Formation.Wall : Formation.Wedge, Known(step), count, level, step),
    };

    /// <param name="number">Counted from 0 over all stages.</param>
    public IReadOnlyList<Enemy> MeetCaptain(int number, int step, int count, int level) =>
        Court(Captains[number % Captains.Length], step, count - 1, level);

    /// <summary>Alone in the middle.</summary>
    public IReadOnlyList<Enemy> BossAlone(int level) => [new(bossId, Formation.Court.Throne, level)];

    /// <summary>One kind at first; the others join every few battles.</summary>
    private int[] Known(int step) => monsters[..Math.Min(monsters.Length, 1 + (step + 1) / 3)];

    /// <summary>Spearmen strike past those before them, so that a crowd of them brings all its blows at once: it is one smaller.</summary>
    private static Enemy[] Crowd(int kind, int step, int count, int level) =>
        Line(Formation.Crowd, [kind], IsSpearman(kind) ? count : count + 1, level, step);

    private Enemy[] Court(int leader, int step, int guards, int level) =>
    [
        new(leader, Formation.Court.Throne, level) { BattleGrade = GradeAt(step) },
        .. Line(Formation.Court, Known(step), guards, level, step),
    ];

    private static Enemy Enlarge(Enemy enemy) => enemy with { BattleGrade = Math.Min(HighestGrade, enemy.BattleGrade + 1), IsLarge = true };

    /// <summary>All kinds in turn, and of a higher grade the later they come.</summary>
    private static Enemy[] Line(Formation formation, int[] kinds, int count, int level, int step)
    {
        var ids = Enumerable.Range(0, count).Select(i => kinds[i % kinds.Length]).ToList();
        return [.. formation.Place(ids.Select(IsShooter)).Zip(ids, (cell, id) => new Enemy(id, cell, level) { BattleGrade = GradeAt(step) })];
    }

    private static int GradeAt(int step) => Math.Min(HighestGrade, 1 + step / 6);

    private static bool IsShooter(int characterId) => int.Parse(Characters[$"{characterId}"]["AttackRange"]) > 1;

    private static bool IsSpearman(int characterId) => Characters[$"{characterId}"]["ClassType"] == $"{CharacterClassType.SpearMan}";
}
