namespace Karvex.UI.Window;

public sealed class UIInfiniteTowerWindow : UILobbyWindowBase;
