namespace Karvex.UI.Window;

public sealed class UIFriendWindow : UILobbyWindowBase;
