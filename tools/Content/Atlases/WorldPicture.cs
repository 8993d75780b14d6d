using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Cuts a large picture for the game world into parts, so that the empty space between them isn't stored.</summary>
internal static class WorldPicture
{
    /// <summary>The maximum width of a part and its atlas page, in pixels.</summary>
    /// <remarks>A wider page would delay a frame of the game, because the memory of a page is allocated in one step.</remarks>
    public const int MostWidth = 1024;

    /// <summary>Empty pixel columns on both sides of a part. They keep its edges clean when it is drawn at a quarter of its size.</summary>
    private const int Margin = 8;

    /// <summary>Returns the parts from left to right, each with the pivot of the whole picture.</summary>
    public static IEnumerable<Sprite> Cut(Sprite whole)
    {
        using var surface = SKSurface.Create(new SKImageInfo(whole.Width, whole.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        whole.Draw(surface.Canvas);
        var picture = surface.Snapshot();
        using var pixels = picture.PeekPixels();
        foreach (var (left, right) in FilledColumns(pixels).SelectMany(Halve))
        {
            var width = right - left;
            yield return new Sprite(whole.Name, width, whole.Height, canvas => canvas.DrawImage(picture, -left, 0, SKSamplingOptions.Default))
            {
                Pivot = new((whole.Pivot.X * whole.Width - left) / width, whole.Pivot.Y),
            };
        }
    }

    /// <summary>Divides a part until no piece is too wide. Neighbouring pieces share a column, so that nothing shines through between them.</summary>
    private static IEnumerable<(int Left, int Right)> Halve((int Left, int Right) part)
    {
        if (part.Right - part.Left <= MostWidth) return [part];
        var middle = (part.Left + part.Right) / 2;
        return [.. Halve((part.Left, middle + 1)), .. Halve((middle, part.Right))];
    }

    private static IEnumerable<(int Left, int Right)> FilledColumns(SKPixmap pixels)
    {
        var left = -1;
        for (int x = 0, last = 0; x <= pixels.Width; x++)
        {
            if (x < pixels.Width && IsFilled(pixels, x)) (left, last) = (left < 0 ? Math.Max(0, x - Margin) : left, x);
            else if (left >= 0 && (x == pixels.Width || x - last > 2 * Margin))
            {
                yield return (left, Math.Min(pixels.Width, last + 1 + Margin));
                left = -1;
            }
        }
    }

    private static bool IsFilled(SKPixmap pixels, int x)
    {
        var colors = pixels.GetPixelSpan<SKColor>();
        for (var i = x; i < colors.Length; i += pixels.Width)
            if (colors[i].Alpha > 0) return true;
        return false;
    }
}
