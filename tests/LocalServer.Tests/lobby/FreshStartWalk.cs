using Engine;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that the running client has and shows the same data as after a restart of the program, and that it starts battles in the same state,
/// whatever the player has done. A bot plays at random, and both states are compared again and again. This takes far too long for a test, so <see
/// cref="Program"/> runs it.
/// </summary>
internal sealed partial class FreshStartWalk : AimlessPlayer
{
    private const int Steps = 150, StepsBetweenStarts = 10;

    private static readonly SceneType[] savedModes = Array.FindAll(modes, static mode => mode.IsFoughtBySavedFormation());

    private readonly MainRoadWalk actions;

    /// <summary>Whether the bot sets up formations and fights far more often than usual.</summary>
    private readonly bool isArranging;

    private FreshStartWalk(int seed) : base(seed, seed % 2 == 0 ? Means.Rich : (Means)(seed / 2 % 3))
    {
        isArranging = seed % 2 == 0;
        actions = new(seed, rest: static () => { });
        StartAnew();
    }

    /// <returns>The differences.</returns>
    public static List<string> Walk(int firstSeed, int lastSeed, Action<string> tell)
    {
        List<string> faults = [];
        for (var seed = firstSeed; seed <= lastSeed; seed++)
        {
            using var walk = new FreshStartWalk(seed);
            walk.Play();
            tell($"seed {seed}: compared {string.Join(", ", walk.compared.Select(static one => $"{one.Value} times what it {one.Key}"))}");
            faults.AddRange(walk.faults.Select(fault => $"seed {seed}, {fault}"));
        }

        return faults;
    }

    private void Play()
    {
        try
        {
            for (var step = 1; step <= Steps; step++)
            {
                Step();
                if (step % StepsBetweenStarts == 0) CompareStarts();
            }
        }
        catch (Exception fault)
        {
            Note("end", [fault.ToString()]);
        }
    }

    private void Step()
    {
        steps.Add("");
        steps[^1] = Take();
        GoHome();
        // The client catches up on missed responses with the next one.
        if (Connector.HasLostResponses) return;
        CompareKnown();
        if (random.Next(3) == 0) CompareShown();
    }

    /// <summary>Takes a random step, and returns its description.</summary>
    private string Take()
    {
        switch (random.Next(isArranging ? 9 : 0, 13))
        {
            case < 4: return PressAnything();
            case < 7:
                var (name, ask) = actions.Next();
                var answers = Do(_ => ask(Connector));
                ComeBack(); // Refreshes the window in front, as if the window that sends the request had closed.
                return $"{name}: {string.Join(", ", answers)}";
            case 7:
                Do(_ => Front.OnBackKey());
                return "back key";
            case 8:
                Go(Any([.. LobbyScreens.All]));
                return $"opened {(IsAtHome ? Front.Object.Name : "nothing")}";
            case 9:
                var time = Any([TimeSpan.FromMinutes(20), TimeSpan.FromHours(5), TimeSpan.FromDays(1)]);
                World.Options.FixedStart += time;
                for (var i = 0; i < 30; i++) Rest();
                Do(static _ => Connector.GetContentsAlarm()); // The lobby sends this on the way to its home screen.
                ComeBack();
                return $"{time} later";
            case 10:
                Server.SimulatedFailures.IsResponseDropped = true;
                var lost = PressAnything();
                player.Wait(2);
                Server.SimulatedFailures.IsResponseDropped = false;
                ComeBack();
                return $"{lost}, answer lost";
            case 11:
                var mode = Any(modes);
                Go(BattleWays.To(mode));
                return $"fight: {mode}";
            default: return SetUpFormation(Any(savedModes));
        }
    }

    private string PressAnything()
    {
        // Some buttons of the options leave the lobby for good.
        if (Front is UILobbyOptionWindow) Windows.CloseAllWindow();
        var (window, controls) = (Front.Object.Name, Front.Object.GetComponentsInChildren<Control>());
        foreach (var control in controls.Where(static one => one is Toggle or Button && one.IsInteractable).OrderBy(_ => random.Next()).ToList())
            if (Press(control) is { } answers) return $"{window}/{control.Object.Parent?.Name}/{control.Object.Name}: {string.Join(", ", answers)}";
        return $"nothing to press in {window}";
    }

    /// <summary>Sets up a formation as players do, and fights with it half of the time.</summary>
    private string SetUpFormation(SceneType mode)
    {
        var way = BattleWays.To(mode);
        Go(way[..^1]);
        if (!IsAtHome) return $"another battle than {mode}";
        var window = Front;
        Do(BattleWays.ToBoard(mode));
        if (!IsOnBoard()) return $"no board for {mode}";
        GoHome();
        // If another battle has ended, the lobby may show another window now.
        var isBack = World.Scenes.FindComponents<UIWindowBase>().Exists(open => open.IsOpened && open.GetType() == window.GetType());
        if (isBack && random.Next(2) == 0) CompareBattle(mode, way[^1..]);
        return $"formation for {mode}";
    }

    private void ComeBack()
    {
        Find<UICommonMessageWindow>()?.BackWindow();
        if (IsAtHome) Front.Refresh();
    }
}
