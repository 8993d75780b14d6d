namespace Karvex.UI.Window;

public sealed class UIBattleGroundClearWindow : UIBattleWindowBase;
