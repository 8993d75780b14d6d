using System.Globalization;

namespace Engine;

/// <summary>The position of a sprite in an atlas, in pixels from the top left corner of the page.</summary>
/// <param name="Page">The index of the page in <see cref="AtlasFile.Pages"/>.</param>
/// <param name="PivotX">The horizontal position of the <see cref="Sprite.Pivot"/>, from 0 (left) to 1 (right).</param>
/// <param name="PivotY">The vertical position of the pivot, from 0 (bottom) to 1 (top).</param>
/// <param name="Border">The borders that keep their width when the sprite is stretched, or all zero.</param>
public sealed record AtlasSprite(
    string Name, int Page, int X, int Y, int Width, int Height, float PivotX, float PivotY, Borders Border)
{
    /// <summary>The next part of the same picture, or null. Large pictures are split to leave out empty areas.</summary>
    public AtlasSprite? Rest { get; init; }
}

/// <param name="File">The name of the page's picture file, which is in the same folder as the index file.</param>
public sealed record AtlasPage(string File, int Width, int Height);

/// <summary>The index of a sprite atlas. The format is described in docs/content.md.</summary>
public sealed class AtlasFile
{
    public required float PixelsPerUnit { get; init; }

    /// <summary>The pages of the atlas. A page is only loaded when it is needed.</summary>
    public required IReadOnlyList<AtlasPage> Pages { get; init; }

    public required IReadOnlyDictionary<string, AtlasSprite> Sprites { get; init; }

    public static AtlasFile Load(string path) => Parse(File.ReadLines(path), path);

    public static AtlasFile Parse(IEnumerable<string> lines, string source)
    {
        var pixelsPerUnit = 100f;
        var pages = new List<AtlasPage>();
        var sprites = new Dictionary<string, AtlasSprite>(StringComparer.Ordinal);
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            try
            {
                switch (words)
                {
                    case []: break;
                    case ["unit", var unit]: pixelsPerUnit = Real(unit); break;
                    case ["page", var file, var width, var height]: pages.Add(new AtlasPage(file, Whole(width), Whole(height))); break;
                    default: sprites[words[0]] = ReadSprite(words, pages.Count - 1) with { Rest = sprites.GetValueOrDefault(words[0]) }; break;
                }
            }
            catch (Exception e) when (e is FormatException or ArgumentException)
            {
                throw new InvalidDataException($"{source}:{number}: '{line}' is no atlas line: {e.Message}", e);
            }
        }
        return new AtlasFile { PixelsPerUnit = pixelsPerUnit, Pages = pages, Sprites = sprites };
    }

    private static AtlasSprite ReadSprite(string[] words, int page)
    {
        if (words.Length != 11 || page < 0)
            throw new FormatException("expected a name and ten numbers, after a page line");
        return new AtlasSprite(
            words[0], page, Whole(words[1]), Whole(words[2]), Whole(words[3]), Whole(words[4]), Real(words[5]), Real(words[6]),
            new Borders(Whole(words[7]), Whole(words[8]), Whole(words[9]), Whole(words[10])));
    }

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static float Real(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
