using Karvex.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>
    /// Stars out the masked words. A word must occur in its own spelling; then it goes in every letter case.
    /// </summary>
    public static string CheckProhibitedWords(string words)
    {
        foreach (var word in ClientDataStore.Instance.GetProhibitedWords())
            if (words.Contains(word, StringComparison.Ordinal))
                words = words.Replace(word, new string('*', word.Length), StringComparison.OrdinalIgnoreCase);
        return words;
    }
}
