using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Keeps pressing at the same place while a window opens by itself there, and records unintended presses as faults.</summary>
/// <param name="rest">Waits until all requests are answered.</param>
internal sealed class RestlessHand(World world, UIWindowController windows, Action rest)
{
    /// <summary>
    /// The buttons of the current window that were pressed. Their click handlers are locked, so that the clicks have no other effect.
    /// </summary>
    private readonly List<string> pressed = [];

    public int Windows { get; private set; }

    public List<string> Faults { get; } = [];

    public void MeetAll(IEnumerable<string> templates)
    {
        foreach (var name in templates)
        {
            var window = world.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(window => window.Object.Name == name);
            if (window is null or { isBaseWindow: true } or { isFirstOpen: true } or { Layer: WindowLayer.Notice }) continue;
            Clear();
            var places = FindButtons(window);
            if (places.Count > 0) Windows++;
            foreach (var place in places) Meet(window, place);
        }

        windows.CloseAllWindow();
    }

    /// <summary>Returns the places where a finger would reach the window's buttons.</summary>
    private List<Vector2> FindButtons(UIWindowBase window)
    {
        Open(window);
        // Some windows show something special when they first open, so open the window twice.
        Wait(1);
        Clear();
        Open(window);
        rest();
        var input = world.Service<CanvasInput>();
        return [.. window.Object.GetComponentsInChildren<Button>().Where(button => button.IsUsable)
            .Select(button => (Button: button, Place: Hand.MiddleOf(button)))
            .Where(one => input.ObjectAt(one.Place)?.GetComponentInParents<Button>() == one.Button).Select(one => one.Place)];
    }

    private void Meet(UIWindowBase window, Vector2 place)
    {
        Clear();
        var hand = world.Service<Input>();
        hand.TouchMove(place);
        hand.TouchDown(place);
        world.Step(0);
        Open(window);
        hand.TouchUp(place);
        for (var click = 0; click < 2; click++)
        {
            Wait(0.1);
            hand.Tap(place);
            hand.Press(Key.Enter);
            hand.Press(Key.Escape);
        }

        Wait(0.15);
        var early = pressed.ToList();
        if (early.Count > 0 || !window.IsOpened) Faults.Add($"{window.Object.Name} at {place:0}: {string.Join(", ", early)} {(window.IsOpened ? "" : "closed")}");
        Wait(1.2); // Some buttons ignore taps until the player has paused for so long.
        rest();
        hand.Tap(place);
        Wait(0.2);
        if (pressed.Count != early.Count + 1) Faults.Add($"{window.Object.Name} at {place:0}: dead");
    }

    private void Clear()
    {
        windows.CloseAllWindow();
        Wait(1);
        rest();
    }

    private void Open(UIWindowBase window)
    {
        windows.OpenWindow(window);
        pressed.Clear();
        foreach (var button in window.Object.GetComponentsInChildren<Button>()) button.OnClick.Lock(() => pressed.Add(button.Object.Name));
        world.Step(0);
    }

    private void Wait(double seconds)
    {
        for (var end = world.Clock.UnscaledTime + seconds; world.Clock.UnscaledTime < end;) world.Step(0);
    }
}
