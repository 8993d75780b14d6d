using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>A notice of the operator, over everything for a while. The next one takes its place.</summary>
public sealed class UIServerNoticeWindow : UICommonWindowBase
{
    private const float ShownSeconds = 10;

    public Label noticeText = null!;

    [SetByCode]
    public string noticeStr = "";

    public override WindowLayer Layer => WindowLayer.Notice;

    public override void Refresh()
    {
        base.Refresh();
        noticeText.Text = noticeStr;
        CancelAllCalls();
        CallLater(nameof(HideMessage), ShownSeconds);
    }

    public void HideMessage() => BackWindow();
}
