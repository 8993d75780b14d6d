namespace Engine;

/// <summary>
/// Stores secrets that give access to accounts, in a file that only the current user can read. Never write them to a log or report.
/// </summary>
public sealed class SecretStore
{
    /// <summary>The delay between two attempts to repeat a failed write, in seconds.</summary>
    private const double Pause = 5;

    private const string FileName = "secrets.json";

    private readonly World world;
    private readonly ValueFile file;
    private double nextTry;

    /// <summary>Whether the last write has failed. The secrets must then be written again even if nothing has changed.</summary>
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

    /// <summary>The condition of the file. If the file isn't readable, a secret that is missing here may still exist.</summary>
    public FileCondition Condition => file.Condition;

    /// <summary>The path of the file, or null if the secrets are lost when the program ends.</summary>
    public string? FilePath => file.Path;

    /// <summary>Copies all secrets to another folder. Copies nothing if that folder already contains secrets.</summary>
    /// <returns>Whether both folders contain the same secrets now.</returns>
    public static bool TryCopy(string from, string to)
    {
        var (source, target) = (Path.Combine(from, FileName), Path.Combine(to, FileName));
        if (!ValueFile.Exists(target)) ValueFile.Copy(source, new(target, isSecret: true), static _ => true);
        return ValueFile.AreSame(source, target);
    }

    /// <summary>Reads the file again.</summary>
    public void Read() => file.Read();

    public string Get(string key) => file.Values.Texts.GetValueOrDefault(key, "");

    /// <summary>Sets a secret and writes it immediately, or as soon as the disk allows it. An empty text removes the secret.</summary>
    public void Set(string key, string value)
    {
        if (Get(key) == value && !hasFailed) return;
        if (value.Length == 0) file.Values.Texts.Remove(key);
        else file.Values.Texts[key] = value;
        Write();
    }

    /// <summary>
    /// Repeats a failed write, because the account would be lost if the program were killed. Doesn't log further failures and doesn't
    /// wait for the disk.
    /// </summary>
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
