namespace Karvex.UI.Window;

public sealed class UIChangeNicknameWindow : UILobbyWindowBase;
