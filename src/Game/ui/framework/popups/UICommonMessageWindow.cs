/*
 * Fills one window for plain messages and for server errors. SetMessage shows text that can be
 * closed, while SetErrorMessage starts the same way and then restricts the buttons for three error
 * codes. The action of the confirm button is kept in onConfirm, which Show replaces on each call.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.UI.Window;

/// <summary>Shows a message. After some server errors, its buttons can only quit the game or open the page with the newest version.</summary>
public sealed class UICommonMessageWindow : UICommonWindowBase
{
    public Label messageText = null!;
    public Button confirmBtn = null!;
    public Label confirmText = null!;

    private Action? onConfirm;

    public override WindowLayer Layer => WindowLayer.Message;

    private Application Application => World.Service<Application>();

    public void SetMessage(string message)
    {
        Show(message);
        // Undoes the lock that an earlier error may have left on the close buttons.
        foreach (var button in closeBtns) button.OnClick.Unlock();
    }

    public void SetErrorMessage(int errorCode)
    {
        var text = ServerErrorText.Of((ServerErrorCode)errorCode);
        // Must run before the switch, because it unlocks the close buttons and hides the confirm
        // button. Codes without a case keep this state.
        SetMessage(text);
        switch ((ServerErrorCode)errorCode)
        {
            case ServerErrorCode.SERVER_MAINTENANCE:
                ShowLast(text, "QuitApplication", Application.Quit);
                break;
            case ServerErrorCode.INVALID_CLIENT_VERSION:
                ShowLast(text, "GoToStore", CodeHelper.GoToStore);
                break;
            case ServerErrorCode.SIGN_IN_NEW_DEVICE:
                // There is no confirm button here, so the close buttons themselves quit the game.
                LockClosing(Application.Quit);
                break;
        }
    }

    public void OnClick_Confirm() => onConfirm?.Invoke();

    private void ShowLast(string message, string buttonKey, Action onClick)
    {
        Show(message, onClick);
        confirmText.Text = TextManagerExtension.GetText(buttonKey);
        // The empty action makes the close buttons do nothing, which leaves the confirm button as
        // the way on.
        LockClosing(() => { });
    }

    private void Show(string message, Action? onClick = null)
    {
        onConfirm = onClick;
        messageText.Text = message;
        // Without an action the button is hidden, as a press would do nothing.
        confirmBtn.Object.IsActive = onClick != null;
    }

    private void LockClosing(Action instead)
    {
        foreach (var button in closeBtns) button.OnClick.Lock(instead);
    }
}
