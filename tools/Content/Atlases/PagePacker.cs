using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>Arranges an atlas's sprites on pages (textures). Large pictures get their own pages, so that a screen only loads what it shows.</summary>
public static class PagePacker
{
    private const int MaxSide = 4096;
    private const int OwnPageSide = 512;

    /// <summary>The gap between sprites, in pixels.</summary>
    /// <remarks>Without the gap, colours of neighbouring sprites would appear in sprites that are drawn at a quarter of their size.</remarks>
    private const int Gap = 4;

    public sealed record Page(int Width, int Height, IReadOnlyList<(Sprite Sprite, SKPointI At)> Places);

    public static IReadOnlyList<Page> Pack(IReadOnlyList<Sprite> sprites)
    {
        var own = sprites.Where(IsLarge).SelectMany(static sprite =>
            sprite.StandsInWorld ? PackParts(sprite) : [new Page(sprite.Width, sprite.Height, [(sprite, default)])]);
        return [.. PackSmall([.. sprites.Where(sprite => !IsLarge(sprite))]), .. own];
    }

    private static bool IsLarge(Sprite sprite) => Math.Max(sprite.Width, sprite.Height) >= OwnPageSide;

    /// <summary>Places the parts of a large picture side by side, as many on each page as there is room for.</summary>
    private static IEnumerable<Page> PackParts(Sprite picture)
    {
        var places = new List<(Sprite, SKPointI)>();
        var x = 0;
        foreach (var part in WorldPicture.Cut(picture))
        {
            if (x + part.Width > WorldPicture.MostWidth && x > 0)
            {
                yield return new Page(x, picture.Height, places);
                (places, x) = ([], 0);
            }

            places.Add((part, new(x, 0)));
            x += part.Width;
        }

        if (x > 0) yield return new Page(x, picture.Height, places);
    }

    private static List<Page> PackSmall(Sprite[] sprites)
    {
        var area = sprites.Sum(sprite => (double)(sprite.Width + Gap) * (sprite.Height + Gap));
        var side = Math.Clamp((int)Math.Sqrt(area * 1.1) + Gap, OwnPageSide, MaxSide);
        var pages = new List<Page>();
        var places = new List<(Sprite, SKPointI)>();
        int x = Gap, y = Gap, shelf = 0;
        foreach (var sprite in sprites.OrderByDescending(sprite => sprite.Height).ThenByDescending(sprite => sprite.Width))
        {
            if (x + sprite.Width + Gap > side)
                (x, y, shelf) = (Gap, y + shelf + Gap, 0);
            if (y + sprite.Height + Gap > MaxSide)
            {
                pages.Add(new Page(side, y, places));
                places = [];
                (x, y, shelf) = (Gap, Gap, 0);
            }
            places.Add((sprite, new SKPointI(x, y)));
            x += sprite.Width + Gap;
            shelf = Math.Max(shelf, sprite.Height);
        }
        if (places.Count > 0)
            pages.Add(new Page(side, y + shelf + Gap, places));
        return pages;
    }
}
