using System.Globalization;

namespace Engine.UI;

/// <summary>
/// A sign of a text: a character, or a picture. Tags are "#RRGGBB" and "#RRGGBBAA" up to "/color", and "sprite=n", each in
/// angle brackets; whatever else stands in brackets is shown as it is.
/// </summary>
internal readonly record struct Sign(int Character, Color? Color, int Picture = -1);

public static class Markup
{
    /// <summary>Keeps tags from being read as such without changing what is seen. Foreign text needs this before it is
    /// joined into a tagged one.</summary>
    private const char NoTag = '\u2060';

    /// <summary>Makes any text mean only itself in a tagged label.</summary>
    public static string Literal(string text) => text.Replace("<", "<" + NoTag, StringComparison.Ordinal);

    internal static void Read(string text, bool withTags, List<Sign> signs)
    {
        var colors = new Stack<Color>();
        for (var i = 0; i < text.Length; i++)
        {
            if (withTags && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end)
            {
                var tag = text.AsSpan(i + 1, end - i - 1);
                if (TryTag(tag, colors, signs))
                {
                    i = end;
                    continue;
                }
            }

            var character = char.IsSurrogatePair(text, i) ? char.ConvertToUtf32(text, i++) : text[i];
            if (character != NoTag && character != '\r') signs.Add(new(character, Top(colors)));
        }
    }

    private static bool TryTag(ReadOnlySpan<char> tag, Stack<Color> colors, List<Sign> signs)
    {
        if (tag is "/color")
        {
            colors.TryPop(out _);
            return true;
        }

        if (tag.StartsWith("#") && Color.TryParse(tag, out var read))
        {
            colors.Push(read);
            return true;
        }

        if (!tag.StartsWith("sprite=") || !int.TryParse(tag[7..], NumberStyles.None, CultureInfo.InvariantCulture, out var picture)) return false;
        signs.Add(new('\uFFFC', Top(colors), picture));
        return true;
    }

    private static Color? Top(Stack<Color> colors) => colors.TryPeek(out var color) ? color : null;
}
