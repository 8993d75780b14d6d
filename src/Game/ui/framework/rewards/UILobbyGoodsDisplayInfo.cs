using Karvex.Misc;

namespace Karvex.UI;

public enum UILobbyGoodsDisplayType { Goods, Item, EntranceDailyDungeonGold, EntranceDailyDungeonArtifact, EntranceDailyDungeonExclusiveWeapon }

/// <summary>An entry of the goods bar. Goods such as gold get their icon from their type. All other entries need an icon name.</summary>
public sealed class UILobbyGoodsDisplayInfo
{
    public GoodsType goodsType;
    public UILobbyGoodsDisplayType displayType;
    public int count;
    public int itemId;
    public string iconName = "";
    public string atlasName = "";
    public DailyDungeonType dailyDungeonType;
}
