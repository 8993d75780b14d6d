using System.Globalization;

namespace Engine.UI;

/// <summary>A character or an inline picture in a text.</summary>
internal readonly record struct Sign(int Character, Color? Color, int Picture = -1);

/// <summary>Reads text with tags for colours and pictures.</summary>
public static class Markup
{
    /// <summary>An invisible character that is inserted after the opening bracket of a tag, so that the tag is shown as text.</summary>
    private const char NoTag = '\u2060';

    /// <summary>Escapes the tags in a string. Must be called before untrusted text is inserted into a string with tags.</summary>
    public static string Literal(string text) => text.Replace("<", "<" + NoTag, StringComparison.Ordinal);

    internal static void Read(ReadOnlySpan<char> text, bool withTags, List<Sign> signs)
    {
        Stack<Color>? colors = null; // Created only if the text has a colour tag, because few texts have one.
        for (var i = 0; i < text.Length; i++)
        {
            if (withTags && text[i] == '<' && text[i..].IndexOf('>') is > 0 and var length && TryTag(text.Slice(i + 1, length - 1), ref colors, signs))
            {
                i += length;
                continue;
            }

            var isPair = i + 1 < text.Length && char.IsSurrogatePair(text[i], text[i + 1]);
            var character = isPair ? char.ConvertToUtf32(text[i], text[++i]) : text[i];
            if (character != NoTag && character != '\r') signs.Add(new(character, Top(colors)));
        }
    }

    private static bool TryTag(ReadOnlySpan<char> tag, ref Stack<Color>? colors, List<Sign> signs)
    {
        if (tag is "/color")
        {
            colors?.TryPop(out _);
            return true;
        }

        // <#RRGGBB> and <#RRGGBBAA> set the colour until </color>.
        if (tag.StartsWith("#") && Color.TryParse(tag, out var read))
        {
            (colors ??= new()).Push(read);
            return true;
        }

        // <sprite=n> inserts the picture with this number. Anything else in angle brackets is shown as text.
        if (!tag.StartsWith("sprite=") || !int.TryParse(tag[7..], NumberStyles.None, CultureInfo.InvariantCulture, out var picture)) return false;
        signs.Add(new('\uFFFC', Top(colors), picture));
        return true;
    }

    private static Color? Top(Stack<Color>? colors) => colors?.TryPeek(out var color) == true ? color : null;
}
