namespace Karvex.UI.Window;

public sealed class UIBattleOptionWindow : UIBattleWindowBase;
