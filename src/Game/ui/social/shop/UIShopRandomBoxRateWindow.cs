namespace Karvex.UI.Window;

public sealed class UIShopRandomBoxRateWindow : UILobbyWindowBase
{
    public int boxId;
}
