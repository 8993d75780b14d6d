namespace Engine;

/// <summary>
/// Stores secrets, such as access keys, in a file that only the current user can read. Secrets must never appear in a log or a crash report.
/// </summary>
public sealed class SecretStore
{
    /// <summary>The delay between two attempts to write the file after a failure, in seconds.</summary>
    private const double Pause = 5;

    private const string FileName = "secrets.json";

    private readonly World world;
    private readonly ValueFile file;
    private double nextTry;

    /// <summary>Whether the last write failed. If so, the file must be written again even if nothing has changed.</summary>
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

    /// <summary>
    /// The condition of the file. If the file can't be read, it may contain secrets that <see cref="Get"/> doesn't return.
    /// </summary>
    public FileCondition Condition => file.Condition;

    /// <summary>The path of the file, or null if secrets are only kept in memory.</summary>
    public string? FilePath => file.Path;

    /// <summary>
    /// Copies all secrets to another folder, unless that folder already contains secrets. Returns whether both folders contain the same
    /// secrets afterwards.
    /// </summary>
    public static bool TryCopy(string from, string to)
    {
        var (source, target) = (Path.Combine(from, FileName), Path.Combine(to, FileName));
        if (!ValueFile.Exists(target)) ValueFile.Copy(source, new(target, isSecret: true), static _ => true);
        return ValueFile.AreSame(source, target);
    }

    /// <summary>Reads the file again.</summary>
    public void Read() => file.Read();

    public string Get(string key) => file.Values.Texts.GetValueOrDefault(key, "");

    /// <summary>Sets a secret and writes the file immediately. If this fails, the write is retried. An empty string removes the secret.</summary>
    public void Set(string key, string value)
    {
        if (Get(key) == value && !hasFailed) return;
        if (value.Length == 0) file.Values.Texts.Remove(key);
        else file.Values.Texts[key] = value;
        Write();
    }

    /// <summary>Retries a failed write in the background, because the player could lose an account if the program were killed.</summary>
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
            Log.Error($"The saved sign-in cannot be written: {fault.Message}");
        }
    }
}
