namespace Karvex.UI.Window;

public sealed class UIGuildConfigWindow : UILobbyWindowBase;
