namespace Engine;

/// <summary>The settings on this machine, kept in memory and saved in the background. Failed writes are retried.</summary>
public sealed class KeyValueStore
{
    /// <summary>The delay after a change before the file is written, in seconds.</summary>
    private const double WriteDelay = 1;

    /// <summary>The delay after a failed write before the next attempt, in seconds.</summary>
    private const double Pause = 5;

    private const string FileName = "settings.json";

    private readonly World world;
    private readonly ValueFile file;
    private double? dueAt;

    /// <summary>Whether the last write failed. If so, the file must be written again even if nothing has changed.</summary>
    private volatile bool hasFailed;

    public KeyValueStore(World world)
    {
        this.world = world;
        file = new(world.Options.DataFolder is { } folder ? Path.Combine(folder, FileName) : null);
        world.On(FramePhase.Draw, WriteWhenDue);
        var application = world.Service<Application>();
        application.FocusLost += WriteSoon;
        application.Quitting += Flush;
    }

    private ValueFile.Content Values => file.Values;

    public static bool IsIn(string folder) => ValueFile.Exists(Path.Combine(folder, FileName));

    /// <inheritdoc cref="ValueFile.Copy"/>
    public static void Copy(string from, string to, Func<string, bool> isWanted) =>
        ValueFile.Copy(Path.Combine(from, FileName), new(Path.Combine(to, FileName)), isWanted);

    public bool Has(string key) => Values.Integers.ContainsKey(key) || Values.Floats.ContainsKey(key) || Values.Texts.ContainsKey(key);

    /// <summary>Returns the value of a key, or <paramref name="fallback"/> if the key is missing or has a value of another type.</summary>
    public int GetInt(string key, int fallback = 0) => Values.Integers.GetValueOrDefault(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Values.Floats.GetValueOrDefault(key, fallback);

    public string GetText(string key, string fallback = "") => Values.Texts.GetValueOrDefault(key, fallback);

    public void Set(string key, int value) => Set(Values.Integers, key, value);

    public void Set(string key, float value) => Set(Values.Floats, key, value);

    public void Set(string key, string value) => Set(Values.Texts, key, value);

    /// <summary>Writes all changes immediately and waits until they are on the disk.</summary>
    public void Flush()
    {
        // Wait for the last write first, because the values must be saved again if that write fails.
        file.WaitForDisk();
        if (dueAt == null && !hasFailed) return;
        dueAt = null;
        hasFailed = false;
        try
        {
            file.Save();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            TellFailure(fault);
        }
    }

    /// <summary>Writes all pending changes in this frame instead of after the usual delay, but still in the background.</summary>
    public void WriteThisFrame()
    {
        if (dueAt != null) dueAt = world.Clock.UnscaledTime;
    }

    private void TellFailure(Exception fault)
    {
        hasFailed = true;
        Log.Error($"Settings cannot be written: {fault.Message}");
    }

    private void Set<T>(SortedDictionary<string, T> kind, string key, T value)
    {
        if (kind.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        Values.Integers.Remove(key);
        Values.Floats.Remove(key);
        Values.Texts.Remove(key);
        kind[key] = value;
        dueAt ??= world.Clock.UnscaledTime + WriteDelay;
    }

    private void WriteWhenDue()
    {
        if (hasFailed) dueAt ??= world.Clock.UnscaledTime + Pause;
        if (dueAt <= world.Clock.UnscaledTime) WriteSoon();
    }

    private void WriteSoon()
    {
        if (dueAt == null && !hasFailed) return;
        // Only log the first failure, because a full disk would otherwise fill the log with the same message.
        Action<Exception> onFailed = hasFailed ? _ => hasFailed = true : TellFailure;
        dueAt = null;
        hasFailed = false;
        file.SaveSoon(onFailed);
    }
}
