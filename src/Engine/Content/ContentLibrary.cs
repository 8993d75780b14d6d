namespace Engine;

/// <summary>
/// An index of files with all that has been read from them. Tests give one to all their worlds, so that nothing is read twice.
/// Nobody changes its files: a world that needs others takes a new one.
/// </summary>
public sealed class ContentLibrary(ContentIndex index)
{
    public ContentIndex Index { get; } = index;

    internal Dictionary<(string Path, Type Kind), LoadedAsset> Assets { get; } = [];

    /// <summary>Files that could not be read, and when they were written: once they are mended they can.</summary>
    internal Dictionary<(string Path, Type Kind), DateTime> Damaged { get; } = [];

    /// <summary>By the path of their file.</summary>
    internal Dictionary<string, Template> Templates { get; } = [];

    internal Theme? Theme { get; set; }
}

internal sealed class LoadedAsset(object asset)
{
    public object Asset { get; } = asset;

    /// <summary>Somebody has loaded it to stay.</summary>
    public bool IsKept { get; set; }
}
