namespace Karvex.UI.Window;

public sealed class UIServerAnnouncementWindow : UILobbyWindowBase;
