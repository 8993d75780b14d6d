/*
 * Compares a battle scene's row with the waves in its spawn layout. Check first makes sure that
 * the rounds have their waves, then examines the enemies of each wave, and finally counts the
 * bosses for scene types that announce one. The attributes on a wave select it, and an absent
 * attribute reads as 0, which several checks rely on. Problems with the number of waves are
 * reported on the scene's row, those with enemies or bosses on a line of the spawn layout.
 */
using Karvex.Tools.Content.Spawns;

namespace Karvex.Tools.Content.Check.Rules;

/// <summary>Checks that the spawn layout of a battle scene contains the enemies for all its rounds.</summary>
internal static class WaveRules
{
    /// <summary>
    /// The board has columns 0 to 13, and enemies stand on the right half, from 7 up. A position
    /// with x 0 in the layout becomes column 7.
    /// </summary>
    private const int FirstEnemyColumn = 7;

    /// <summary>Maps scene types to the attribute by which their waves are grouped. Each group must have exactly one type of boss.</summary>
    /// <remarks>Players see the boss before the battle. If the attribute is empty, all waves form one group.</remarks>
    private static readonly Dictionary<string, string> BossFor = new()
    {
        ["Stage"] = "", ["DailyDungeon"] = "", ["AlchemistDungeon"] = "alchemistNodeId", ["TrialDungeon"] = "trialStageId",
    };

    public static void Check(Row scene, Checker checker)
    {
        // Without marks, Find returns all waves of the layout. It returns null if the layout is
        // missing or unreadable, and then nothing is reported here.
        if (checker.Spawns.Find(scene["SpawnName"]) is not { } waves) return;
        CheckRounds(scene, checker);
        foreach (var wave in waves) CheckUnits(scene, wave, checker);
        if (!BossFor.TryGetValue(scene["SceneType"], out var mark)) return;
        // An empty mark gives every wave the key 0 and so a single group. Otherwise, waves without
        // the attribute gather in group 0.
        foreach (var group in waves.GroupBy(wave => mark.Length == 0 ? 0 : wave[mark]))
        {
            // The key joins both columns: character 12 is looked up as "12/1", which matches only
            // a row with Id 12 and IsBoss 1.
            var bosses = group.SelectMany(wave => wave.Units).Where(unit => checker.Use("Character", "Id/IsBoss", unit.CharacterId + "/1")).ToList();
            // A boss that appears in several waves counts once. A group without any boss is an
            // error too, reported on the line of its first wave because there is no boss line to
            // name.
            if (bosses.DistinctBy(boss => boss.CharacterId).Count() != 1)
                checker.Report.Error(SpawnFile.PathOf(scene["SpawnName"]), bosses.LastOrDefault()?.Line ?? group.First().Line,
                    $"{bosses.DistinctBy(boss => boss.CharacterId).Count()} different bosses{(mark.Length == 0 ? "" : $" for {mark} {group.Key}")}, expected one");
        }
    }

    private static void CheckRounds(Row scene, Checker checker)
    {
        var rounds = scene.Int("MaxRoundCount");
        switch (scene["SceneType"])
        {
            case "Stage":
                Expect(rounds, ("is10Round", 0));
                // Once any scene has 10 rounds, stages need a second set of waves, 1 to 10, with
                // is10Round set. Scene 500 is exempt. "true" reads as 1 and an absent attribute as
                // 0, so the two sets don't mix.
                if (scene["Id"] != "500" && checker["SceneBattleInfo"].Rows.Any(info => info["MaxRoundCount"] == "10")) Expect(10, ("is10Round", 1));
                break;
            case "DailyDungeon":
                for (var difficulty = 1; difficulty <= scene.Int("MaxDifficulty"); difficulty++) Expect(rounds, ("difficulty", difficulty));
                break;
            case "AlchemistDungeon":
                // Ids can repeat across rows of AlchemistNode. Distinct keeps the same gap from
                // being reported once for each of them.
                foreach (var node in checker["AlchemistNode"].Rows.Select(row => row.Int("Id")).Distinct()) Expect(rounds, ("alchemistNodeId", node));
                break;
            case "TrialDungeon":
                foreach (var trial in checker["TrialDungeon"].Rows.Select(row => row.Int("Id"))) Expect(rounds, ("trialStageId", trial));
                break;
            case "InfiniteTower" or "InfiniteTowerFormation":
                // Both ends are included, so a table with 100 rows needs floors 0 to 100. These
                // waves are told apart by floor alone, hence the 0 for the round.
                for (var floor = 0; floor <= checker["InfiniteTower"].Rows.Count; floor++) Expect(0, ("floor", floor));
                break;
            default:
                Expect(rounds);
                break;
        }

        // Checks that there is one wave for each round. Pass 0 as the last round if the waves have no round attribute.
        void Expect(int last, params (string Name, int Value)[] marks)
        {
            // With last 3 this runs for rounds 1, 2 and 3. With last 0 it runs once, for round 0,
            // which matches waves without a round attribute.
            for (var round = Math.Min(1, last); round <= last; round++)
                if (checker.Spawns.Find(scene["SpawnName"], [("round", round), .. marks]) is { Count: not 1 } found)
                    checker.Report.Error(scene, "SpawnName",
                        $"one wave for round {round}{string.Concat(marks.Select(mark => $", {mark.Name} {mark.Value}"))}, not {found.Count}");
        }
    }

    private static void CheckUnits(Row scene, SpawnWave wave, Checker checker)
    {
        // Created anew for each wave, so enemies of different waves may use the same cell.
        var taken = new HashSet<(int, int)>();
        foreach (var unit in wave.Units)
        {
            // The order matters: int.Parse is reached only for ids found in Character. A BossId of
            // "0" turns off the comparison with the scene's monsters, and stages may also contain
            // the captains from Horde.
            if (!checker.Use("Character", "Id", unit.CharacterId))
                Report(unit, $"characterId: \"{unit.CharacterId}\", expected the id of a row in Character");
            else if (scene["BossId"] != "0" && unit.CharacterId != scene["BossId"] && !scene.List("MonsterIds").Contains(unit.CharacterId)
                && !(scene["SceneType"] == "Stage" && Horde.Captains.Contains(int.Parse(unit.CharacterId))))
                Report(unit, $"characterId: \"{unit.CharacterId}\", expected one of the monsters that BattleScene names for {scene["SceneName"]}");
            if (unit.X is < FirstEnemyColumn or > 13 || unit.Z is < 0 or > 6)
                Report(unit, $"cell {unit.X}, {unit.Z}, expected one on the right half of the board");
            if (!taken.Add((unit.X, unit.Z))) Report(unit, $"cell {unit.X}, {unit.Z}, expected a free one: another enemy stands there");
        }

        void Report(SpawnUnit unit, string text) => checker.Report.Error(SpawnFile.PathOf(scene["SpawnName"]), unit.Line, text);
    }
}
