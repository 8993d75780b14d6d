using Karvex.Misc;

namespace Karvex.Bench;

/// <summary>
/// Records the progress of a simulated player: defeats, stages that take days, missed daily quests, and resources that pile up unused.
/// </summary>
internal sealed class Course(Home home, Action<string> report)
{
    /// <summary>
    /// The number of days at the start during which stages should be easy. Streaks of easy victories only count after these days.
    /// </summary>
    private const int GentleDays = 7;

    private static readonly int[] toldDays = [1, 3, 7, 14, 30, 45, 60];

    private readonly Dictionary<(int Difficulty, int Scene), Siege> runs = [];
    private readonly SortedDictionary<int, int> doneQuests = [];

    /// <summary>
    /// The results of the runs by difficulty, up to the first victory in each stage: "." for no danger, "o" for a lost life, "x" for a lost run.
    /// </summary>
    private readonly SortedDictionary<int, string> signs = [];

    private int? firstLostRound, firstLostRun, end;
    private int endangeredRuns, calmStages, mostCalmStages;

    public void NoteRun(int day, (int Difficulty, int Scene) stage, bool isWon, Veteran player)
    {
        if (!runs.TryGetValue(stage, out var siege)) runs[stage] = siege = new(day);
        if (siege.IsWon) return;
        (siege.LastDay, siege.IsWon) = (day, isWon);
        siege.Rounds.Add(player.LastRound);
        if (player.FirstLostRound > 0) firstLostRound ??= day;
        signs[stage.Difficulty] = signs.GetValueOrDefault(stage.Difficulty) + (!isWon ? 'x' : player.FirstLostRound > 0 ? 'o' : '.');
        endangeredRuns += player.FirstLostRound > 0 ? 1 : 0;
        calmStages = player.FirstLostRound > 0 || day <= GentleDays ? 0 : calmStages + 1;
        mostCalmStages = Math.Max(mostCalmStages, calmStages);
        if (!isWon) firstLostRun ??= day;
    }

    /// <param name="contend">
    /// Fights on the battleground and returns the last round of each fight. Only called on some days, because it is slow.
    /// </param>
    public void EndDay(int day, (int Difficulty, int Scene)? front, Func<List<int>> contend)
    {
        foreach (var row in Home.Data.GetQuestData().Where(static row => row.EQuestType == QuestType.Daily))
        {
            var isDone = home.Player.Tasks.quests.Exists(one => one.id == row.Id && one.IsRewarded);
            doneQuests[row.Id] = doneQuests.GetValueOrDefault(row.Id) + (isDone ? 1 : 0);
        }

        if (front == null) end ??= day;
        if (!toldDays.Contains(day)) return;
        var squad = home.Squad;
        var stage = front is var (difficulty, scene) ? $"stage {difficulty}-{scene}" : $"all stages won on day {end}";
        report($"day {day}: {stage}, level {squad.Min(static hero => hero.level)}, grade {squad.Average(static hero => hero.grade):0.0}, "
            + $"first lost round {DayOf(firstLostRound)}, first lost run {DayOf(firstLostRun)}, "
            + $"{runs.Values.Sum(static siege => siege.Rounds.Count)} runs, {endangeredRuns} with a lost round, "
            + $"at most {mostCalmStages} stages in a row without, longest wall {LongestWall()}");
        if (contend() is { Count: > 0 } rounds) report($"   fell on the battleground in the rounds {string.Join(' ', rounds)}");
        report($"   unused: gold {home.Account.gold:N0}, experience {home.Account.characterExp:N0}, gems {home.Account.gem:N0}, "
            + string.Join(", ", home.Player.Pack.items.Where(static item => item.stackCount > 0).OrderBy(static item => item.itemDid)
                .Select(static item => $"{(ItemType)item.itemDid} {item.stackCount:N0}")));
    }

    public void End(int days)
    {
        report($"   runs, x lost, o in danger: {string.Join(' ', signs.Values)}");
        report($"   daily quests done on so many of {days} days: "
            + $"{string.Join(", ", doneQuests.Select(static quest => $"{quest.Key} {quest.Value}"))}");
        foreach (var (stage, siege) in runs.Where(static one => one.Value.Rounds.Count > 2).OrderBy(static one => one.Key))
            report($"   {stage.Difficulty}-{stage.Scene}: {siege.Days} days, ended in the rounds {string.Join(' ', siege.Rounds)}");
    }

    private static string DayOf(int? day) => day is { } known ? $"on day {known}" : "never";

    /// <summary>Describes the stage that took the most days. A stage that is won on the first day counts as 0 days.</summary>
    private string LongestWall()
    {
        if (runs.Count == 0) return "none";
        var (stage, siege) = runs.MaxBy(static one => (one.Value.Days, one.Value.Rounds.Count));
        return $"{siege.Days} days and {siege.Rounds.Count} tries at {stage.Difficulty}-{stage.Scene}";
    }

    /// <summary>The player's attempts at one stage, up to the first victory.</summary>
    private sealed class Siege(int firstDay)
    {
        public List<int> Rounds { get; } = [];
        public int LastDay { private get; set; }
        public bool IsWon { get; set; }
        public int Days => LastDay - firstDay;
    }
}
