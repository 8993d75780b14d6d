namespace Karvex.LocalServer.Storage;

/// <summary>The game's texts in all languages. The server uses them for web pages, announcements and computer players' texts, such as chat.</summary>
internal sealed class ServerTexts
{
    private readonly Dictionary<string, ClientTextData> rows = [];

    public void Use(List<ClientTextData> texts)
    {
        foreach (var row in texts) rows.TryAdd(row.Key, row);
    }

    public ClientTextData? Find(string key) => rows.GetValueOrDefault(key);

    public string Get(string key, int language) =>
        Find(key) is { } row ? row.In((SystemLanguage)language) ?? row.EN ?? key : key;

    /// <summary>Whether the key stands for this text in any language, ignoring case.</summary>
    public bool IsIn(string key, string text) =>
        Enum.GetValues<SystemLanguage>().Any(language => text.Equals(Find(key)?.In(language), StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Returns the number of texts whose keys are <paramref name="start"/> followed by 1, 2, 3 and so on, without a gap.
    /// </summary>
    public int CountOf(string start)
    {
        var count = 0;
        while (rows.ContainsKey(start + (count + 1))) count++;
        return count;
    }
}
