namespace Engine;

/// <summary>
/// An index of content files, and a cache of everything that was read from them. Tests share one library between all their worlds, so that
/// no file is read twice. The files of a library must not change. A world that needs other files needs a new library.
/// </summary>
public sealed class ContentLibrary(ContentIndex index)
{
    public ContentIndex Index { get; } = index;

    internal Dictionary<(string Path, Type Kind), LoadedAsset> Assets { get; } = [];

    /// <summary>The files that couldn't be read, with the time of their last change. A file is read again after it has changed.</summary>
    internal Dictionary<(string Path, Type Kind), DateTime> Damaged { get; } = [];

    /// <summary>The templates, by the path of their file.</summary>
    internal Dictionary<string, Template> Templates { get; } = [];

    internal Theme? Theme { get; set; }
}

internal sealed class LoadedAsset(object asset)
{
    public object Asset { get; } = asset;

    /// <summary>Whether the asset stays loaded even after all handles to it have been released.</summary>
    public bool IsKept { get; set; }
}
