using System.Text.RegularExpressions;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>The numbers written in a token, which count list entries from 1. Missing ones are 0, which no list has.</summary>
internal readonly record struct TokenNumbers(int First, int Second);

/// <summary>A word that tokens such as &lt;$status_effect_value_1&gt; are known by. Its value is null when the row has none.</summary>
internal readonly record struct DescriptionWord<TRow>(string Word, Func<TRow, TokenNumbers, IUICommonDataStore, string?> Value);

/// <summary>Writes the numbers of the tables into descriptions. What cannot be told stays as it is written.</summary>
internal static partial class DescriptionFiller
{
    /// <param name="words">The first that a token contains decides: longer ones stand before those they contain.</param>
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
