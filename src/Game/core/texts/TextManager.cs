using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The texts of the current language by key. Keys are exact; one without a text stands for itself.</summary>
public sealed class TextManager : Singleton<TextManager>
{
    private readonly Dictionary<SystemLanguage, Dictionary<string, string>> localizeTexts = [];

    private TextManager() { }

    public void ResetText() => localizeTexts.Clear();

    /// <summary>Fills the current language; the first row of a key counts.</summary>
    public void SetText(IReadOnlyCollection<TextData> rows)
    {
        ResetText();
        var language = ClientLocalDataStore.Instance.SystemLanguage;
        var texts = new Dictionary<string, string>(rows.Count, StringComparer.Ordinal);
        foreach (var row in rows)
            if (row.In(language) is { } text) texts.TryAdd(row.Key, text);
        localizeTexts[language] = texts;
    }

    public string GetText(string? key) => GetTextLanguage(ClientLocalDataStore.Instance.SystemLanguage, key ?? "");

    public bool HasText(string key) => CurrentTexts?.ContainsKey(key) == true;

    public string GetTextLanguage(SystemLanguage language, string key) =>
        localizeTexts.TryGetValue(language, out var texts) && texts.TryGetValue(key, out var text) ? text : key;

    private Dictionary<string, string>? CurrentTexts => localizeTexts.GetValueOrDefault(ClientLocalDataStore.Instance.SystemLanguage);
}
