using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine.UI;

/// <summary>One font file, with the widths and shapes of its characters. Lengths are fractions of the em.</summary>
public sealed unsafe class FontFace
{
    private static int lastId;
    private readonly stbtt_fontinfo info;
    private readonly float em;
    private readonly Dictionary<(int, int), float> kerning = [];
    private readonly Dictionary<int, float> advances = [];

    public FontFace(string name, byte[] file)
    {
        Name = name;
        info = (IsWhole(file) ? CreateFont(file, 0) : null) ?? throw new InvalidDataException($"{name} is no font that can be read; expected TrueType or OpenType.");
        em = stbtt_ScaleForMappingEmToPixels(info, 1);
        int x0, y0, x1, y1;
        CapHeight = stbtt_GetCodepointBox(info, 'H', &x0, &y0, &x1, &y1) != 0 ? y1 * em : 0.7f;
    }

    public int Id { get; } = ++lastId;

    public string Name { get; }

    /// <summary>The words of the font's script, or null if the script has spaces between words.</summary>
    internal WordList? Words { get; init; }

    /// <summary>The height of a capital letter above the baseline.</summary>
    public float CapHeight { get; }

    /// <summary>Returns the glyph of a character, or 0 if the font doesn't contain the character.</summary>
    public int GlyphOf(int character) => stbtt_FindGlyphIndex(info, character);

    public float Advance(int glyph)
    {
        if (advances.TryGetValue(glyph, out var known)) return known;
        int width, bearing;
        stbtt_GetGlyphHMetrics(info, glyph, &width, &bearing);
        return advances[glyph] = width * em;
    }

    public float Kerning(int glyph, int next)
    {
        if (kerning.TryGetValue((glyph, next), out var known)) return known;
        return kerning[(glyph, next)] = stbtt_GetGlyphKernAdvance(info, glyph, next) * em;
    }

    /// <summary>Rasterises a glyph and returns the coverage of each pixel, from 0 to 255.</summary>
    /// <param name="pixels">The size of the em in pixels.</param>
    /// <param name="shift">The offset to the right, as a fraction of a pixel.</param>
    public GlyphPicture Rasterise(int glyph, float pixels, float shift)
    {
        var scale = em * pixels;
        int x0, y0, x1, y1;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, scale, scale, shift, 0, &x0, &y0, &x1, &y1);
        var (width, height) = (x1 - x0, y1 - y0);
        if (width <= 0 || height <= 0) return new([], 0, 0, 0, 0);
        var coverage = new byte[width * height];
        fixed (byte* start = coverage) stbtt_MakeGlyphBitmapSubpixel(info, start, width, height, width, scale, scale, shift, 0, glyph);
        return new(coverage, width, height, x0, -y1);
    }

    /// <summary>
    /// Whether the offsets and checksums of all tables are correct. The font library would read beyond the end of a broken file.
    /// </summary>
    private static bool IsWhole(ReadOnlySpan<byte> file)
    {
        // The file begins with a list of tables: name, checksum, offset, length.
        const int ListStart = 12, EntryBytes = 16;
        if (file.Length < ListStart) return false;
        var count = BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
        if (file.Length < ListStart + count * EntryBytes) return false;
        for (var entry = file.Slice(ListStart, count * EntryBytes); entry.Length > 0; entry = entry[EntryBytes..])
        {
            var (start, length) = (BinaryPrimitives.ReadUInt32BigEndian(entry[8..]), BinaryPrimitives.ReadUInt32BigEndian(entry[12..]));
            if ((long)start + length > file.Length) return false;
            var sum = SumOf(file.Slice((int)start, (int)length));
            // Subtract the checksum adjustment in this table, because it was added after the checksum had been calculated.
            if (entry.StartsWith("head"u8) && length >= 12) sum -= BinaryPrimitives.ReadUInt32BigEndian(file[((int)start + 8)..]);
            if (sum != BinaryPrimitives.ReadUInt32BigEndian(entry[4..])) return false;
        }

        return true;
    }

    /// <summary>Returns the sum of the table's bytes, read as 32-bit big-endian numbers. The last number is padded with zeros.</summary>
    private static uint SumOf(ReadOnlySpan<byte> table)
    {
        var sum = 0u;
        for (; table.Length >= 4; table = table[4..]) sum += BinaryPrimitives.ReadUInt32BigEndian(table);
        for (var i = 0; i < table.Length; i++) sum += (uint)table[i] << (24 - 8 * i);
        return sum;
    }
}

/// <summary>A rasterised glyph, top row first.</summary>
/// <param name="Left">The distance from the pen position to the left edge, in pixels.</param>
/// <param name="Bottom">The height of the bottom edge above the baseline, in pixels.</param>
public readonly record struct GlyphPicture(byte[] Coverage, int Width, int Height, int Left, int Bottom)
{
    /// <summary>Returns the glyph thickened by a round pen with this radius in pixels. Used for outlines.</summary>
    public GlyphPicture Grow(float radius)
    {
        if (Width == 0 || radius <= 0) return this;
        var reach = (int)MathF.Ceiling(radius);
        var (width, height) = (Width + 2 * reach, Height + 2 * reach);
        var grown = new byte[width * height];
        for (var dy = -reach; dy <= reach; dy++)
        {
            for (var dx = -reach; dx <= reach; dx++)
            {
                var weight = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (weight > 0) Stamp(grown, width, reach + dx, reach + dy, (byte)(weight * 255));
            }
        }

        return new(grown, width, height, Left - reach, Bottom - reach);
    }

    /// <summary>Copies the glyph into a larger picture at an offset, and keeps the higher coverage of each pixel.</summary>
    // The compiler must optimise this method before its first call, because slow code would delay the first frame of a window.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Stamp(byte[] target, int targetWidth, int x, int y, byte most)
    {
        var limit = new Vector<byte>(most);
        for (var row = 0; row < Height; row++)
        {
            var from = Coverage.AsSpan(row * Width, Width);
            var to = target.AsSpan((row + y) * targetWidth + x, Width);
            var i = 0;
            for (; i <= Width - Vector<byte>.Count; i += Vector<byte>.Count)
                Vector.Max(new Vector<byte>(to[i..]), Vector.Min(new Vector<byte>(from[i..]), limit)).CopyTo(to[i..]);
            for (; i < Width; i++) to[i] = Math.Max(to[i], Math.Min(from[i], most));
        }
    }
}
