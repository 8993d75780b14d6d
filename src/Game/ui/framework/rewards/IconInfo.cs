namespace Karvex.Misc;

/// <summary>The icon, background and name of a reward.</summary>
public sealed class IconInfo
{
    public string iconName = "";
    public string atlasName = "";
    public string nameKey = "";
    public string characterThumbnail = "";
    public string bgName = "";
}
