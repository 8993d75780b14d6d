using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>The player's actions in the windows of the login scene.</summary>
public interface IUILoginEventHandler : IUICommonEventHandler
{
    void OnClick_PlatformBtn(PlatformType platformType);
    void OnClick_TouchToScreen();
    void OnClick_StartTermOfUse();
    void OnClick_AllAgreeStartTermOfUse();
}

/// <summary>The actions that the login scene handles. All other actions, such as purchases, have no effect there.</summary>
public interface IUILoginEventHandlerObserver
{
    void OnClick_PlatformBtn(PlatformType platformType);
    void OnSetNickNameSummit(string name);
    void OnClick_TouchToScreen();
    void BackWindow(UIWindowBase window);
    void OnClick_AllAgreeStartTermOfUse();
    void OnClick_StartTermOfUse();
}
