namespace Karvex.UI.Window;

public sealed class UISeasonPassPurchaseWindow : UILobbyWindowBase
{
    public int productId;
}
