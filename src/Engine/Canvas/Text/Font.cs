namespace Engine.UI;

/// <summary>A font file with others behind it, which help out with characters that it has not.</summary>
public sealed class Font(FontFace face) : IAsset<Font>
{
    private readonly Dictionary<int, (FontFace, int)> found = [];
    private Font[] fallbacks = [];

    public string Name => Face.Name;

    public FontFace Face { get; } = face;

    /// <summary>Asked in this order; those behind a fallback are not asked.</summary>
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

    /// <summary>Rises when the fallbacks of any font change: texts must be laid out again.</summary>
    public static int Changes { get; private set; }

    public static bool CanRead(string fileEnding) => fileEnding is ".ttf" or ".otf";

    /// <summary>Words that lines must not cut may stand beside it, one a line, in a text of the same name.</summary>
    public static Font Read(ContentFile file, ContentSystem content)
    {
        var words = content.Load<TextAsset>(Path.ChangeExtension(file.Key, ".txt"));
        return new(new FontFace(file.Name, file.ReadBytes()) { Words = words?.Text.Split('\n', StringSplitOptions.TrimEntries) ?? [] });
    }

    /// <summary>It or one of those behind it can show the character.</summary>
    public bool Has(int character) => Find(character).Glyph != 0;

    /// <summary>The face that has the character, and its glyph there; the own face's box for one that none has.</summary>
    public (FontFace Face, int Glyph) Find(int character)
    {
        if (found.TryGetValue(character, out var known)) return known;
        var (face, glyph) = (Face, Face.GlyphOf(character));
        for (var i = 0; glyph == 0 && i < fallbacks.Length; i++)
            if (fallbacks[i].Face.GlyphOf(character) is > 0 and var there) (face, glyph) = (fallbacks[i].Face, there);
        return found[character] = (face, glyph);
    }
}
