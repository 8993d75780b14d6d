namespace Karvex.UI.Window;

public sealed class UIOfflineModeWindow : UILobbyWindowBase;
