using System.Numerics;

namespace Engine.UI;

public partial class Label
{
    /// <summary>
    /// The minimum font size (in pixels) for placing all glyphs on whole pixels. In smaller text, this would make the spacing uneven.
    /// </summary>
    private const float SharpSize = 34;

    /// <summary>The minimum size of shrinkable text on small screens, in pixels, if there is enough room for it.</summary>
    private const float LegiblePixels = 12;

    /// <summary>
    /// The smallest factor by which one attempt shrinks wrapped text. Small steps are better, because a slightly smaller font may already
    /// fit more words into a line.
    /// </summary>
    private const float ShrinkFactor = 0.94f;

    /// <summary>The maximum number of attempts to make text fit by shrinking it.</summary>
    private const int MostTries = 12;

    /// <summary>The width that the last line of a paragraph should have at least, as a fraction of the maximum width.</summary>
    private const float LastLine = 1 / 3f;

    private readonly TextLayout layout = new();
    private (int Text, int Rect, int Fonts, int Canvases) laid = (-1, -1, -1, -1);
    private float glyphPixels, lastPixels;
    private int glyphVersion;

    /// <summary>The font size after the text was fitted into its rectangle.</summary>
    public float ShownSize => Layout.Format.Size;

    /// <summary>A version number that increases when the text or a setting that affects its size changes.</summary>
    internal int TextVersion { get; private set; }

    /// <summary>The layout of the current text in the current rectangle.</summary>
    internal TextLayout Layout
    {
        get
        {
            var wanted = (TextVersion, wraps || smallest > 0 ? Rect.Version : 0, Font.Changes, World.Service<CanvasSystem>().FitVersion);
            if (wanted != laid)
            {
                laid = wanted;
                Lay();
            }

            return layout;
        }
    }

    /// <summary>The origin of the positions in <see cref="Layout"/>, in the label's local space.</summary>
    internal Vector2 TextOrigin
    {
        get
        {
            var (min, max, size) = (Rect.Min, Rect.Max, Layout.Size);
            var x = wraps ? min.X : min.X + (Rect.Width - size.X) * AlignShare;
            return new(x, verticalAlign switch
            {
                VerticalAlign.Top => max.Y,
                VerticalAlign.Middle => (min.Y + max.Y + size.Y) / 2,
                _ => min.Y + size.Y,
            });
        }
    }

    private ReadOnlySpan<char> Letters => text is { } whole ? whole.AsSpan() : letters.AsSpan(0, letterCount);

    protected override int ContentVersion => Glyphs.Version + Font.Changes;

    private float AlignShare => (int)align / 2f;

    private GlyphCache Glyphs => World.Service<GlyphCache>();

    protected override void Build(Mesh mesh)
    {
        if (Letters.Length == 0) return;
        var scale = new Vector2(mesh.ToScreen.M21, mesh.ToScreen.M22).Length();
        ChooseGlyphSize(Layout.Placed.Count == 0 ? 0 : ShownSize * scale);
        var origin = TextOrigin;
        if (outline > 0)
        {
            var color = (outlineColor with { A = outlineColor.A * Color.A * mesh.Alpha }).Packed;
            if (lip > 0) BuildGlyphs(mesh, origin - new Vector2(0, lip), outline * scale, color);
            BuildGlyphs(mesh, origin, outline * scale, color);
        }

        BuildGlyphs(mesh, origin, 0, null);
    }

    /// <summary>
    /// Chooses the size at which glyphs are rasterised. Glyphs are stretched while a tween changes the scale, and rasterised again
    /// afterwards.
    /// </summary>
    private void ChooseGlyphSize(float pixels)
    {
        var isNew = glyphPixels == 0 || glyphVersion != Glyphs.Version;
        // Rasterise new text at the size that it will have when all tweens have ended.
        if (isNew) glyphPixels = ShownSize * CanvasSystem.PixelsPerUnit(this) ?? pixels;
        else if (Math.Abs(pixels - lastPixels) < 0.01f) glyphPixels = pixels;
        if (Math.Abs(pixels - glyphPixels) >= 0.01f) MarkDirty();
        else glyphPixels = pixels;
        lastPixels = pixels;
        glyphVersion = Glyphs.Version;
    }

