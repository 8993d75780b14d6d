namespace Karvex.UI.Window;

public sealed class UIOtherAccountInfoWindow : UICommonWindowBase;
