using Engine;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Clicks the buttons of the lobby, window by window from the home screen on, as players with different progress and in the last hour of a week. The
/// server must not reject any enabled button. This takes far too long for a test, so <see cref="Program"/> runs it.
/// </summary>
internal sealed class ButtonWalk : DifferentPlayers
{
    /// <summary>The number of controls with the same name that are pressed in each window. It is large enough for all battle modes.</summary>
    private const int MostAlike = 6;

    private readonly HashSet<(Type Window, string Control)> pressed = [];
    private readonly SortedDictionary<string, string> refusals = [];

    private ButtonWalk(Means means, bool isLastHour)
    {
        Become(means);
        if (means == Means.WeeksOld) Server.Change(1, static player => player.Account.gem = 0);
        if (means == Means.WeeksOld) Client.SignIn("rich");
        EnterAtRest();
        HearAll();
        if (!isLastHour) return;
        World.Options.FixedStart += CodeHelper.GetServerBattleModeAdjustTime() - CodeHelper.GetServerTime();
        HearAll();
    }

    /// <summary>Clicks the buttons, and returns the refused requests with the clicks that led to them.</summary>
    public static List<string> PressAll(Action<string> tell)
    {
        List<string> faults = [];
        foreach (var means in Enum.GetValues<Means>())
            foreach (var isLastHour in new[] { false, true })
                using (var walk = new ButtonWalk(means, isLastHour))
                {
                    walk.Explore();
                    tell($"{means}{(isLastHour ? " in the last hour of the week" : "")}: {walk.pressed.Count} buttons");
                    faults.AddRange(walk.refusals.Select(refusal => $"{means}: {refusal.Key} after {refusal.Value}"));
                }

        return faults;
    }

    /// <summary>Tests each control once, where it is found first.</summary>
    private void Explore()
    {
        Queue<string[]> ways = new([[]]);
        while (ways.TryDequeue(out var way))
            foreach (var name in TryGo(way) ? Offered().Keys.Where(name => pressed.Add((Front.GetType(), name))).ToList() : [])
                if (TryGo([.. way, name]) && Front is UILobbyWindowBase and not UILobbyOptionWindow
                    && Offered().Keys.Any(next => !pressed.Contains((Front.GetType(), next)))) ways.Enqueue([.. way, name]);
    }

    /// <summary>Clicks the given buttons one after another. Returns false if they lead out of the lobby or can't be clicked any more.</summary>
    private bool TryGo(string[] way)
    {
        if (!Lobby.Exists() || Find<UILobbyMainWindow>() == null) EnterAtRest();
        Windows.CloseAllWindow();
        Find<UILobbyMainWindow>()!.TryCloseSubMenu();
        Rest();
        foreach (var name in way)
        {
            if (!Offered().TryGetValue(name, out var control) || Press(control) is not { } answers) return false;
            foreach (var answer in answers)
                if (answer.Contains(' ')) refusals.TryAdd(answer, string.Join(" > ", way));
            if (!Lobby.Exists() || Find<UILobbyMainWindow>() == null) return false;
        }

        return true;
    }

    private Dictionary<string, Control> Offered() => Front.Object.GetComponentsInChildren<Control>()
        .Where(control => control is Toggle or Button && control.IsInteractable && !Front.closeBtns.Contains(control))
        .GroupBy(static control => $"{control.Object.Parent?.Name.TrimEnd([.. "0123456789 "])}/{control.Object.Name}")
        .SelectMany(static same => same.Take(MostAlike).Select((control, at) => (Name: $"{same.Key} {at}", Control: control)))
        .ToDictionary(static one => one.Name, static one => one.Control);
}
