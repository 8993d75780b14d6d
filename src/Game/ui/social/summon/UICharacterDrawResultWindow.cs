namespace Karvex.UI.Window;

public sealed class UICharacterDrawResultWindow : UILobbyWindowBase;
