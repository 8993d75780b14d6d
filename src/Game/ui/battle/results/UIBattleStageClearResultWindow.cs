namespace Karvex.UI.Window;

public sealed class UIBattleStageClearResultWindow : UIBattleWindowBase;
