using Engine;

namespace Karvex.UI.Window;

public sealed class UIStoryDialogWindow : UICommonWindowBase
{
    public int characterId;
    public int grade;
    public int dialogId;
    [SetByCode]
    public Action? onFinishDialog;

    public void OnClick_Dialog() => throw new NotImplementedException();
}
