using System.Globalization;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Draws the pages of an atlas and writes its index, in the format that Engine.AtlasFile reads.</summary>
public static class AtlasWriter
{
    public static void Write(AtlasPlan plan, string folder)
    {
        var pages = PagePacker.Pack(plan.Sprites);
        Parallel.For(0, pages.Count, i => WritePage(pages[i], Path.Combine(folder, PageName(plan, i))));
        File.WriteAllLines(Path.Combine(folder, plan.Name + ".atlas"), Index(plan, pages));
    }

    private static string PageName(AtlasPlan plan, int page) => $"{plan.Name}.{page}.png";

    private static IEnumerable<string> Index(AtlasPlan plan, IReadOnlyList<PagePacker.Page> pages)
    {
        yield return string.Create(CultureInfo.InvariantCulture, $"unit {plan.PixelsPerUnit}");
        for (var i = 0; i < pages.Count; i++)
        {
            yield return $"page {PageName(plan, i)} {pages[i].Width} {pages[i].Height}";
            foreach (var (sprite, at) in pages[i].Places)
                yield return string.Create(CultureInfo.InvariantCulture,
                    $"{sprite.Name} {at.X} {at.Y} {sprite.Width} {sprite.Height} {sprite.Pivot.X} {sprite.Pivot.Y} {sprite.Border.Left} {sprite.Border.Top} {sprite.Border.Right} {sprite.Border.Bottom}");
        }
    }

    private static void WritePage(PagePacker.Page page, string file)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        Parallel.ForEach(page.Places, place => DrawSprite(bitmap, place.Sprite, place.At));

        // Store premultiplied colours, which the game can upload unchanged. Declare them as unpremultiplied, because the encoder would convert them
        // otherwise.
        using var pixels = new SKPixmap(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul), bitmap.GetPixels(), bitmap.RowBytes);
        using var output = File.Create(file);
        if (!pixels.Encode(output, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 2)))
            throw new ContentException($"{file}: cannot be written as PNG");
    }

    /// <summary>Draws a sprite directly into its part of the page, so that several threads can draw sprites at the same time.</summary>
    private static void DrawSprite(SKBitmap page, Sprite sprite, SKPointI at)
    {
        var part = new SKImageInfo(sprite.Width, sprite.Height, page.ColorType, page.AlphaType);
        using var surface = SKSurface.Create(part, page.GetAddress(at.X, at.Y), page.RowBytes);
        sprite.Draw(surface.Canvas);
    }
}
