using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Which file stands behind which key. Keys come from tables and servers: they are only ever looked up here, never joined
/// to a path, so that ".." is simply an unknown key.
/// </summary>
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

    /// <summary>Rises whenever files may have come, gone or changed.</summary>
    public int Version { get; private set; }

    /// <summary>Lays a folder over those before it: where both have a key, the new one's file counts.</summary>
    public void Add(string folder)
    {
        folders.Add(folder);
        var rules = Path.Combine(folder, ContentRules.FileName);
        if (File.Exists(rules)) Rules.Read(rules);
        Scan(folder);
    }

    /// <summary>Looks into all folders again.</summary>
    public void Refresh()
    {
        files.Clear();
        foreach (var folder in folders) Scan(folder);
    }

    public bool TryFind(string key, [NotNullWhen(true)] out ContentFile? file) => files.TryGetValue(key, out file);

    /// <summary>In the order of their text, so that every machine lists them alike.</summary>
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
