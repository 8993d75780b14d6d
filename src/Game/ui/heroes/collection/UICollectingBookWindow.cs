namespace Karvex.UI.Window;

public sealed class UICollectingBookWindow : UILobbyWindowBase;
