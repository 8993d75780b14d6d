namespace Karvex.UI.Window;

public sealed class UIAccountLevelUpWindow : UICommonWindowBase;
