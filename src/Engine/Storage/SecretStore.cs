namespace Engine;

/// <summary>Texts that let somebody in, in a file that only the user can read. They never go into a log or a report.</summary>
public sealed class SecretStore
{
    private readonly ValueFile file;

    /// <summary>The last write has failed: the next one is due though nothing was changed.</summary>
    private bool hasFailed;

    public SecretStore(World world)
    {
        file = new(world.Options.DataFolder is { } folder ? Path.Combine(folder, "secrets.json") : null, isSecret: true);
        world.Service<Application>().Quitting += () =>
        {
            if (hasFailed) Write();
        };
    }

    /// <summary>Unless it is readable, a secret that is missing here may still exist.</summary>
    public FileCondition Condition => file.Condition;

    /// <summary>Nothing when they last as long as the program.</summary>
    public string? FilePath => file.Path;

    /// <summary>Looks at the file anew.</summary>
    public void Read() => file.Read();

    public string Get(string key) => file.Values.Texts.GetValueOrDefault(key, "");

    /// <summary>Written at once, or when the program ends if that fails; the empty text removes the secret.</summary>
    public void Set(string key, string value)
    {
        if (Get(key) == value && !hasFailed) return;
        if (value.Length == 0) file.Values.Texts.Remove(key);
        else file.Values.Texts[key] = value;
        Write();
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
