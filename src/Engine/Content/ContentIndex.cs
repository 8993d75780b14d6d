using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Maps content keys to files. Keys never become part of a path, so a key from a server can't reach other files.</summary>
public sealed class ContentIndex
{
    private readonly Dictionary<string, ContentFile> files = new(StringComparer.Ordinal);
    private readonly List<string> folders = [];

    public ContentIndex(params IEnumerable<string> folders)
    {
        foreach (var folder in folders) Add(folder);
    }

    public ContentRules Rules { get; } = new();

    public IReadOnlyList<string> Folders => folders;

    public IReadOnlyCollection<string> Keys => files.Keys;

    /// <summary>A version number that increases whenever this index scans a folder.</summary>
    public int Version { get; private set; }

    /// <summary>Adds a folder. Its files take precedence over files with the same keys in earlier folders.</summary>
    public void Add(string folder)
    {
        folders.Add(folder);
        var rules = Path.Combine(folder, ContentRules.FileName);
        if (File.Exists(rules)) Rules.Read(rules);
        Scan(folder);
    }

    public bool TryFind(string key, [NotNullWhen(true)] out ContentFile? file) => files.TryGetValue(key, out file);

    /// <summary>Returns the keys that have this label, in the same order on every machine.</summary>
    public IReadOnlyList<string> KeysOf(string label)
    {
        var found = new List<string>();
        foreach (var (key, file) in files)
            if (key == file.Key && Rules.LabelOf(key) == label) found.Add(key);
        found.Sort(StringComparer.Ordinal);
        return found;
    }

    private void Scan(string folder)
    {
        Version++;
        var assets = Path.Combine(folder, "Assets");
        if (!Directory.Exists(assets)) return;
        foreach (var path in Directory.EnumerateFiles(assets, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var key = ContentKeys.OfFile(Path.GetRelativePath(folder, path).Replace('\\', '/'));
            var file = new ContentFile(key, path);
            files[key] = file;
            if (Rules.IsFoundByName(key)) files[key[(key.LastIndexOf('/') + 1)..]] = file;
        }
    }
}
