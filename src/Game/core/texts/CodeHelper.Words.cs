using System.Globalization;
using System.Text;
using Karvex.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Replaces prohibited words with asterisks. If a word occurs in its exact case, it is also replaced where its case differs.</summary>
    public static string CheckProhibitedWords(string words)
    {
        foreach (var word in ClientDataStore.Instance.GetProhibitedWords())
            if (words.Contains(word, StringComparison.Ordinal))
                words = words.Replace(word, new string('*', word.Length), StringComparison.OrdinalIgnoreCase);
        return words;
    }

    /// <summary>Whether a character is invisible or shown as a box. Such characters can also reverse the text around them.</summary>
    public static bool IsInvisible(Rune sign) =>
        Rune.GetUnicodeCategory(sign) is UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
        || sign.Value is 0x034F or 0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0; // Fillers that Unicode classifies as letters, marks or symbols.

    public static string DropInvisible(string text) =>
        text.EnumerateRunes().Any(IsInvisible) ? string.Concat(text.EnumerateRunes().Where(sign => !IsInvisible(sign))) : text;
}
