using Engine;

namespace Karvex.UI.Window;

/// <summary>Hands the controls that tutorials point at to the tutorial, when cells that carry them have been made.</summary>
public abstract partial class UIWindowBase
{
    private bool isAddTutorialFocus;

    private protected void AddTutorialFocus(IUICommonEventHandler eventHandler) => StartRoutine(ReportTutorialFocus(eventHandler));

    private protected void ForceAddTutorialFocus(IUICommonEventHandler eventHandler)
    {
        isAddTutorialFocus = false;
        AddTutorialFocus(eventHandler);
    }

    private IEnumerator<Wait> ReportTutorialFocus(IUICommonEventHandler eventHandler)
    {
        yield return Wait.EndOfFrame;
        if (isAddTutorialFocus) yield break;
        isAddTutorialFocus = true;
        eventHandler.AddTutorialFocus(this);
    }
}
