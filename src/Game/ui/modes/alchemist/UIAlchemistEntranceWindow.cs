namespace Karvex.UI.Window;

public sealed class UIAlchemistEntranceWindow : UILobbyWindowBase;
