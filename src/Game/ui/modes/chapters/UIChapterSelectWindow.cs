namespace Karvex.UI.Window;

public sealed class UIChapterSelectWindow : UILobbyWindowBase;
