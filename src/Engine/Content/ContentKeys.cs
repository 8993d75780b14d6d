namespace Engine;

/// <summary>
/// Content is addressed by keys: folder + name + ending, exact in every letter. The ending of a key tells what the asset is;
/// the file behind it may have another one.
/// </summary>
public static class ContentKeys
{
    public const string Template = ".prefab";
    public const string DataAsset = ".asset";
    public const string Font = ".asset";
    public const string Scene = ".scene";
    public const string Sound = ".wav";

    /// <summary>The atlas of that name; its key has no ending.</summary>
    public static string Atlas(string name) => "Assets/Images/Atlas/" + name;

    /// <summary>The key of a file, given by its path below the content folder, with "/" between the names.</summary>
    public static string OfFile(string path)
    {
        var ending = Path.GetExtension(path);
        var keyEnding = ending switch
        {
            ".ogg" => Sound,
            ".ttf" or ".otf" => Font,
            ".atlas" => "",
            _ => ending,
        };
        return string.Concat(path.AsSpan(0, path.Length - ending.Length), keyEnding);
    }
}
