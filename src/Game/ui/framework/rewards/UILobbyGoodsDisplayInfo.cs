using Karvex.Misc;

namespace Karvex.UI;

public enum UILobbyGoodsDisplayType { Goods, Item, EntranceDailyDungeonGold, EntranceDailyDungeonArtifact, EntranceDailyDungeonExclusiveWeapon }

/// <summary>An entry of the goods bar, such as gold or an item.</summary>
public sealed class UILobbyGoodsDisplayInfo
{
    public GoodsType goodsType;
    public UILobbyGoodsDisplayType displayType;
    public int count;
    public int itemId;

    /// <summary>The icon's name. Not needed for currencies such as gold, because their type determines the icon.</summary>
    public string iconName = "";
    public string atlasName = "";
    public DailyDungeonType dailyDungeonType;
}
