using System.Collections;
using System.Text;
using Engine;
using Engine.UI;

namespace Karvex.LocalServer.Content;

/// <summary>The characters that the game's fonts contain. Clients draw all others as boxes, so different names could look the same.</summary>
internal sealed class FontCharacters(ContentIndex content)
{
    private readonly Lazy<BitArray> characters = new(() => Read(content));

    public bool Contains(Rune character) => character.IsBmp && characters.Value[character.Value];

    private static BitArray Read(ContentIndex content)
    {
        List<FontFace> fonts = [];
        foreach (var key in content.Keys)
            if (content.TryFind(key, out var file) && key == file.Key && Font.CanRead(file.Ending))
                fonts.Add(new FontFace(file.Name, file.ReadBytes()));
        var characters = new BitArray(char.MaxValue + 1);
        for (var i = 0; i < characters.Length; i++) characters[i] = fonts.Exists(font => font.GlyphOf(i) != 0);
        return characters;
    }
}
