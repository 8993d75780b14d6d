namespace Karvex.UI.Window;

public sealed class UIGuildRaidRewardInfoWindow : UILobbyWindowBase;
