namespace Karvex.UI.Window;

public sealed class UISeasonPassWindow : UILobbyWindowBase;
