namespace Engine;

/// <summary>
/// An index of content files, and everything that has been read from them. Tests share a library among all their worlds, so that
/// nothing is read twice. The files of a library must not change. A world that needs other files uses a new library.
/// </summary>
public sealed class ContentLibrary(ContentIndex index)
{
    public ContentIndex Index { get; } = index;

    internal Dictionary<(string Path, Type Kind), LoadedAsset> Assets { get; } = [];

    /// <summary>The files that couldn't be read, with the time of their last change. Once a file has changed, it is read again.</summary>
    internal Dictionary<(string Path, Type Kind), DateTime> Damaged { get; } = [];

    /// <summary>The templates, by the path of their file.</summary>
    internal Dictionary<string, Template> Templates { get; } = [];

    internal Theme? Theme { get; set; }
}

internal sealed class LoadedAsset(object asset)
{
    public object Asset { get; } = asset;

    /// <summary>Whether the asset was loaded permanently, so that releasing a handle doesn't remove it.</summary>
    public bool IsKept { get; set; }
}
