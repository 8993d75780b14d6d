using Engine.Drawing;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Draws all sprites of built atlases with their names, to be looked at: half on the light, half on the dark panel colour.</summary>
public static class ContactSheet
{
    private const string OutputFolder = "artifacts/sheets";
    private const int CellWidth = 190, CellHeight = 178, PictureSide = 140, Columns = 10;

    public static void Draw(IReadOnlyCollection<string> names)
    {
        Directory.CreateDirectory(OutputFolder);
        foreach (var path in Directory.GetFiles(AtlasCommand.OutputFolder, "*.atlas"))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            if (names.Count == 0 || names.Contains(name))
                DrawAtlas(AtlasFile.Load(path), Path.Combine(OutputFolder, name + ".png"));
        }
    }

    private static void DrawAtlas(AtlasFile atlas, string output)
    {
        var pages = atlas.Pages.Select(page => LoadPage(Path.Combine(AtlasCommand.OutputFolder, page.File))).ToArray();
        var sprites = atlas.Sprites.Values.OrderBy(sprite => sprite.Name, StringComparer.Ordinal).ToArray();
        var rows = (sprites.Length + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Math.Min(Columns, sprites.Length) * CellWidth, rows * CellHeight));
        for (var i = 0; i < sprites.Length; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % Columns * CellWidth, i / Columns * CellHeight);
            DrawCell(surface.Canvas, sprites[i], pages[sprites[i].Page]);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var file = File.Create(output);
        image.Encode(SKEncodedImageFormat.Png, 90).SaveTo(file);
        Console.WriteLine(output);
    }

    private static SKImage LoadPage(string path)
    {
        using var codec = SKCodec.Create(path);
        using var stored = SKBitmap.Decode(codec, codec.Info.WithAlphaType(SKAlphaType.Unpremul));
        using var pixels = new SKPixmap(stored.Info.WithAlphaType(SKAlphaType.Premul), stored.GetPixels(), stored.RowBytes);
        return SKImage.FromPixelCopy(pixels);
    }

    private static void DrawCell(SKCanvas canvas, AtlasSprite sprite, SKImage page)
    {
        using var light = new SKPaint { Color = new SKColor(0xF5, 0xE8, 0xCB) };
        using var dark = new SKPaint { Color = new SKColor(0x3A, 0x2D, 0x68) };
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        using var font = new SKFont(Lettering.Base, 11);
        canvas.DrawRect(0, 0, CellWidth, CellHeight, light);
        canvas.DrawRect(0, 0, CellWidth / 2, CellHeight - 18, dark);
        var scale = Math.Min(1, PictureSide / (float)Math.Max(sprite.Width, sprite.Height));
        var target = SKRect.Create((CellWidth - sprite.Width * scale) / 2, (CellHeight - 18 - sprite.Height * scale) / 2, sprite.Width * scale, sprite.Height * scale);
        canvas.DrawImage(page, SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height), target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.DrawText(sprite.Name, CellWidth / 2f, CellHeight - 5, SKTextAlign.Center, font, ink);
    }
}
