namespace Karvex.UI.Window;

public sealed class UIPvPModeWindow : UILobbyWindowBase;
