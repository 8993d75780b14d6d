using Engine;
using Karvex.Battle;
using Karvex.UI.Window;
using Wish = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Whatever gets lost on the way: an entry buys one battle, and one that has been fought reaches the server once. Somebody without a plan fights
/// in all modes over a bad line, and presses again what has come to nothing. Far too long for a test; "Program" runs it.
/// </summary>
internal sealed class BadLineWalk : AimlessPlayer
{
    private const int Battles = 50, MostTries = 4, StepsToTell = 12, ManyEntries = 10_000;

    private static readonly Wish[] others = [static it => it.OnClick_MailBtn(), static it => it.OnClick_ConfirmBuyProductId(BusyPlayer.Product, 1)];

    private readonly BattleLine line;
    private readonly List<string> steps = [];
    private readonly List<string> faults = [];

    /// <summary>With which a board has been seen.</summary>
    private readonly HashSet<string> usedEntries = [];

    private int reports;
    private bool hasReport;

    private BadLineWalk(int seed) : base(seed, Means.Rich)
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

    /// <returns>What was wrong.</returns>
    public static List<string> Walk(int firstSeed, int lastSeed, Action<string> tell)
    {
        List<string> faults = [];
        for (var seed = firstSeed; seed <= lastSeed; seed++)
        {
            using var walk = new BadLineWalk(seed);
            walk.Play();
            tell($"seed {seed}: {walk.usedEntries.Count} battles begun, {walk.line.Reported} reported, {walk.line.Lost} requests or answers lost");
            faults.AddRange(walk.faults.Select(fault => $"seed {seed}, {fault}"));
            walk.line.Dispose();
        }

        return faults;
    }

    /// <summary>Whether that succeeds is not what this is about.</summary>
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
        foreach (var wish in BattleWays.To(mode))
            if (!IsAtHome || !TryDo(mode, wish)) break;
        GoHome();
    }

    /// <summary>Again and again, perhaps with something else in between, or with a new start of the program.</summary>
    private bool TryDo(SceneType mode, Wish wish)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            var lost = line.Lost;
            Ask($"{mode}", wish);
            if (!IsAtHome || line.Lost == lost) return true;
            player.Wait(2); // The notice of it takes a second.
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

    /// <summary>An interrupted battle goes on, or is given up.</summary>
    private void Ask(string what, Wish wish) => steps.Add($"{what}: {string.Join(", ", Do(it =>
    {
        wish(it);
        if (Find<UIOptionalConfirmWindow>() is { IsOpened: true } question && random.Next(3) == 0) question.OnClick_Cancel();
    }))}");

    /// <summary>In every frame.</summary>
    private void Watch()
    {
        if (Store.account.id == 0) return; // Each account has a report of its own.
        if (Find<BattleMain>() != null && InterruptedRun.HasEntry) usedEntries.Add(ClientLocalDataStore.Instance.GetBattleEntry());
        var hadReport = hasReport;
        hasReport = ClientLocalDataStore.Instance.GetBattleReport().Length > 0;
        if (hasReport && !hadReport) reports++;
    }

    /// <summary>The line is a good one again, and whatever is left to be told gets through.</summary>
    private void CompareBooks()
    {
        while (InterruptedRun.FindReport() != null && Connector.trySendReport!()) GoHome();
        Do(static _ => Connector.GetContentsAlarm()); // What was missed is made up for with its answer.
        List<string> found = [.. line.Refusals.Select(static refusal => $"refused: {refusal}"), .. StoreText.Differences(Store, Client.FreshStore())];
        if (reports != line.Reported) found.Add($"{reports} battles to report, and {line.Reported} reported");
        // The one at hand buys the next battle.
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
