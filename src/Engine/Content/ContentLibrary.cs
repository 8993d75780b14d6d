namespace Engine;

/// <summary>An index and a cache of content files. Several worlds can share a library, but its files must not change.</summary>
public sealed class ContentLibrary(ContentIndex index)
{
    public ContentIndex Index { get; } = index;

    internal Dictionary<(string Path, Type Kind), LoadedAsset> Assets { get; } = [];

    /// <summary>The files that couldn't be read, with their modification times. A file is read again after it has changed.</summary>
    internal Dictionary<(string Path, Type Kind), DateTime> Damaged { get; } = [];

    /// <summary>The templates, with their file paths as keys.</summary>
    internal Dictionary<string, Template> Templates { get; } = [];

    internal Theme? Theme { get; set; }
}

internal sealed class LoadedAsset(object asset)
{
    public object Asset { get; } = asset;

    /// <summary>Whether the asset stays loaded even after all handles to it have been released.</summary>
    public bool IsKept { get; set; }
}
