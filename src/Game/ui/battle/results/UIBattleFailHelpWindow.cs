namespace Karvex.UI.Window;

public sealed class UIBattleFailHelpWindow : UIBattleWindowBase;
