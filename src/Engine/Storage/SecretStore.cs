namespace Engine;

/// <summary>Texts that let somebody in, in a file that only the user can read. They never go into a log or a report.</summary>
public sealed class SecretStore
{
    /// <summary>Seconds between two tries to write what could not be written.</summary>
    private const double Pause = 5;

    private const string FileName = "secrets.json";

    private readonly World world;
    private readonly ValueFile file;
    private double nextTry;

    /// <summary>The last write has failed: the next one is due though nothing was changed.</summary>
    private volatile bool hasFailed;

    public SecretStore(World world)
    {
        this.world = world;
        file = new(world.Options.DataFolder is { } folder ? Path.Combine(folder, FileName) : null, isSecret: true);
        world.On(FramePhase.Draw, TryAgainWhenDue);
        world.Service<Application>().Quitting += () =>
        {
            file.WaitForDisk();
            if (hasFailed) Write();
        };
    }

    /// <summary>Unless it is readable, a secret that is missing here may still exist.</summary>
    public FileCondition Condition => file.Condition;

    /// <summary>Nothing when they last as long as the program.</summary>
    public string? FilePath => file.Path;

    /// <summary>All or none: where there are some already, they stay as they are.</summary>
    /// <returns>Whether both folders hold the same ones now.</returns>
    public static bool TryCopy(string from, string to)
    {
        var (source, target) = (Path.Combine(from, FileName), Path.Combine(to, FileName));
        if (!ValueFile.Exists(target)) ValueFile.Copy(source, new(target, isSecret: true), static _ => true);
        return ValueFile.AreSame(source, target);
    }

    /// <summary>Looks at the file anew.</summary>
    public void Read() => file.Read();

    public string Get(string key) => file.Values.Texts.GetValueOrDefault(key, "");

    /// <summary>Written at once, or as soon as the disk takes it; the empty text removes the secret.</summary>
    public void Set(string key, string value)
    {
        if (Get(key) == value && !hasFailed) return;
        if (value.Length == 0) file.Values.Texts.Remove(key);
        else file.Values.Texts[key] = value;
        Write();
    }

    /// <summary>Else a program that is killed would take the account along. The log knows already, and the game does not wait for such a disk.</summary>
    private void TryAgainWhenDue()
    {
        if (!hasFailed || world.Clock.UnscaledTime < nextTry) return;
        nextTry = world.Clock.UnscaledTime + Pause;
        hasFailed = false;
        file.SaveSoon(_ => hasFailed = true);
    }

    private void Write()
    {
        try
        {
            file.Save();
            hasFailed = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            hasFailed = true;
            Log.Error($"The sign-in memory cannot be written: {fault.Message}");
        }
    }
}
