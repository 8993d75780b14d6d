using Engine;

namespace Karvex.Tools.Content.Check;

/// <summary>The content files, and which of them the tables use.</summary>
internal sealed class AssetFiles
{
    private readonly ContentIndex index = new(ContentFolders.Find());
    private readonly Dictionary<string, AtlasFile?> atlases = [];
    private HashSet<string>? names;
    private readonly HashSet<string> folders = [];
    private readonly HashSet<string> used = [];

    public bool HasSprite(string atlas, string sprite)
    {
        used.Add(atlas + "/" + sprite);
        return Atlas(atlas)?.Sprites.ContainsKey(sprite) == true;
    }

    public bool Has(string folder, string name)
    {
        folders.Add(folder);
        used.Add(folder + name);
        return index.TryFind(folder + name, out _);
    }

    /// <summary>Whether any atlas or folder contains a sprite, template or sound with this name or key.</summary>
    public bool Know(string name) =>
        (names ??= [.. index.Keys.Select(NameOf), .. AllAtlases().SelectMany(atlas => atlas.Sprites.Keys)]).Contains(Path.GetFileName(name));

    public IEnumerable<string> KeysBelow(string folder) => index.Keys.Where(key => key.StartsWith(folder, StringComparison.Ordinal));

    public string? PathOf(string key) => index.TryFind(key, out var file) ? file.Path : null;

    /// <summary>Returns sprites that no table uses, and unused files in folders that the tables refer to.</summary>
    public IEnumerable<(string File, string Name)> Unused() =>
        (from atlas in AtlasNames()
         from sprite in Atlas(atlas)?.Sprites.Keys ?? []
         where !used.Contains(atlas + "/" + sprite)
         select ($"content/art/{atlas}.recipe", sprite))
        .Concat(
            from key in index.Keys
            where folders.Contains(key[..(key.LastIndexOf('/') + 1)]) && !used.Contains(key)
            select ($"content/{key}", Path.GetFileNameWithoutExtension(key)));

    private IEnumerable<AtlasFile> AllAtlases() => AtlasNames().Select(Atlas).OfType<AtlasFile>();

    private List<string> AtlasNames() => [.. KeysBelow(ContentKeys.Atlas("")).Where(key => !Path.HasExtension(key)).Select(key => Path.GetFileName(key))];

    /// <summary>Returns the name that tables and code use: with its extension for a sound, without it for everything else.</summary>
    private static string NameOf(string key) =>
        key.EndsWith(".wav", StringComparison.Ordinal) ? Path.GetFileName(key) : Path.GetFileNameWithoutExtension(key);

    private AtlasFile? Atlas(string name)
    {
        if (atlases.TryGetValue(name, out var file)) return file;
        file = index.TryFind(ContentKeys.Atlas(name), out var found) ? AtlasFile.Load(found.Path) : null;
        atlases.Add(name, file);
        return file;
    }
}
