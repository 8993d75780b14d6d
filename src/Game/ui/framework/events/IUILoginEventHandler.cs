using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>What a player can ask for before the lobby.</summary>
public interface IUILoginEventHandler : IUICommonEventHandler
{
    void OnClick_PlatformBtn(PlatformType platformType);
    void OnClick_TouchToScreen();
    void OnClick_StartTermOfUse();
    void OnClick_AllAgreeStartTermOfUse();
}

/// <summary>The login scene's controller. It leaves sounds, options, chat and purchases alone: nobody is signed in yet.</summary>
public interface IUILoginEventHandlerObserver
{
    void OnClick_PlatformBtn(PlatformType platformType);
    void OnSetNickNameSummit(string name);
    void OnClick_TouchToScreen();
    void BackWindow(UIWindowBase window);
    void OnClick_AllAgreeStartTermOfUse();
    void OnClick_StartTermOfUse();
}
