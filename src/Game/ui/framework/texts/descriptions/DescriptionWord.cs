using System.Text.RegularExpressions;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>The numbers in a token such as &lt;$status_effect_value_1&gt;: positions in a list, counted from 1, or 0 for a missing number.</summary>
internal readonly record struct TokenNumbers(int First, int Second);

/// <summary>A word that identifies a token such as &lt;$status_effect_value_1&gt;, and a function that returns the token's value or null.</summary>
internal readonly record struct DescriptionWord<TRow>(string Word, Func<TRow, TokenNumbers, IUICommonDataStore, string?> Value);

/// <summary>Replaces the tokens in descriptions with table values. Tokens without a value stay unchanged.</summary>
internal static partial class DescriptionFiller
{
    /// <param name="words">
    /// The words to look for in each token. The first match counts, so a word must come before any shorter word that it contains.
    /// </param>
    public static string Fill<TRow>(string text, TRow row, IUICommonDataStore dataStore, DescriptionWord<TRow>[] words)
    {
        var filled = text;
        foreach (Match token in Tokens().Matches(text))
        {
            var word = Array.Find(words, one => token.Value.Contains(one.Word, StringComparison.Ordinal));
            if (word.Value?.Invoke(row, ReadNumbers(token.Value), dataStore) is { } value) filled = filled.Replace(token.Value, value);
        }

        return filled;
    }

    private static TokenNumbers ReadNumbers(string token)
    {
        var runs = Numbers().Matches(token);
        return new(Read(0), Read(1));

        int Read(int index) => index < runs.Count && int.TryParse(runs[index].ValueSpan, out var number) ? number : 0;
    }

    [GeneratedRegex(@"<\$.*?>")]
    private static partial Regex Tokens();

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Numbers();
}
