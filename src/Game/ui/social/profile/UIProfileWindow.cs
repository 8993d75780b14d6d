namespace Karvex.UI.Window;

public sealed class UIProfileWindow : UILobbyWindowBase;
