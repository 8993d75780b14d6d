namespace Karvex.UI.Window;

public sealed class UIBattleModeWindow : UILobbyWindowBase;
