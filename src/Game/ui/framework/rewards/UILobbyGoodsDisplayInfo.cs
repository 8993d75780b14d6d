using Karvex.Misc;

namespace Karvex.UI;

public enum UILobbyGoodsDisplayType { Goods, Item, EntranceDailyDungeonGold, EntranceDailyDungeonArtifact, EntranceDailyDungeonExclusiveWeapon }

/// <summary>One entry of the goods bar. Only goods have an icon of their own.</summary>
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