    private void BuildGlyphs(Mesh mesh, Vector2 origin, float rim, uint? color)
    {
        var stretch = lastPixels / glyphPixels;
        var isPlain = mesh.ToScreen is { M12: 0, M21: 0 } plain && Math.Abs(plain.M11 - plain.M22) <= 0.001f * plain.M22;
        var count = Math.Min(layout.Placed.Count, visibleCharacters);
        for (var i = 0; i < count; i++)
        {
            var sign = layout.Placed[i];
            if (sign.Face == null)
            {
                if (color == null) BuildPicture(mesh, origin + sign.At, sign.Picture);
                continue;
            }

            var pen = Vector2.Transform(origin + sign.At, mesh.ToScreen);
            var shift = isPlain && stretch == 1 ? Sharpen(ref pen, isNarrow: sign.Face.Advance(sign.Glyph) < 0.8f) : 0;
            var glyph = Glyphs.Find(sign.Face, sign.Glyph, Math.Min(glyphPixels, 400), rim / stretch, shift);
            if (glyph.Page == null) continue;
            var tint = color ?? ((sign.Color ?? Color) with { A = (sign.Color?.A ?? 1) * Color.A * mesh.Alpha }).Packed;
            AddGlyph(mesh.Add(glyph.Page), glyph, pen, stretch, isPlain ? null : mesh.ToScreen, tint);
        }
    }

    /// <summary>Rounds the pen position to whole pixels to keep glyphs sharp.</summary>
    /// <returns>The remaining offset of a small, narrow glyph to the right, as a fraction of a pixel, or 0 for other glyphs.</returns>
    private float Sharpen(ref Vector2 pen, bool isNarrow)
    {
        var isFine = isNarrow && glyphPixels < SharpSize;
        var x = isFine ? MathF.Floor(pen.X) : MathF.Round(pen.X);
        var shift = isFine ? pen.X - x : 0;
        pen = new(x, MathF.Round(pen.Y));
        return shift;
    }

    private static void AddGlyph(Span<Vertex> quad, in Glyph glyph, Vector2 pen, float stretch, Matrix3x2? bent, uint color)
    {
        var min = new Vector2(glyph.Left, glyph.Bottom) * stretch;
        var max = min + new Vector2(glyph.Width, glyph.Height) * stretch;
        quad[0] = new() { Position = new(min.X, max.Y), Texture = glyph.From, Color = color };
        quad[1] = new() { Position = max, Texture = new(glyph.To.X, glyph.From.Y), Color = color };
        quad[2] = new() { Position = new(max.X, min.Y), Texture = glyph.To, Color = color };
        quad[3] = new() { Position = min, Texture = new(glyph.From.X, glyph.To.Y), Color = color };
        for (var i = 0; i < 4; i++) quad[i].Position = pen + (bent is { } matrix ? Turn(quad[i].Position, matrix) : quad[i].Position);
    }

    /// <summary>
    /// Rotates a point of a glyph and scales it horizontally, but not vertically, because the glyph was rasterised at the right height.
    /// </summary>
    private static Vector2 Turn(Vector2 point, in Matrix3x2 matrix)
    {
        var up = new Vector2(matrix.M21, matrix.M22);
        return (new Vector2(matrix.M11, matrix.M12) * point.X + up * point.Y) / Math.Max(up.Length(), 0.0001f);
    }

    private void BuildPicture(Mesh mesh, Vector2 at, int number)
    {
        if (World.Service<Templates>().Theme.FindPicture(number) is not { } sprite) return;
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        var min = at + new Vector2(0.05f, -0.18f) * ShownSize;
        mesh.Add(sprite.Texture, new Vector2(sprite.X, sprite.Y) * pixel, new Vector2(sprite.X + sprite.Width, sprite.Y + sprite.Height) * pixel,
            min, min + new Vector2(ShownSize), Color.White.WithAlpha(Color.A * mesh.Alpha).Packed);
    }

    private void Lay()
    {
        var legible = smallest > 0 ? LegibleSize() : 0;
        var size = Math.Max(fontSize, legible);
        for (var tries = 0; ; tries++)
        {
            var format = new TextFormat(UsedFont, size, size * lineSpacing, letterSpacing, wraps ? Rect.Width : null, AlignShare, IsEdited ? 0 : LastLine);
            layout.Lay(Letters, isRich, format);
            if (smallest <= 0 || size <= smallest || tries == MostTries) return;
            var share = wraps ? Math.Max(MathF.Sqrt(Rect.Height / layout.Size.Y), ShrinkFactor) : Rect.Width / layout.Size.X;
            if (share >= 1 && layout.IsCut && size * ShrinkFactor >= legible) share = ShrinkFactor;
            if (share >= 1) return;
            size = Math.Max(size > fontSize ? fontSize : smallest, size * Math.Min(share, 0.97f));
        }
    }

    private float LegibleSize() =>
        CanvasSystem.PixelsPerUnit(this) is { } scale ? Math.Min(LegiblePixels / scale, Rect.Height) : 0;

    private void SetText<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        TextVersion++;
        MarkDirty();
    }
}
