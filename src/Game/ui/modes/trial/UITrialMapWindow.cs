namespace Karvex.UI.Window;

public sealed class UITrialMapWindow : UILobbyWindowBase;
