namespace Karvex.Misc;

/// <summary>How a kind of reward looks and what it is called.</summary>
public sealed class IconInfo
{
    public string iconName = "";
    public string atlasName = "";
    public string nameKey = "";
    public string characterThumbnail = "";
    public string bgName = "";
}
