namespace Engine;

/// <summary>Builds content keys, which are case-sensitive. The file of a key can have another extension than the key.</summary>
public static class ContentKeys
{
    public const string Template = ".prefab";
    public const string DataAsset = ".asset";
    public const string Font = ".asset";
    public const string Scene = ".scene";
    public const string Sound = ".wav";

    /// <summary>Returns the key of the atlas with this name. Keys of atlases have no extension.</summary>
    public static string Atlas(string name) => "Assets/Images/Atlas/" + name;

    /// <summary>Returns the key of a file, given its path relative to the content folder with "/" as separator.</summary>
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
