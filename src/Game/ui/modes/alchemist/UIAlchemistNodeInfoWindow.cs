namespace Karvex.UI.Window;

public sealed class UIAlchemistNodeInfoWindow : UILobbyWindowBase;
