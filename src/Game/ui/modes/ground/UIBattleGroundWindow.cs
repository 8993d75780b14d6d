namespace Karvex.UI.Window;

public sealed class UIBattleGroundWindow : UILobbyWindowBase;
