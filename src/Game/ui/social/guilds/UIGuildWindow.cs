namespace Karvex.UI.Window;

public sealed class UIGuildWindow : UILobbyWindowBase;
