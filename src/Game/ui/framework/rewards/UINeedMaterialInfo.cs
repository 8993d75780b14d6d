using Karvex.Misc;

namespace Karvex.UI;

/// <summary>One part of a price, and the amount of it that the player has.</summary>
public sealed class UINeedMaterialInfo
{
    public int needCount;
    public int curCount;
    public string iconName = "";
    public string atlasName = "";
    public GoodsType goodsType;
    public UILobbyGoodsDisplayType displayType;
}
