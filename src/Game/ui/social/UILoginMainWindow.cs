/*
 * Declares a concrete login window on top of the shared UILoginWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UILoginMainWindow : UILoginWindowBase
{
    public void ShowTouchToScreen(bool isActive) => throw new NotImplementedException();
}
