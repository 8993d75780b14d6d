/*
 * Tests here walk through the windows named in SceneWindows.Lobby and SceneWindows.Common and
 * check the order in which they open, react and close. The constructor prepares the lobby, and
 * xUnit runs it again for each test, so tests share no open windows. The sweeps gather faults and
 * report them together at the end, so one bad window doesn't hide the others.
 */
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Opens every window of the lobby, and checks where its buttons and the back key lead.</summary>
public sealed class WindowOrderTests : LobbyVisit
{
    public WindowOrderTests()
    {
        LearnAll();
        EnterAtRest();
    }

    [Fact]
    public void A_window_opened_from_another_lobby_window_appears_on_top_and_closes_first()
    {
        var ways = new WindowWays(World, Rest);
        // The index rises until TryUse finds no further way out of the window. A way may leave the
        // lobby altogether, in which case it is entered again before the next one.
        foreach (var name in SceneWindows.Lobby.Concat(SceneWindows.Common))
            for (var i = 0; ways.TryUse(Lobby, name, i); i++)
                if (!Lobby.Exists()) EnterAtRest();
        ways.Faults.MustBeNone();
        // Without a lower limit, the test would also pass if hardly any ways were found.
        Assert.True(ways.Found.Count > 100, $"Only {ways.Found.Count} ways between windows were found.");
    }

    [Fact]
    public void Windows_that_open_by_themselves_ignore_clicks_until_they_have_been_visible_for_a_moment()
    {
        var hand = new RestlessHand(World, Windows, Rest);
        hand.MeetAll(SceneWindows.Lobby.Concat(SceneWindows.Common));
        hand.Faults.MustBeNone();
        Assert.True(hand.Windows > 80, $"Only {hand.Windows} windows had something to press.");
    }

    [Fact]
    public void Buttons_respond_immediately_in_a_window_that_the_player_has_just_opened()
    {
        Tap(Find<UILobbyMainWindow>()!.Object.GetComponentsInChildren<Button>().Find(static button => button.Object.Name == "summonBtn")!);
        World.StepUntil(() => Find<UISummonWindow>()!.IsOpened);
        World.Step(0);
        var rates = Find<UISummonWindow>()!.Object.GetComponentsInChildren<Button>().Find(static button => button.Object.Name == "rateBtn")!;
        // The tap follows one step after the summon window is open, with no call of Rest in
        // between, because a delay before buttons respond would otherwise go unnoticed. The rate
        // window then has four steps to open.
        World.Service<Input>().Tap(Hand.MiddleOf(rates));
        for (var frame = 0; frame < 4; frame++) World.Step(0);
        Assert.True(Find<UIDrawRateWindow>()!.IsOpened);
    }

    [Fact]
    public void Windows_that_the_back_key_does_not_close_have_a_button_to_continue()
    {
        var faults = new List<string>();
        foreach (var name in SceneWindows.Lobby.Concat(SceneWindows.Common))
        {
            // Windows left over from the previous name could take the back key instead of the one
            // being tested.
            Windows.CloseAllWindow();
            var window = World.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(window => window.Object.Name == name);
            Assert.True(window != null, name);
            if (window.isBaseWindow || window.Layer == WindowLayer.Notice) continue;
            Windows.OpenWindow(window);
            Rest();
            for (var press = 0; press < 10 && window.IsOpened; press++) PressBackKey();
            // A window that survives ten presses is accepted if it has an interactable button
            // outside closeBtns. One whose usable buttons are all in closeBtns is reported.
            if (window.IsOpened
                && !window.Object.GetComponentsInChildren<Button>().Exists(button => button.IsInteractable && !window.closeBtns.Contains(button)))
                faults.Add(name);
        }

        faults.MustBeNone();
    }

    /// <summary>
    /// The key is released before the method returns, so that the next call counts as a new press.
    /// </summary>
    private void PressBackKey()
    {
        World.Service<Input>().KeyDown(Key.Escape);
        Rest();
        World.Service<Input>().KeyUp(Key.Escape);
        Rest();
    }
}
