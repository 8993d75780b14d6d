namespace Karvex.UI.Window;

public sealed class UIBuyEntrancePointWindow : UILobbyWindowBase;
