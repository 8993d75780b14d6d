using System.Numerics;

namespace Engine.UI;

/// <summary>Positions the marks above Thai letters, because the font library doesn't do so.</summary>
internal static class ThaiMarks
{
    private const int SaraAm = 0x0E33;

    /// <summary>
    /// Returns the offset of a mark above a Thai letter from its normal position, as a fraction of the em. Zero for all other characters.
    /// </summary>
    public static Vector2 Shift(List<Sign> signs, int index)
    {
        var sign = signs[index].Character;
        if (!IsAbove(sign) || index == 0) return default;
        var before = signs[index - 1].Character;
        var isSecond = IsTone(sign) && (IsVowelAbove(before) || index + 1 < signs.Count && signs[index + 1].Character == SaraAm);
        var letter = index > 1 && LineBreaks.IsMark(before) ? signs[index - 2].Character : before;
        // A tone mark moves up above a vowel mark. All marks move left if the letter has a tall stroke on its right side.
        return new(IsTall(letter) ? -0.11f : 0, isSecond ? 0.21f : 0);
    }

    private static bool IsAbove(int sign) => IsTone(sign) || IsVowelAbove(sign);

    private static bool IsTone(int sign) => sign is >= 0x0E48 and <= 0x0E4C;

    private static bool IsVowelAbove(int sign) => sign is 0x0E31 or >= 0x0E34 and <= 0x0E37 or 0x0E47 or 0x0E4D;

    private static bool IsTall(int letter) => letter is 0x0E1B or 0x0E1D or 0x0E1F;
}
