namespace Karvex.UI.Window;

public sealed class UIDispatchRewardRateWindow : UILobbyWindowBase;
