using System.Runtime.CompilerServices;
using Engine;
using Engine.UI;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Opens every window of the lobby, and looks where its buttons and the back key lead.</summary>
public sealed class WindowOrderTests : LobbyVisit
{
    private readonly SortedSet<string> ways = [];
    private readonly List<string> faults = [];

    private UIWindowController Windows => ControllerOf(Lobby);

    public WindowOrderTests()
    {
        var lessons = ClientDataStore.Instance.GetTutorials().Select(row => new ServerTutorialProgress { tutorialId = row.Id });
        Server.Change(1, player => player.Progress.tutorials = [.. lessons]);
        Client.SignIn("rich");
        EnterAtRest();
    }

    /// <summary>One of each kind.</summary>
    [Fact]
    public void What_a_button_opens_lies_over_its_window_and_goes_first()
    {
        foreach (var name in SceneWindows.Lobby.Concat(SceneWindows.Common))
            for (var i = 0; OpenAndPress(name, i);) i++;
        Assert.Empty(faults);
        Assert.True(ways.Count > 100, $"Only {ways.Count} ways between windows were found.");
    }

    [Fact]
    public void A_window_that_the_back_key_does_not_close_has_a_way_on()
    {
        foreach (var name in SceneWindows.Lobby.Concat(SceneWindows.Common))
        {
            Windows.CloseAllWindow();
            var window = World.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(window => window.Object.Name == name);
            Assert.True(window != null, name);
            if (window.isBaseWindow || window.Layer == WindowLayer.Notice) continue;
            Windows.OpenWindow(window);
            Rest();
            for (var press = 0; press < 10 && window.IsOpened; press++) PressBackKey();
            if (window.IsOpened && !window.Object.GetComponentsInChildren<Button>().Exists(button => button.IsInteractable && !window.closeBtns.Contains(button)))
                faults.Add(name);
        }

        Assert.Empty(faults);
    }

    private void PressBackKey()
    {
        World.Service<Input>().KeyDown(Key.Escape);
        Rest();
        World.Service<Input>().KeyUp(Key.Escape);
        Rest();
    }

    private void EnterAtRest()
    {
        ClientLocalDataStore.Instance.LastNoticeTime = World.Clock.UtcNow.ToLocalTime().Date;
        Enter();
        for (var i = 0; i < 20; i++) Rest();
        Windows.CloseAllWindow();
        Rest();
    }

    /// <returns>False when the window has no such button any more.</returns>
    private bool OpenAndPress(string template, int index)
    {
        if (!Lobby.Exists()) EnterAtRest();
        Windows.CloseAllWindow();
        var opener = World.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(window => window.Object.Name == template);
        if (opener is null or { Layer: not WindowLayer.Screen }) return false;
        Windows.OpenWindow(opener);
        Rest();
        var buttons = opener.Object.GetComponentsInChildren<Button>().Where(button => button.IsInteractable && !opener.closeBtns.Contains(button))
            .DistinctBy(button => (button.Object.Name, button.Object.Parent?.Name)).ToList();
        if (!opener.IsOpened || index >= buttons.Count) return false;
        var before = OpenFromTheFront();
        buttons[index].Submit();
        Rest();
        if (Lobby.Exists()) Check(opener, before);
        return true;
    }

    private void Check(UIWindowBase opener, List<UIWindowBase> before)
    {
        var drawn = OpenFromTheFront();
        foreach (var opened in drawn.Except(before))
        {
            ways.Add($"{opener.GetType().Name} > {opened.GetType().Name}");
            if (opener.IsOpened && drawn.IndexOf(opened) > drawn.IndexOf(opener))
                faults.Add($"{opened.GetType().Name} opens below {opener.GetType().Name}");
        }

        foreach (var window in drawn.Where(window => window is { isBaseWindow: false, Layer: not WindowLayer.Notice }))
        {
            if (Windows.Top != window) faults.Add($"{window.GetType().Name} lies in front, but {Windows.Top?.GetType().Name} closes first");
            Windows.CloseWindow(window);
        }
    }

    private List<UIWindowBase> OpenFromTheFront() =>
        [.. Lobby.uiCanvas.Object.Children.Reverse().Select(made => made.GetComponent<UIWindowBase>()).OfType<UIWindowBase>().Where(window => window.IsOpened)];

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "windowController")]
    private static extern ref UIWindowController ControllerOf(GameMain main);
}
