namespace Karvex.UI.Window;

public sealed class UIAlchemistMapWindow : UILobbyWindowBase;
