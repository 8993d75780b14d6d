using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The texts of the current language. Keys are case-sensitive. If a key has no text, the key itself is returned.</summary>
public sealed class TextManager : Singleton<TextManager>
{
    private readonly Dictionary<SystemLanguage, Dictionary<string, string>> localizeTexts = [];

    private TextManager() { }

    public void ResetText() => localizeTexts.Clear();

    /// <summary>Sets the texts of the current language. If a key has several texts, the first one counts.</summary>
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
