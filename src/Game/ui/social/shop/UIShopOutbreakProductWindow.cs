using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIShopOutbreakProductWindow : UILobbyWindowBase
{
    public int productId;
    public ShopOutbreakType outBreakType;
}
