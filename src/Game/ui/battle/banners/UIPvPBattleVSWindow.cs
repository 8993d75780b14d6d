namespace Karvex.UI.Window;

public sealed class UIPvPBattleVSWindow : UIBattleWindowBase;
