using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Shows a message that disappears by itself.</summary>
public sealed class UIToastMessageWindow : UICommonWindowBase
{
    /// <summary>Seconds until the message disappears. Changing the text of an open message doesn't extend the time.</summary>
    private const float ShownTime = 2;

    public Label messageText = null!;
    public SceneObject panel = null!;

    /// <summary>The parent that places the message above the shop, where it covers little more than the bottom row of the board.</summary>
    public SceneObject aboveShop = null!;

    public override WindowLayer Layer => WindowLayer.Notice;

    public void SetMessage(string message) => messageText.Text = message;

    public override void OpenWindow()
    {
        base.OpenWindow();
        StartRoutine(CloseSoon());
    }

    public void MoveAboveShop() => panel.SetParent(aboveShop, keepWorld: false);

    public void CloseWindowTime() => BackWindow();

    /// <summary>Closes the window after a delay in real time, so that a paused or accelerated battle doesn't affect the delay.</summary>
    private IEnumerator<Wait> CloseSoon()
    {
        yield return Wait.RealSeconds(ShownTime);
        CloseWindowTime();
    }
}
