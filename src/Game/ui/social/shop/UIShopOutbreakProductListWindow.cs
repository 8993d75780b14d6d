namespace Karvex.UI.Window;

public sealed class UIShopOutbreakProductListWindow : UILobbyWindowBase;
