using System.Text.RegularExpressions;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI.Window;
using LobbyAction = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

internal sealed partial class FreshStartWalk
{
    private const int StepsToTell = 8, LinesToTell = 10;

    private readonly List<string> steps = [];
    private readonly List<string> faults = [];
    private readonly SortedDictionary<string, int> compared = [];

    private void CompareKnown()
    {
        var fresh = Client.FreshStore();
        // No entrance points are recharging, so the time of the next one has no meaning.
        if (fresh.IsMaxEntrancePoint()) fresh.account.entrancePointChargeTime = Store.account.entrancePointChargeTime;
        Compare("knows", StoreText.Of(Store), StoreText.Of(fresh));
    }

    /// <summary>Compares the window in front before and after it has requested its data again.</summary>
    private void CompareShown()
    {
        var (window, before, moment, provisions) = (Front, Look(), Now, Store.account.entrancePoint);
        // These windows show the result of the last click, or something that a refresh resets: the scroll position, a rating that isn't submitted
        // yet, or the buttons on a selected hero.
        if (window is UIRewardInfoWindow or UIDrawResultWindow or UICommonMessageWindow or UIInfiniteTowerWindow or UICharacterScoreWindow
            || before.Contains("infoBtn on")) return;
        Store.MarkWindowsOutdated();
        for (var i = 0; i < 10; i++) Rest();
        if (Front == window) CompareLooks(window.Object.Name, before, LookAsAt(moment), provisions);
    }

    /// <summary>
    /// Describes the window in front, without minutes and repeated lines. A minute may end between two looks, and a scrolling list may have one more
    /// cell.
    /// </summary>
    private string Look() => string.Join('\n', Minutes().Replace(WindowText.Of(Front), "").Split('\n').Distinct());

    [GeneratedRegex(@"\d+min|^\d\d:$", RegexOptions.Multiline)]
    private static partial Regex Minutes();

    /// <summary>
    /// Describes the window in front as if it were still the given moment. The clock is only set back while no request is sent, because the server's
    /// clock must not go back.
    /// </summary>
    private string LookAsAt(DateTime moment)
    {
        var passed = Now - moment;
        World.Options.FixedStart -= passed;
        Front.Refresh();
        var look = Look();
        World.Options.FixedStart += passed;
        return look;
    }

    /// <param name="provisions">
    /// The number of entrance points when the first text was created. If some have been recharged since, the texts aren't compared.
    /// </param>
    private void CompareLooks(string window, string now, string fresh, int provisions)
    {
        if (Store.account.entrancePoint == provisions) Compare($"shows in {window}", now, fresh);
    }

    private void CompareStarts()
    {
        if (random.Next(2) == 0)
        {
            var mode = Any(modes);
            CompareBattle(mode, BattleWays.To(mode));
            return;
        }

        HearAll();
        var way = Any([.. LobbyScreens.All]);
        Go(way); // The first look may mark something as seen.
        var (before, moment, provisions) = (LookAlong(way, Now, tabs: []), Now, Store.account.entrancePoint);
        var tabs = Tabs().ConvertAll(static group => group.Toggles.ToList().FindIndex(static tab => tab.IsOn));
        StartAnew();
        CompareLooks(before.Split('\n')[0], before, LookAlong(way, moment, tabs), provisions);
    }

    /// <param name="tabs">
    /// The tab to open in each group. A running program opens windows with the last tab, but a restarted one doesn't know it.
    /// </param>
    private string LookAlong(LobbyAction[] way, DateTime moment, List<int> tabs)
    {
        Go(way);
        foreach (var (group, tab) in Tabs().Zip(tabs)) group.Toggles.ElementAtOrDefault(tab)?.IsOn = true;
        Rest();
        var look = LookAsAt(moment);
        return $"{Front.Object.Name}\n{look}";
    }

    private List<ToggleGroup> Tabs() => Front.Object.GetComponentsInChildren<ToggleGroup>();

    /// <summary>
    /// Starts a battle, restarts the program before the fight begins, and starts the same battle again. This costs nothing, because the battle is
    /// already paid for.
    /// </summary>
    /// <param name="rest">The remaining clicks that start the battle.</param>
    private void CompareBattle(SceneType mode, LobbyAction[] rest)
    {
        // Give up an earlier interrupted battle, because it would be continued instead.
        Find<UIOptionalConfirmWindow>()?.BackWindow();
        if (InterruptedRun.State == InterruptedRunState.UnderWay) InterruptedRun.GiveUp();
        var before = Begin(rest);
        StartAnew();
        Windows.CloseAllWindow();
        Compare($"takes into {mode}", before, Begin(BattleWays.To(mode)));
        GoHome();
    }

    private string Begin(LobbyAction[] way)
    {
        foreach (var action in way)
            if (IsAtHome) Do(action);
        return IsOnBoard() ? BattleText.Of(Find<BattleMain>()!) : "refused";
    }

    private void Compare(string what, string now, string fresh)
    {
        var kind = what.Split(' ')[0];
        compared[kind] = compared.GetValueOrDefault(kind) + 1;
        var (ours, theirs) = (now.Split('\n').ToList(), fresh.Split('\n').ToList());
        ours.RemoveAll(theirs.Remove);
        if (ours.Count + theirs.Count > 0) Note(what, [.. ours.Select(static line => $"now {line}"), .. theirs.Select(static line => $"fresh {line}")]);
    }

    private void Note(string what, IEnumerable<string> lines) => faults.Add(
        $"step {steps.Count}, {what}:\n   {string.Join("\n   ", lines.Take(LinesToTell))}\n   after {string.Join("\n         ", steps.TakeLast(StepsToTell))}");
}
