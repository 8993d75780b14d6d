namespace Karvex.UI.Window;

public sealed class UIGuildRaidWindow : UILobbyWindowBase;
