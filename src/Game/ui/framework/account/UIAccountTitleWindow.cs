namespace Karvex.UI.Window;

public sealed class UIAccountTitleWindow : UILobbyWindowBase;
