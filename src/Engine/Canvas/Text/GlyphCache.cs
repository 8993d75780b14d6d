using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.UI;

/// <summary>The position of a glyph in its texture. Left and bottom have the same meaning as in <see cref="GlyphPicture"/>.</summary>
internal readonly record struct Glyph(Texture? Page, Vector2 From, Vector2 To, int Left, int Bottom, int Width, int Height);

/// <summary>Caches glyphs in a few textures. Glyphs are rasterised separately for each size at which they are shown.</summary>
internal sealed class GlyphCache
{
    private const int MostPages = 24;
    private readonly Dictionary<Key, Glyph> glyphs = [];
    private readonly List<GlyphPage> pages = [];

    /// <summary>The number of pages that contain glyphs. The remaining pages will be cleared and reused.</summary>
    private int begun;

    public GlyphCache(World world) => world.Service<Screen>().Resized += DropAll;

    /// <summary>
    /// A version number that increases when all glyphs have been dropped. Code that uses glyphs must then request them again.
    /// </summary>
    public int Version { get; private set; }

    /// <summary>Returns a glyph from the cache, or rasterises it. Sizes and shifts are rounded to quarters of a pixel.</summary>
    /// <param name="shift">The offset to the right, as a fraction of a pixel.</param>
    public Glyph Find(FontFace face, int glyph, float pixels, float outline, float shift = 0)
    {
        var key = new Key(face.Id, glyph, (int)(pixels * 4 + 0.5f), (int)(outline * 4 + 0.5f), (int)(shift * 4));
        if (glyphs.TryGetValue(key, out var known)) return known;
        var picture = face.Rasterise(glyph, key.Size / 4f, key.Shift / 4f).Grow(key.Outline / 4f);
        return glyphs[key] = picture.Width == 0 ? default : Store(picture);
    }

    private Glyph Store(GlyphPicture picture)
    {
        if (begun > 0 && pages[begun - 1].TryAdd(picture, out var glyph)) return glyph;
        if (begun == MostPages)
        {
            // Create new pages, because quads of this frame and windows that are fading out still use the old pages.
            pages.Clear();
            DropAll();
        }

        if (begun == pages.Count) pages.Add(new());
        else pages[begun].Empty();
        return pages[begun++].TryAdd(picture, out glyph) ? glyph : default;
    }

    /// <summary>
    /// Drops all glyphs but keeps the pages. Otherwise, resizing the window would create new textures in every frame and fill the memory.
    /// </summary>
    private void DropAll()
    {
        glyphs.Clear();
        begun = 0;
        Version++;
    }

    private readonly record struct Key(int Face, int Glyph, int Size, int Outline, int Shift);
}

/// <summary>A texture that is filled with glyphs in rows, from top to bottom.</summary>
internal sealed class GlyphPage
{
    /// <summary>The size of a page, in pixels. Creating a larger page would visibly delay the frame that needs it.</summary>
    private const int Width = 1024, Height = 512;

    private const int Gap = 1;
    private readonly byte[] pixels = new byte[Width * Height * 4];
    private readonly Texture texture;
    private int x = Gap, y = Gap, rowHeight;

    public GlyphPage() => texture = new("glyphs", Width, Height, () => pixels);

    public void Empty()
    {
        (x, y, rowHeight) = (Gap, Gap, 0);
        Array.Clear(pixels);
        texture.MarkChanged(0, Height);
    }

    public bool TryAdd(in GlyphPicture picture, out Glyph glyph)
    {
        glyph = default;
        if (x + picture.Width + Gap > Width) (x, y, rowHeight) = (Gap, y + rowHeight + Gap, 0);
        if (x + picture.Width + Gap > Width || y + picture.Height + Gap > Height) return false;
        Write(picture);
        var (from, size) = (new Vector2(x, y), new Vector2(Width, Height));
        glyph = new(texture, from / size, (from + new Vector2(picture.Width, picture.Height)) / size,
            picture.Left, picture.Bottom, picture.Width, picture.Height);
        x += picture.Width + Gap;
        rowHeight = Math.Max(rowHeight, picture.Height);
        return true;
    }

    /// <summary>Writes the glyph into the texture as white pixels that are premultiplied by their coverage.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Write(in GlyphPicture picture)
    {
        var target = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (var row = 0; row < picture.Height; row++)
        {
            var from = picture.Coverage.AsSpan(row * picture.Width, picture.Width);
            var to = target.Slice((y + row) * Width + x, picture.Width);
            for (var i = 0; i < from.Length; i++) to[i] = from[i] * 0x01010101u;
        }

        texture.MarkChanged(y, y + picture.Height);
    }
}
