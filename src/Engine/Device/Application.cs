namespace Engine;

/// <summary>The program's version, and whether the program is paused or about to quit. The window reports its events here.</summary>
public sealed class Application(World world)
{
    private bool hasQuit;

    public World World { get; } = world;

    /// <summary>The version of the program. The content host lists the versions that it supports.</summary>
    public string Version { get; set; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>Raised when the window is minimised.</summary>
    public event Action? Paused;

    public event Action? Resumed;

    public event Action? FocusLost;

    /// <summary>Raised once when the program ends, even if the player has closed the window.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }

    /// <summary>Whether the program will end after the current frame.</summary>
    public bool IsQuitRequested { get; private set; }

    public void Quit() => IsQuitRequested = true;

    public void ReportPause(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        (isPaused ? Paused : Resumed)?.Invoke();
    }

    public void ReportFocusLost() => FocusLost?.Invoke();

    /// <summary>Raises <see cref="Quitting"/>. Must be called after the last frame.</summary>
    public void RunQuitCallbacks()
    {
        if (hasQuit) return;
        hasQuit = true;
        foreach (var callback in Quitting?.GetInvocationList().Cast<Action>() ?? []) Guard(callback);
    }

    /// <summary>Runs a callback and logs its exceptions, because the other callbacks must still be able to save their data.</summary>
    private static void Guard(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception fault)
        {
            Log.Error($"A quit callback failed: {fault}");
        }
    }
}
