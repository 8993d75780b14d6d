namespace Engine.UI;

/// <summary>
/// Decides where lines end. The same rules apply to all languages:
/// <list type="number">
/// <item>
/// A line ends where <see cref="LineBreaks"/> allows it, or between two words that the font lists in <see cref="FontFace.Words"/>, but never within
/// such a word.
/// </item>
/// <item>A line contains as many words as fit into it.</item>
/// <item>If only a short rest would be left for the last line, words from the previous line move there.</item>
/// </list>
/// </summary>
internal sealed partial class TextLayout
{
    /// <summary>Whether a line may end before each character. Empty until a line is full, because most texts need only one line.</summary>
    private readonly List<bool> breaks = [];

    private int EndOfLine(int start)
    {
        var width = 0f;
        var i = start;
        for (; i < signs.Count && signs[i].Character != '\n'; i++)
        {
            width += advances[i];
            if (width > Format.Width + 0.01f && i > start && !LineBreaks.IsSpace(signs[i].Character)) return EndBefore(start, i);
        }

        return i;
    }

    /// <summary>Returns the end of a line in which the character at <paramref name="limit"/> is the first that doesn't fit.</summary>
    private int EndBefore(int start, int limit)
    {
        if (breaks.Count == 0) FindBreaks();
        var end = breaks.LastIndexOf(true, limit, limit - start);
        if (end >= 0) return LeaveEnough(start, end);
        IsCut = true;
        while (limit > start + 1 && LineBreaks.IsMark(signs[limit].Character)) limit--;
        return limit;
    }

    private void FindBreaks()
    {
        var isAfterWord = false;
        for (var i = 0; i < signs.Count;)
        {
            var length = glyphs[i].Face.Words?.LengthAt(signs, i) ?? 0;
            breaks.Add(i > 0 && (isAfterWord && length > 0 || LineBreaks.Between(signs[i - 1].Character, signs[i].Character)));
            for (var inWord = 1; inWord < length; inWord++) breaks.Add(false);
            isAfterWord = length > 0;
            i += Math.Max(length, 1);
        }
    }

    /// <summary>
    /// Returns an earlier end of the line if the next line is the last one and would otherwise be very short. The last line never becomes
    /// the longer one, so it always fits.
    /// </summary>
    private int LeaveEnough(int start, int end)
    {
        var (enough, rest, line) = (Format.Width * Format.LastLine, 0f, WidthOf(start, end));
        for (var i = end; i < signs.Count && signs[i].Character != '\n' && rest < enough; i++) rest += advances[i];
        while (rest < enough && breaks.LastIndexOf(true, end - 1, end - 1 - start) is > 0 and var earlier)
        {
            var word = WidthOf(earlier, end);
            if (rest + word > line - word) break;
            (end, rest, line) = (earlier, rest + word, line - word);
        }

        return end;
    }

    private float WidthOf(int start, int end)
    {
        var width = 0f;
        for (var i = start; i < end; i++) width += advances[i];
        return width;
    }
}
