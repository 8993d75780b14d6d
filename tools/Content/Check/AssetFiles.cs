using Engine;

namespace Karvex.Tools.Content.Check;

/// <summary>What lies in the content folders, and which of it the tables name.</summary>
internal sealed class AssetFiles(Report report)
{
    /// <summary>Folders that are still being filled: a name missing there is a warning. Take a folder out once it is complete.</summary>
    private static readonly string[] Unfinished =
        ["Assets/Prefabs/Battle/", "Assets/Prefabs/Battle/Projectile/", "Assets/Prefabs/Battle/VisualEffect/", "Assets/Scenes/"];

    private readonly ContentIndex index = new(ContentFolders.Find());
    private readonly Dictionary<string, AtlasFile?> atlases = [];
    private readonly HashSet<string> folders = [];
    private readonly HashSet<string> used = [];

    public bool HasSprite(string atlas, string sprite)
    {
        if (!atlases.TryGetValue(atlas, out var file))
        {
            file = index.TryFind(ContentKeys.Atlas(atlas), out var found) ? AtlasFile.Load(found.Path) : null;
            atlases.Add(atlas, file);
        }
        used.Add(atlas + "/" + sprite);
        return file != null && file.Sprites.ContainsKey(sprite);
    }

    public bool Has(string folder, string name)
    {
        folders.Add(folder);
        used.Add(folder + name);
        if (index.TryFind(folder + name, out _)) return true;
        if (!Unfinished.Contains(folder)) return false;
        report.Warn($"content/{folder}{name}", 1, "does not exist yet");
        return true;
    }

    public IEnumerable<string> KeysBelow(string folder) => index.Keys.Where(key => key.StartsWith(folder, StringComparison.Ordinal));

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
            where folders.Contains(key[..(key.LastIndexOf('/') + 1)]) && !used.Contains(key)
            select ($"content/{key}", Path.GetFileNameWithoutExtension(key)));
}
