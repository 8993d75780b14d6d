using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Simulates a player day by day.</summary>
internal sealed class Life
{
    public const int HighestLevel = 60;
    public const int Scenes = 10;

    /// <summary>
    /// The time that the player spends looking at the board before each fight, in minutes. No frames run during this time.
    /// </summary>
    private const double MinutesOfThought = 0.3;

    /// <summary>The minimum time that must be left to start another stage, in minutes.</summary>
    private const double ShortestStage = 6;

    private const int Difficulties = 8, StagePrice = 5;

    /// <summary>The time until the lobby has noticed a new day and updated its open windows, in seconds.</summary>
    private const double TimeToNotice = 2;

    /// <summary>The number of defeats in a row after which the player stops playing stages until the next visit.</summary>
    private const int EnoughDefeats = 2;

    /// <summary>
    /// The number of entrance points that sweeps don't use. The offline mode needs them to clear stages while the player is away.
    /// </summary>
    private const int KeptMeat = 60;

    private readonly ProgramRun program;
    private readonly Habit habit;
    private readonly Home home;
    private readonly Veteran player;
    private readonly Market market;
    private readonly Chores chores;
    private readonly Ventures ventures;
    private readonly Fellowship fellowship;
    private readonly Course course;
    private readonly DateTime firstMidnight;
    private int day = 1;

    public Life(ProgramRun program, Habit habit, int seed, Action<string> report)
    {
        (this.program, this.habit) = (program, habit);
        home = new Home(program);
        firstMidnight = home.Now.AddHours(ServerHours).Date.AddHours(-ServerHours);
        player = new Veteran(program, seed);
        market = new Market(home, habit.IsThrifty);
        chores = new Chores(home, market);
        ventures = new Ventures(program, home, player);
        fellowship = new Fellowship(home, ventures);
        course = new Course(home, report);
    }

    /// <summary>The offset of server time from UTC, in hours. The server's day begins at midnight, server time.</summary>
    private const int ServerHours = 9;

    private (int Difficulty, int Scene)? Front =>
        (from difficulty in Enumerable.Range(1, Difficulties)
         from scene in Enumerable.Range(1, Scenes)
         where !home.IsCleared(difficulty, scene)
         select ((int, int)?)(difficulty, scene)).FirstOrDefault();

    public void Play(int days)
    {
        for (; day <= days; day++)
        {
            foreach (var (hour, minutes) in habit.Sessions)
            {
                home.WaitUntil(firstMidnight.AddDays(day - 1).AddHours(hour));
                if (program.Find<Scenes.LobbyMain>() == null) Begin();
                Come(minutes);
            }

            course.EndDay(day, Front, ventures.Contend);
        }

        course.End(days);
    }

    private void Begin()
    {
        program.BeginAsGuest("Robin");
        program.EnterLobby();
        Log.Least = LogLevel.Error;
        home.SkipTutorials();
    }

    private void Come(double minutes)
    {
        player.Wait(TimeToNotice);
        SpendAll();
        if (habit.VisitsDungeons) ventures.VisitAll(day);
        else ventures.VisitBriefly(day);
        fellowship.Visit(day);
        for (var defeats = 0; Front is var (difficulty, scene) && home.Account.entrancePoint >= StagePrice;)
        {
            var (isWon, spent) = PlayStage(difficulty, scene);
            minutes -= spent;
            defeats = isWon ? 0 : defeats + 1;
            SpendAll();
            if (minutes < ShortestStage || defeats == EnoughDefeats) break;
        }

        // After all stages have been won, play the last one again, because the player still has daily quests.
        if (Front == null) PlayStage(Difficulties, Scenes);
        SweepBest();
        SpendAll();
    }

    private void SpendAll() => chores.Do(Front?.Difficulty ?? Difficulties);

    private (bool IsWon, double Minutes) PlayStage(int difficulty, int scene)
    {
        home.Refresh();
        var device = ClientLocalDataStore.Instance;
        (device.SelectedWorldDifficulty, device.StageBattleMode) = (difficulty, StageBattleMode.NormalMode);
        (device.LastSelectedPresetId, device.LastPresetBattleMode) = (1, PresetBattleMode.Stage);
        var start = program.World.Clock.UnscaledTime;
        player.PlayStage(scene);
        program.WaitForLobby();
        var isWon = home.IsCleared(difficulty, scene);
        course.NoteRun(day, (difficulty, scene), isWon, player);
        return (isWon, (program.World.Clock.UnscaledTime - start) / 60 + player.LastRound * MinutesOfThought);
    }

    /// <summary>Sweeps the last stage that was won, because it gives the highest rewards. Repeats this as long as possible.</summary>
    private void SweepBest()
    {
        var best = home.Player.Progress.scenes.Where(one => one.sceneId <= Scenes && home.IsCleared(one.worldDifficulty, one.sceneId))
            .MaxBy(static one => (one.worldDifficulty, one.sceneId));
        while (best != null && (home.Account.entrancePoint >= KeptMeat + StagePrice || market.BuyProvisions())
            && home.Try("/battle/sweepStageBattle", new SweepStageBattleRequest
            {
                sceneId = best.sceneId, worldDifficulty = best.worldDifficulty, sweepCount = 1, presetId = 1,
            })) { }
    }
}
