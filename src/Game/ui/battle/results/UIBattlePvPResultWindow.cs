namespace Karvex.UI.Window;

public sealed class UIBattlePvPResultWindow : UIBattleWindowBase;
