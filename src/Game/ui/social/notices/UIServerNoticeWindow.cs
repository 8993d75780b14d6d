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

    private Routine? closing;

    public override WindowLayer Layer => WindowLayer.Notice;

    public override void Refresh()
    {
        base.Refresh();
        noticeText.Text = noticeStr;
        closing?.Stop();
        closing = StartRoutine(CloseLater());
    }

    public void HideMessage() => BackWindow();

    /// <summary>Also where a battle stands still or goes faster.</summary>
    private IEnumerator<Wait> CloseLater()
    {
        yield return Wait.RealSeconds(ShownSeconds);
        HideMessage();
    }
}
