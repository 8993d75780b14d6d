namespace Engine.UI;

/// <summary>A font, and the fallback fonts for characters that it doesn't contain.</summary>
public sealed class Font(FontFace face) : IAsset<Font>
{
    private readonly Dictionary<int, (FontFace, int)> found = [];
    private Font[] fallbacks = [];

    public string Name => Face.Name;

    public FontFace Face { get; } = face;

    /// <summary>The fallback fonts, in the order in which they are searched. The fallbacks of these fonts are not searched.</summary>
    public IReadOnlyList<Font> Fallbacks
    {
        get => fallbacks;
        set
        {
            fallbacks = [.. value];
            found.Clear();
            Changes++;
        }
    }

    /// <summary>
    /// A version number that increases when the fallbacks of any font change, because all texts must then be laid out again.
    /// </summary>
    public static int Changes { get; private set; }

    public static bool CanRead(string fileEnding) => fileEnding is ".ttf" or ".otf";

    /// <summary>Reads a font. An optional text file with the same name contains its <see cref="FontFace.Words"/>, one per line.</summary>
    public static Font Read(ContentFile file, ContentSystem content)
    {
        var words = content.Load<TextAsset>(Path.ChangeExtension(file.Key, ".txt"));
        return new(new FontFace(file.Name, file.ReadBytes()) { Words = words == null ? null : new(words.Text.Split('\n', StringSplitOptions.TrimEntries)) });
    }

    /// <summary>Whether the font or one of its fallbacks can show the character.</summary>
    public bool Has(int character) => Find(character).Glyph != 0;

    /// <summary>
    /// Finds a character in this font or its fallbacks. If no font contains it, returns the glyph for missing characters.
    /// </summary>
    public (FontFace Face, int Glyph) Find(int character)
    {
        if (found.TryGetValue(character, out var known)) return known;
        var (face, glyph) = (Face, Face.GlyphOf(character));
        for (var i = 0; glyph == 0 && i < fallbacks.Length; i++)
            if (fallbacks[i].Face.GlyphOf(character) is > 0 and var there) (face, glyph) = (fallbacks[i].Face, there);
        return found[character] = (face, glyph);
    }
}
