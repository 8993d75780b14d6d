namespace Karvex.UI.Window;

public sealed class UIChatWindow : UICommonWindowBase;
