using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Shows a notice from the server above all other windows for a while. A new notice replaces the previous one.</summary>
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

    /// <summary>Closes the window after a delay in real time, so that a paused or accelerated battle doesn't affect the delay.</summary>
    private IEnumerator<Wait> CloseLater()
    {
        yield return Wait.RealSeconds(ShownSeconds);
        HideMessage();
    }
}
