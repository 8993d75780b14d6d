namespace Engine;

/// <summary>Texts that let somebody in, in a file that only the user can read. They never go into a log or a report.</summary>
public sealed class SecretStore(World world)
{
    private readonly ValueFile file = new(
        world.Options.DataFolder is { } folder ? Path.Combine(folder, "secrets.json") : null, isSecret: true);

    /// <summary>Unless it is readable, a secret that is missing here may still exist.</summary>
    public FileCondition Condition => file.Condition;

    /// <summary>Nothing when they last as long as the program.</summary>
    public string? FilePath => file.Path;

    /// <summary>Looks at the file anew.</summary>
    public void Read() => file.Read();

    public string Get(string key) => file.Values.Texts.GetValueOrDefault(key, "");

    /// <summary>Written at once; the empty text removes the secret.</summary>
    public void Set(string key, string value)
    {
        if (Get(key) == value) return;
        if (value.Length == 0) file.Values.Texts.Remove(key);
        else file.Values.Texts[key] = value;
        try
        {
            file.Save();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The sign-in memory cannot be written: {fault.Message}");
        }
    }
}
