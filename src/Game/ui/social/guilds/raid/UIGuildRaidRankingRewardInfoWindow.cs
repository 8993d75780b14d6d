namespace Karvex.UI.Window;

public sealed class UIGuildRaidRankingRewardInfoWindow : UILobbyWindowBase;
