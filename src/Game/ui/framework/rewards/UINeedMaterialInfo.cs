using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A currency or item in a price: the required amount, and the amount that the player has.</summary>
public sealed class UINeedMaterialInfo
{
    public int needCount;
    public int curCount;
    public string iconName = "";
    public string atlasName = "";
    public GoodsType goodsType;
    public UILobbyGoodsDisplayType displayType;
}
