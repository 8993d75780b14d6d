using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIShopWindow : UILobbyWindowBase
{
    public ShopDisplayCategory reserveShopDisplayCategory;
}
