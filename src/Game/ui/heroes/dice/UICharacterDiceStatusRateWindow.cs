namespace Karvex.UI.Window;

public sealed class UICharacterDiceStatusRateWindow : UILobbyWindowBase;
