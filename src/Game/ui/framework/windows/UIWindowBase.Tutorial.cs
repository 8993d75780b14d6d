using Engine;

namespace Karvex.UI.Window;

/// <summary>Tells the tutorial which controls it can point at, once the cells that contain them have been created.</summary>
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
