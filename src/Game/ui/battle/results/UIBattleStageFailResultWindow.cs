namespace Karvex.UI.Window;

public sealed class UIBattleStageFailResultWindow : UIBattleWindowBase;
