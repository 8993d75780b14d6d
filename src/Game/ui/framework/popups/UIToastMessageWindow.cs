using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>A message that goes by itself.</summary>
public sealed class UIToastMessageWindow : UICommonWindowBase
{
    /// <summary>In seconds, from its opening: another text in the meantime does not keep it.</summary>
    private const float ShownTime = 2;

    public Label messageText = null!;
    public SceneObject panel = null!;

    /// <summary>Where it covers nobody who lands on the board.</summary>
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

    /// <summary>Also where a battle stands still or goes faster.</summary>
    private IEnumerator<Wait> CloseSoon()
    {
        yield return Wait.RealSeconds(ShownTime);
        CloseWindowTime();
    }
}
