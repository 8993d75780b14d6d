using System.Numerics;

namespace Engine.UI;

/// <summary>A placed glyph or inline picture.</summary>
/// <param name="At">The pen position on the baseline, relative to the top left corner of the text, with y pointing up.</param>
internal readonly record struct PlacedSign(FontFace? Face, int Glyph, Vector2 At, Color? Color, int Picture);

/// <summary>The format of a text. Lengths are in canvas units.</summary>
/// <param name="Width">The maximum width of a line, or null if the text isn't wrapped.</param>
/// <param name="Share">The alignment of the lines, from 0 (left) to 1 (right).</param>
/// <param name="LastLine">The width that the last line of a paragraph should have at least, as a fraction of the maximum width.</param>
internal readonly record struct TextFormat(Font Font, float Size, float LineHeight, float Spacing, float? Width, float Share, float LastLine);

/// <summary>Breaks text into lines and positions its glyphs.</summary>
internal sealed partial class TextLayout
{
    /// <summary>
    /// The height that replaces <see cref="FontFace.CapHeight"/> to centre Han, kana and Hangul vertically: twice the height of their
    /// centre above the baseline.
    /// </summary>
    private const float TallHeight = 0.77f;

    private readonly List<Sign> signs = [];
    private readonly List<(FontFace Face, int Glyph)> glyphs = [];
    private readonly List<float> advances = [];
    private readonly List<(int Placed, int Stops, float Width)> lines = [];
    private bool isTall;

    /// <summary>The format of the text that was laid out last.</summary>
    public TextFormat Format { get; private set; }

    public List<PlacedSign> Placed { get; } = [];

    public Vector2 Size { get; private set; }

    public int LineCount { get; private set; }

    /// <summary>Whether a word had to be broken because it was longer than a line.</summary>
    public bool IsCut { get; private set; }

    /// <summary>The possible positions of a caret: before each character and after the last one.</summary>
    public List<Vector2> Stops { get; } = [];

    public void Lay(ReadOnlySpan<char> text, bool withTags, in TextFormat format)
    {
        Format = format;
        signs.Clear();
        glyphs.Clear();
        advances.Clear();
        breaks.Clear();
        Placed.Clear();
        Stops.Clear();
        Markup.Read(text, withTags, signs);
        Measure();
        Size = default;
        LineCount = 0;
        IsCut = false;
        var end = -1;
        for (var start = 0; end < signs.Count; start = end < signs.Count && signs[end].Character == '\n' ? end + 1 : end)
        {
            end = EndOfLine(start);
            PlaceLine(start, end);
        }

        Align();
    }

    private void Measure()
    {
        isTall = signs.Count > 0 && signs.TrueForAll(static sign => LineBreaks.IsEastAsian(sign.Character) || LineBreaks.IsSpace(sign.Character));
        for (var i = 0; i < signs.Count; i++)
        {
            var sign = signs[i];
            var (face, glyph) = sign.Picture < 0 ? Format.Font.Find(sign.Character) : (Format.Font.Face, 0);
            glyphs.Add((face, glyph));
            var advance = sign.Picture >= 0 ? 1.1f : sign.Character < ' ' || sign.Character == '\u200B' ? 0 : face.Advance(glyph);
            advances.Add(advance * Format.Size + (LineBreaks.IsMark(sign.Character) ? 0 : Format.Spacing));
            if (i > 0 && glyphs[i - 1].Face == face && sign.Picture < 0)
                advances[i - 1] += face.Kerning(glyphs[i - 1].Glyph, glyph) * Format.Size;
        }
    }

    private void PlaceLine(int start, int end)
    {
        var pen = new Vector2(0, -BaseLine - LineCount * Format.LineHeight);
        var width = 0f;
        for (var i = start; i < end; i++)
        {
            Stops.Add(pen);
            var (face, glyph) = glyphs[i];
            var place = pen + ThaiMarks.Shift(signs, i) * Format.Size;
            Placed.Add(new(signs[i].Picture < 0 ? face : null, glyph, place, signs[i].Color, signs[i].Picture));
            pen.X += advances[i];
            if (!LineBreaks.IsSpace(signs[i].Character)) width = pen.X;
        }

        if (end == signs.Count || signs[end].Character == '\n') Stops.Add(pen);
        LineCount++;
        lines.Add((Placed.Count, Stops.Count, width));
        Size = new(Math.Max(Size.X, width), LineCount * Format.LineHeight);
    }

    /// <summary>
    /// The distance from the top of a line to its baseline, chosen to centre capital letters or, in East Asian text, whole characters.
    /// </summary>
    private float BaseLine => (Format.LineHeight + (isTall ? TallHeight : Format.Font.Face.CapHeight) * Format.Size) / 2;

    private void Align()
    {
        var (placed, stop) = (0, 0);
        foreach (var line in lines)
        {
            var shift = new Vector2(((Format.Width ?? Size.X) - line.Width) * Format.Share, 0);
            for (; placed < line.Placed; placed++) Placed[placed] = Placed[placed] with { At = Placed[placed].At + shift };
            for (; stop < line.Stops; stop++) Stops[stop] += shift;
        }

        lines.Clear();
    }
}
