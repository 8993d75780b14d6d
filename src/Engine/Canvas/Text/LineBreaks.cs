namespace Engine.UI;

/// <summary>
/// Decides between which characters a line may end, for example after spaces and between Han characters. Words of a
/// <see cref="WordList"/> take precedence over these rules.
/// </summary>
internal static class LineBreaks
{
    /// <summary>Characters that can't begin a line: closing punctuation, small kana, and Chinese particles such as 的.</summary>
    private const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝〕〉》」』】〗’”…‥ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.!?:;)]}%\u00A0的了吗嗎吧呢们們";

    private const string NeverLast = "（［｛〔〈《「『【〖‘“([{$#\u00A0";

    /// <summary>The Thai sign that repeats a word. It stays on the word's line, although a space stands between them.</summary>
    private const char Repetition = 'ๆ';

    public static bool IsSpace(int sign) => sign is ' ' or '\t' or '\u3000' or '\u200B';

    public static bool Between(int before, int after)
    {
        if (IsSpace(after) || IsMark(after) || after == Repetition) return false;
        if (IsSpace(before) || before is '-' or '/' && !char.IsAsciiDigit((char)Math.Min(after, 0xFFFF))) return true;
        if (Holds(NeverFirst, after) || Holds(NeverLast, before)) return false;
        return IsIdeograph(before) || IsIdeograph(after) || IsThai(before) && BeginsThaiSyllable(after);
    }

    /// <summary>Whether the character is a combining mark, which belongs to the previous letter and can't begin a line.</summary>
    public static bool IsMark(int sign) =>
        sign is 0x0E31 or >= 0x0E34 and <= 0x0E3A or >= 0x0E47 and <= 0x0E4E or >= 0x0300 and <= 0x036F;

    /// <summary>Whether the character is Han, kana or Hangul.</summary>
    public static bool IsEastAsian(int sign) => IsIdeograph(sign) || sign is >= 0xAC00 and < 0xD7B0 or >= 0x1100 and < 0x1200;

    private static bool IsThai(int sign) => sign is >= 0x0E00 and < 0x0E80;

    /// <summary>Whether the character is a Thai vowel that is written before its consonant, and therefore begins a syllable.</summary>
    private static bool BeginsThaiSyllable(int sign) => sign is >= 0x0E40 and <= 0x0E44;

    private static bool IsIdeograph(int sign) =>
        sign is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000;

    private static bool Holds(string signs, int sign) => sign <= char.MaxValue && signs.Contains((char)sign);
}
