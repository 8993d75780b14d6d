namespace Karvex.UI.Window;

public sealed class UIBattleEquipmentListWindow : UIBattleWindowBase;
