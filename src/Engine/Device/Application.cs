namespace Engine;

/// <summary>The program as a whole. It runs on without the focus; the window reports what happens to it here.</summary>
public sealed class Application(World world)
{
    private bool hasQuit;

    public World World { get; } = world;

    /// <summary>As the version file of the content names it.</summary>
    public string Version { get; set; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>The window was minimised.</summary>
    public event Action? Paused;

    public event Action? Resumed;

    public event Action? FocusLost;

    /// <summary>Once, also when the window is closed by its button.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }

    /// <summary>The frame in progress is the last one.</summary>
    public bool IsQuitRequested { get; private set; }

    public void Quit() => IsQuitRequested = true;

    public void ReportPause(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        (isPaused ? Paused : Resumed)?.Invoke();
    }

    public void ReportFocusLost() => FocusLost?.Invoke();

    /// <summary>For whoever runs the frames: after the last one.</summary>
    public void RunQuitCallbacks()
    {
        if (hasQuit) return;
        hasQuit = true;
        foreach (var callback in Quitting?.GetInvocationList().Cast<Action>() ?? []) Guard(callback);
    }

    /// <summary>One that fails keeps none of the others from saving its things.</summary>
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
