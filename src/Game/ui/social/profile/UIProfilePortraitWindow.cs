namespace Karvex.UI.Window;

public sealed class UIProfilePortraitWindow : UILobbyWindowBase;
