namespace Karvex.UI.Window;

public sealed class UIServerNoticeWindow : UICommonWindowBase
{
    public string noticeStr = "";
}
