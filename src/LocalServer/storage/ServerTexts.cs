namespace Karvex.LocalServer.Storage;

/// <summary>The texts that the server says itself, in the language of whoever reads them.</summary>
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

    /// <summary>How many texts there are that end in 1, 2, 3 ...</summary>
    public int CountOf(string start)
    {
        var count = 0;
        while (rows.ContainsKey(start + (count + 1))) count++;
        return count;
    }
}
