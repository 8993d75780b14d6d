namespace Karvex.UI.Window;

public sealed class UIPetDrawResultWindow : UILobbyWindowBase;
