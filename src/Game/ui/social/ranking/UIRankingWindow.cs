namespace Karvex.UI.Window;

public sealed class UIRankingWindow : UILobbyWindowBase;
