using Engine;
using Engine.Drawing;

namespace Karvex.Tools.Content.Check;

/// <summary>
/// What lies in the content folders. While a whole kind of asset is still missing, its names are taken on trust
/// and the kind is warned of once.
/// </summary>
internal sealed class AssetFiles(Report report)
{
    private readonly ContentIndex index = new(ContentFolders.Find());
    private readonly Dictionary<string, AtlasFile?> atlases = [];
    private readonly Dictionary<string, bool> folders = [];
    private readonly HashSet<string> used = [];

    public bool HasSprite(string atlas, string sprite)
    {
        if (!atlases.TryGetValue(atlas, out var file))
        {
            file = index.TryFind(ContentKeys.Atlas(atlas), out var found) ? AtlasFile.Load(found.Path) : null;
            if (file == null) report.Warn($"content/art/{atlas}.recipe", 1, "does not exist yet, so its sprites are not checked");
            atlases.Add(atlas, file);
        }
        used.Add(atlas + "/" + sprite);
        return file == null || file.Sprites.ContainsKey(sprite);
    }

    public bool Has(string folder, string name)
    {
        if (!folders.TryGetValue(folder, out var isThere))
        {
            isThere = index.Keys.Any(key => key.StartsWith(folder, StringComparison.Ordinal));
            if (!isThere) report.Warn($"content/{folder}", 1, "does not exist yet, so its files are not checked");
            folders.Add(folder, isThere);
        }
        used.Add(folder + name);
        return !isThere || index.TryFind(folder + name, out _);
    }

    public string? PathOf(string key) => index.TryFind(key, out var file) ? file.Path : null;

    /// <summary>Sprites and files that no table names, in the atlases and folders that tables name at all.</summary>
    public IEnumerable<(string File, string Name)> Unused() =>
        (from atlas in atlases
         where atlas.Value != null
         from sprite in atlas.Value!.Sprites.Keys
         where !used.Contains(atlas.Key + "/" + sprite)
         select ($"content/art/{atlas.Key}.recipe", sprite))
        .Concat(
            from key in index.Keys
            where folders.ContainsKey(key[..(key.LastIndexOf('/') + 1)]) && !used.Contains(key)
            select ($"content/{key}", Path.GetFileNameWithoutExtension(key)));
}
