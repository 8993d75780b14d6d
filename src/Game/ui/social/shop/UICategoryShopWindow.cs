using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UICategoryShopWindow : UILobbyWindowBase
{
    public ShopDisplayCategory displayCategory;
}
