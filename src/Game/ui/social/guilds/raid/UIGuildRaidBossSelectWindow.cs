namespace Karvex.UI.Window;

public sealed class UIGuildRaidBossSelectWindow : UILobbyWindowBase;
