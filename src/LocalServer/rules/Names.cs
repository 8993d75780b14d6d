using System.Globalization;
using System.Text;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Checks names and other text that players enter. Text is either accepted unchanged or rejected.</summary>
internal static class Names
{
    // The length limits of nicknames. ASCII characters count as 1 and all others as 2, as in the client's input fields.
    private const int ShortestName = 2;
    private const int LongestName = 12;

    public static void CheckNickname(Call call, string name)
    {
        Refusal.If(name.Any(char.IsWhiteSpace), ServerErrorCode.EXIST_SPACE_IN_NICKNAME);
        Refusal.Unless(
            name.EnumerateRunes().All(sign => IsLetterOrDigit(sign) && call.Realm.FontCharacters.Contains(sign)),
            ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME);
        // Check the length before calling IsNormalized, because normalising a megabyte of accents takes a minute.
        Refusal.Unless(Fits(name, LongestName), ServerErrorCode.INVALID_MAX_CHARACTER_COUNT_NICKNAME);
        // Refuse names that aren't in Unicode normal form, because they could look like other names.
        Refusal.Unless(name.IsNormalized(), ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME);
        Refusal.If(name.Length == 0 || Fits(name, ShortestName - 1), ServerErrorCode.INVALID_MIN_CHARACTER_COUNT_NICKNAME);
        CheckWords(call.Data, name);
    }

    /// <summary>Checks a line of free text.</summary>
    public static void CheckLine(ClientDataStore data, string text, int longest, ServerErrorCode tooLong = ServerErrorCode.INVALID_REQUEST)
    {
        Refusal.Unless(Fits(text, longest), tooLong);
        Refusal.If(text.Any(char.IsControl) || text.EnumerateRunes().Any(CodeHelper.IsInvisible));
        CheckWords(data, text);
    }

    private static void CheckWords(ClientDataStore data, string text) =>
        Refusal.If(
            data.GetProhibitedWords().Exists(word => text.Contains(word, StringComparison.OrdinalIgnoreCase)),
            ServerErrorCode.PROHIBITED_WORD_IN_TEXT);

    public static bool Fits(string text, int length) => CodeHelper.TrimStringWithLengthOfByte(text, length).Length == text.Length;

    /// <summary>Whether a character is a letter, a digit or a combining mark. Thai and other languages write vowels as combining marks.</summary>
    private static bool IsLetterOrDigit(Rune sign) =>
        !CodeHelper.IsInvisible(sign)
        && (Rune.IsLetterOrDigit(sign) || Rune.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark);
}
