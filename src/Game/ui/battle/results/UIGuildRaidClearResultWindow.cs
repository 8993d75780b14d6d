namespace Karvex.UI.Window;

public sealed class UIGuildRaidClearResultWindow : UIBattleWindowBase;
