namespace Karvex.UI.Window;

public sealed class UIMailWindow : UILobbyWindowBase;
