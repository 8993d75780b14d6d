using Engine;
using Karvex.Battle;
using Karvex.UI.Window;
using LobbyAction = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that each payment for a battle buys exactly one battle, and that each fought battle is reported exactly once, whatever gets lost on the
/// way. A bot fights in all modes over a bad connection and repeats clicks that had no effect. This takes far too long for a test, so <see
/// cref="Program"/> runs it.
/// </summary>
internal sealed class BadConnectionWalk : AimlessPlayer
{
    private const int Battles = 50, MostTries = 4, StepsToTell = 12, ManyEntries = 10_000;

    private static readonly LobbyAction[] others = [static it => it.OnClick_MailBtn(), static it => it.OnClick_ConfirmBuyProductId(BusyPlayer.Product, 1)];

    private readonly BattleLine line;
    private readonly List<string> steps = [];
    private readonly List<string> faults = [];

    /// <summary>The payment ids of all battles that have been opened.</summary>
    private readonly HashSet<string> usedEntries = [];

    private int reports;
    private bool hasReport;

    private BadConnectionWalk(int seed) : base(seed, Means.Rich)
    {
        SetUpTotalWar();
        Server.Change(1, static player =>
        {
            player.Account.entrancePoint = ManyEntries;
            player.Modes.dailyDungeons.ForEach(static one => one.entranceCount = ManyEntries);
            player.Modes.alchemistFormations.ForEach(static one => one.entranceCount = ManyEntries);
            player.Modes.pvp.ForEach(static one => one.entranceCount = ManyEntries);
        });
        ServerAddresses.NetworkProbes = [Server.Address + "/info/version.gvs"];
        line = new(Server, seed);
        Client.Connector.ipAddress = line.Address;
        World.On(FramePhase.Deliver, Watch);
        StartAnew();
    }

    protected override string GameAddress => line?.Address ?? Server.Address;

    /// <returns>The faults.</returns>
    public static List<string> Walk(int firstSeed, int lastSeed, Action<string> tell)
    {
        List<string> faults = [];
        for (var seed = firstSeed; seed <= lastSeed; seed++)
        {
            using var walk = new BadConnectionWalk(seed);
            walk.Play();
            tell($"seed {seed}: {walk.usedEntries.Count} battles begun, {walk.line.Reported} reported, {walk.line.Lost} requests or answers lost");
            faults.AddRange(walk.faults.Select(fault => $"seed {seed}, {fault}"));
            walk.line.Dispose();
        }

        return faults;
    }

    /// <summary>Signs in over a good connection, because the sign-in isn't under test.</summary>
    protected override void SignIn()
    {
        var isBad = line.IsBad;
        line.IsBad = false;
        base.SignIn();
        line.IsBad = isBad;
    }

    private void SetUpTotalWar()
    {
        var squads = Store.characters.Take(16).Select(static (hero, place) => new ServerSavedFormationCharacter
        {
            characterId = hero.characterId, battleGrade = 3, positionIndex = place % 8, phase = 1 + place / 8,
        }).ToList();
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_TotalWar, PvPType.TotalWar, squads, 1));
    }

    private void Play()
    {
        try
        {
            for (var battle = 0; battle < Battles; battle++)
            {
                line.IsBad = true;
                Fight(Any(modes));
                line.IsBad = false;
                if (random.Next(3) == 0) CompareBooks();
            }

            CompareBooks();
        }
        catch (Exception fault)
        {
            Note(fault.ToString());
        }
    }

    private void Fight(SceneType mode)
    {
        Windows.CloseAllWindow();
        Rest();
        foreach (var action in BattleWays.To(mode))
            if (!IsAtHome || !TryDo(mode, action)) break;
        GoHome();
    }

    /// <summary>
    /// Repeats a click until it succeeds, perhaps with another click in between. Returns false if the click has failed for good, or if the program
    /// was restarted.
    /// </summary>
    private bool TryDo(SceneType mode, LobbyAction action)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            var lost = line.Lost;
            Ask($"{mode}", action);
            if (!IsAtHome || line.Lost == lost) return true;
            player.Wait(2); // The message about it appears after a second.
            if (random.Next(10) == 0)
            {
                steps.Add("new start");
                StartAnew();
                return false;
            }

            Find<UICommonMessageWindow>()?.BackWindow();
            Rest();
            if (random.Next(3) == 0) Ask("meanwhile", Any(others));
        }

        return false;
    }

    /// <summary>Clicks, and continues or gives up an interrupted battle if the game asks.</summary>
    private void Ask(string what, LobbyAction action) => steps.Add($"{what}: {string.Join(", ", Do(it =>
    {
        action(it);
        if (Find<UIOptionalConfirmWindow>() is { IsOpened: true } question && random.Next(3) == 0) question.OnClick_Cancel();
    }))}");

    /// <summary>Called in every frame.</summary>
    private void Watch()
    {
        if (Store.account.id == 0) return; // Each account has its own report.
        if (Find<BattleMain>() != null && InterruptedRun.HasEntry) usedEntries.Add(ClientLocalDataStore.Instance.GetBattleEntry());
        var hadReport = hasReport;
        hasReport = ClientLocalDataStore.Instance.GetBattleReport().Length > 0;
        if (hasReport && !hadReport) reports++;
    }

    /// <summary>
    /// Compares what client and server have recorded about battles, their payments and their reports. The connection is good meanwhile, so that
    /// pending reports get through first.
    /// </summary>
    private void CompareBooks()
    {
        while (InterruptedRun.FindReport() != null && Connector.trySendReport!()) GoHome();
        Do(static _ => Connector.GetContentsAlarm()); // The client catches up on missed responses after this one.
        List<string> found = [.. line.Refusals.Select(static refusal => $"refused: {refusal}"), .. StoreText.Differences(Store, Client.FreshStore())];
        if (reports != line.Reported) found.Add($"{reports} battles to report, and {line.Reported} reported");
        // The current payment may not have been used yet. It still counts for the next battle.
        foreach (var (entry, (spent, price)) in line.Entries.Where(static one => one.Key != ClientLocalDataStore.Instance.GetBattleEntry()).ToList())
        {
            var due = usedEntries.Contains(entry) ? price : 0;
            if (spent != due) found.Add($"{spent} spent, and {due} due");
            line.Entries.Remove(entry);
        }

        if (found.Count > 0) Note(string.Join("\n   ", found));
        reports = line.Reported;
        line.Refusals.Clear();
    }

    private void Note(string fault) => faults.Add($"{fault}\n   after {string.Join("\n         ", steps.TakeLast(StepsToTell))}");
}
