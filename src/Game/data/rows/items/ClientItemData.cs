using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A stackable item.</summary>
public sealed class ClientItemData
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public string ItemType { get; set { field = value; EItemType = (int)Cell.Enum<ItemType>(value); } } = "";

    /// <summary>The <see cref="Karvex.Misc.ItemType"/> as a number. The table can contain this number instead of the name of the type.</summary>
    public int EItemType { get; set; }

    public string IconName { get; set; } = "";
    public string IconAtlas { get; set; } = "";
}
