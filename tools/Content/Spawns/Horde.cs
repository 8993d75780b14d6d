using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>The monsters of one battle scene, from the table BattleScene. Each type of round has its own group of enemies.</summary>
internal sealed class Horde(int[] monsters, int bossId)
{
    /// <summary>The highest grade of monsters. Only heroes reach the next grade, at which figures glow and are drawn larger.</summary>
    private const int HighestGrade = 4;

    /// <summary>
    /// Large versions of common monsters. They lead a stage's boss rounds, except for the last one. Each stage uses the next three captains.
    /// </summary>
    public static readonly int[] Captains = [221, 222, 223, 224, 225, 226, 227, 228];

    private static readonly Dictionary<string, Dictionary<string, string>> Characters = Sheet.Read("Character").ToDictionary(row => row["Id"]);

    public int BossId => bossId;

    public static Horde Of(string spawnName)
    {
        var scene = Sheet.Read("BattleScene").First(row => row["SpawnName"] == spawnName && row["BossId"] != "0");
        return new([.. scene["MonsterIds"].Split('@', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)], int.Parse(scene["BossId"]));
    }

    /// <param name="type">The type of the round.</param>
    /// <param name="step">The step of the run, starting with 1. Later steps have more types of monsters and higher grades.</param>
    /// <param name="count">The usual number of enemies, including a boss.</param>
    public IReadOnlyList<Enemy> Meet(StageRoundType type, int step, int count, int level) => type switch
    {
        StageRoundType.Boss => Court(bossId, step, count - 1, level),
        StageRoundType.RandomItem =>
            [.. Line(Formation.Pincer, Known(step), Math.Min(4, 1 + count / 2), level + 1, step).Select(it => it with { DropsItem = true })],
        StageRoundType.NormalShop => Crowd(Known(step)[step / 5 % Known(step).Length], step, count, level),
        StageRoundType.SelectItem => [.. Line(Formation.Wall, Known(step), Math.Max(2, count - 1), level, step).Select(Enlarge)],
        _ => Line(step % 2 == 0 ? Formation.Wall : Formation.Wedge, Known(step), count, level, step),
    };

    /// <param name="number">The zero-based index of the captain, counted across all stages.</param>
    public IReadOnlyList<Enemy> MeetCaptain(int number, int step, int count, int level) =>
        Court(Captains[number % Captains.Length], step, count - 1, level);

    /// <summary>Returns only the boss, in the middle of the formation.</summary>
    public IReadOnlyList<Enemy> BossAlone(int level) => [new(bossId, Formation.Court.Throne, level)];

    /// <summary>Returns the types of monsters at this step: one type at first, and another type every few steps.</summary>
    private int[] Known(int step) => monsters[..Math.Min(monsters.Length, 1 + (step + 1) / 3)];

    /// <summary>Returns a crowd of monsters of one type.</summary>
    /// <remarks>A crowd of spearmen is smaller, because spearmen can attack past the units in front of them.</remarks>
    private static Enemy[] Crowd(int kind, int step, int count, int level) =>
        Line(Formation.Crowd, [kind], IsSpearman(kind) ? count : count + 1, level, step);

    private Enemy[] Court(int leader, int step, int guards, int level) =>
    [
        new(leader, Formation.Court.Throne, level) { BattleGrade = GradeAt(step) },
        .. Line(Formation.Court, Known(step), guards, level, step),
    ];

    private static Enemy Enlarge(Enemy enemy) => enemy with { BattleGrade = Math.Min(HighestGrade, enemy.BattleGrade + 1), IsLarge = true };

    /// <summary>Places monsters, cycling through the given types. Their grade rises with the step of the run.</summary>
    private static Enemy[] Line(Formation formation, int[] kinds, int count, int level, int step)
    {
        var ids = Enumerable.Range(0, count).Select(i => kinds[i % kinds.Length]).ToList();
        return [.. formation.Place(ids.Select(IsShooter)).Zip(ids, (cell, id) => new Enemy(id, cell, level) { BattleGrade = GradeAt(step) })];
    }

    private static int GradeAt(int step) => Math.Min(HighestGrade, 1 + step / 6);

    private static bool IsShooter(int characterId) => int.Parse(Characters[$"{characterId}"]["AttackRange"]) > 1;

    private static bool IsSpearman(int characterId) => Characters[$"{characterId}"]["ClassType"] == $"{CharacterClassType.SpearMan}";
}
