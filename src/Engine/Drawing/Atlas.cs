/*
 * Turns an atlas index into sprites that can be looked up by name. ContentSystem checks CanRead
 * before it calls Read, which parses the index, opens its pages and builds sprites that share
 * those textures. A missing page throws InvalidDataException, so the whole atlas fails to load.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A collection of named sprites. A page of the atlas is only read when it is needed.</summary>
public sealed class Atlas(string name, IReadOnlyDictionary<string, Sprite> sprites) : IAsset<Atlas>
{
    public string Name { get; } = name;

    public IReadOnlyDictionary<string, Sprite> Sprites { get; } = sprites;

    public bool TryFind(string spriteName, [NotNullWhen(true)] out Sprite? sprite) => Sprites.TryGetValue(spriteName, out sprite);

    public static bool CanRead(string fileEnding) => fileEnding == ".atlas";

    public static Atlas Read(ContentFile file, ContentSystem content)
    {
        var index = AtlasFile.Load(file.Path);
        // Keeps the last slash, so "a/b" gives "a/". Without a slash, LastIndexOf returns -1 and
        // the folder is empty.
        var folder = file.Key[..(file.Key.LastIndexOf('/') + 1)];
        // Keep the index order, because sprites refer to pages by position.
        var pages = index.Pages.Select(page => ReadPage(file, page, folder, content)).ToList();
        return new Atlas(file.Name, index.Sprites.Values.ToDictionary(s => s.Name, MakeSprite, StringComparer.Ordinal));

        // Recurses through Rest, so parts of a split picture may lie on different pages.
        Sprite MakeSprite(AtlasSprite s) => new(s.Name, pages[s.Page], s.X, s.Y, s.Width, s.Height)
        {
            Borders = s.Border,
            Pivot = new(s.PivotX, s.PivotY),
            PixelsPerUnit = index.PixelsPerUnit,
            Rest = s.Rest == null ? null : MakeSprite(s.Rest),
        };
    }

    private static Texture ReadPage(ContentFile atlas, AtlasPage page, string folder, ContentSystem content) =>
        content.Index.TryFind(folder + page.File, out var file)
            ? PngFile.Open(file, page.Width, page.Height, isPremultiplied: true)
            : throw new InvalidDataException($"{atlas.Path}: page '{folder + page.File}' does not exist.");
}
