namespace Karvex.UI.Window;

public sealed class UIShopConfirmWindow : UICommonWindowBase
{
    public int productId;
}
