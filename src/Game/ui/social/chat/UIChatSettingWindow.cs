namespace Karvex.UI.Window;

public sealed class UIChatSettingWindow : UICommonWindowBase;
