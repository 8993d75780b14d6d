/*
 * Turns built atlases back into pictures that a person can check, one PNG per atlas. It reads the
 * index and pages from the output folder of AtlasCommand, so the atlases must be built first. For
 * each atlas, the pages are loaded, the stored parts of each sprite are joined into a Whole, and
 * Layout chooses one cell size for all. DrawCell then fills the grid row by row, in the order of
 * the names.
 */
using Engine;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Draws an overview of each built atlas: all its sprites with their names, half on a light and half on a dark background.</summary>
public static class ContactSheet
{
    private const string OutputFolder = "artifacts/sheets";
    private const int Width = 1900, Margin = 25, TextHeight = 18;

    public static void Draw(IReadOnlyCollection<string> names)
    {
        Directory.CreateDirectory(OutputFolder);
        var paths = Directory.GetFiles(AtlasCommand.OutputFolder, "*.atlas");
        // Checks all names before the first sheet is drawn, so a mistyped name leaves no partial
        // result. An empty collection passes and selects all atlases.
        ContentException.ThrowIfUnknown("atlas", names, paths.Select(Path.GetFileNameWithoutExtension).Contains);
        foreach (var path in paths)
        {
            var name = Path.GetFileNameWithoutExtension(path);
            if (names.Count == 0 || names.Contains(name))
                DrawAtlas(AtlasFile.Load(path), Path.Combine(OutputFolder, name + ".png"));
        }
    }

    private static void DrawAtlas(AtlasFile atlas, string output)
    {
        var pages = atlas.Pages.Select(page => LoadPage(Path.Combine(AtlasCommand.OutputFolder, page.File))).ToArray();
        var sprites = atlas.Sprites.Values.OrderBy(sprite => sprite.Name, StringComparer.Ordinal).Select(sprite => new Whole(sprite)).ToArray();
        var (columns, cell) = Layout(sprites);
        // Rounds up, so that a partly filled last row counts: 23 sprites in 10 columns give (23 +
        // 9) / 10 = 3 rows.
        var rows = (sprites.Length + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(Math.Min(columns, sprites.Length) * cell.Width, rows * cell.Height));
        for (var i = 0; i < sprites.Length; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % columns * cell.Width, i / columns * cell.Height);
            DrawCell(surface.Canvas, sprites[i], pages, cell);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var file = File.Create(output);
        image.Encode(SKEncodedImageFormat.Png, 90).SaveTo(file);
        Console.WriteLine(output);
    }

    private static SKImage LoadPage(string path)
    {
        // AtlasWriter stores premultiplied colours but declares them as unpremultiplied. Decoding
        // them as unpremultiplied leaves the values unchanged, and the pixmap then gives the same
        // memory its true alpha type. The image must copy the pixels, because the bitmap is
        // disposed on return.
        using var codec = SKCodec.Create(path);
        using var stored = SKBitmap.Decode(codec, codec.Info.WithAlphaType(SKAlphaType.Unpremul));
        using var pixels = new SKPixmap(stored.Info.WithAlphaType(SKAlphaType.Premul), stored.GetPixels(), stored.RowBytes);
        return SKImage.FromPixelCopy(pixels);
    }

    /// <summary>Returns the layout of the overview: ten columns for icons, and four columns for large pictures.</summary>
    private static (int Columns, SKSizeI Cell) Layout(Whole[] sprites)
    {
        // Average and Max throw for an empty array, so an atlas needs at least one sprite.
        var columns = sprites.Average(sprite => sprite.Size.Width) > 300 ? 4 : 10;
        var width = Width / columns;
        var tallest = sprites.Max(sprite => sprite.Size.Height * Scale(sprite, width));
        return (columns, new SKSizeI(width, (int)tallest + TextHeight + Margin));
    }

    /// <summary>
    /// Fits the longer side into the cell's width without its margins, and never enlarges. In a
    /// cell of 190 pixels there is room for 140, so a sprite of 280 x 100 gets the scale 0.5.
    /// </summary>
    private static float Scale(Whole sprite, int width) => Math.Min(1, (width - 2f * Margin) / Math.Max(sprite.Size.Width, sprite.Size.Height));

    private static void DrawCell(SKCanvas canvas, Whole sprite, SKImage[] pages, SKSizeI cell)
    {
        using var light = new SKPaint { Color = new SKColor(0xF5, 0xE8, 0xCB) };
        using var dark = new SKPaint { Color = new SKColor(0x3A, 0x2D, 0x68) };
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        using var font = new SKFont(Lettering.Base, 11);
        canvas.DrawRect(0, 0, cell.Width, cell.Height, light);
        // Stops above the caption, so that the black name lies on the light colour over its whole
        // length.
        canvas.DrawRect(0, 0, cell.Width / 2, cell.Height - TextHeight, dark);
        canvas.DrawText(sprite.Name, cell.Width / 2f, cell.Height - 5, SKTextAlign.Center, font, ink);
        var scale = Scale(sprite, cell.Width);
        // Centres the sprite in cell pixels. Scaling comes afterwards, so that the parts below can
        // be placed in the sprite's own pixels.
        canvas.Translate((cell.Width - sprite.Size.Width * scale) / 2, (cell.Height - TextHeight - sprite.Size.Height * scale) / 2);
        canvas.Scale(scale);
        foreach (var (part, left) in sprite.Parts)
            canvas.DrawImage(pages[part.Page], SKRect.Create(part.X, part.Y, part.Width, part.Height), SKRect.Create(left, 0, part.Width, part.Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>A sprite that may be stored in several parts. The parts lie side by side, and their pivots mark the same point.</summary>
    private sealed class Whole
    {
        /// <summary>
        /// Lines up the parts by their pivots and shifts them so that the leftmost starts at 0. For
        /// example, a part of width 100 with pivot .5 starts at -50, and one of width 60 with pivot
        /// -1 starts at 60. They are drawn at 0 and 110, which restores the empty 10 pixels between
        /// them and gives a width of 170.
        /// </summary>
        public Whole(AtlasSprite sprite)
        {
            Name = sprite.Name;
            var parts = new List<AtlasSprite>();
            for (var part = sprite; part != null; part = part.Rest) parts.Add(part);
            var start = parts.Min(LeftOf);
            Parts = parts.ConvertAll(part => (part, LeftOf(part) - start));
            Size = new(Parts.Max(static one => one.Left + one.Part.Width), sprite.Height);
        }

        public string Name { get; }

        public List<(AtlasSprite Part, float Left)> Parts { get; }

        public SKSize Size { get; }

        private static float LeftOf(AtlasSprite part) => -part.PivotX * part.Width;
    }
}
