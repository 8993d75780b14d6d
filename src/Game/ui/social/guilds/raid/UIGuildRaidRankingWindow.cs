namespace Karvex.UI.Window;

public sealed class UIGuildRaidRankingWindow : UILobbyWindowBase;
