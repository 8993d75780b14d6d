using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.UI.Window;

/// <summary>Shows confirmation dialogs, messages and toasts. If the same kind of popup is already in front, only its content changes.</summary>
public sealed partial class UIWindowController
{
    private UICommonConfirmWindow? commonConfirmWindow;
    private UICommonMessageWindow? commonMessageWindow;
    private UIToastMessageWindow? toastMessageWindow;
    private UIOptionalConfirmWindow? optionalConfirmWindow;

    public void OpenCommonConfirmWindow(string message, Action? onConfirm, Action? onCancel)
    {
        commonConfirmWindow?.SetMessage(message, onConfirm, onCancel);
        OpenWindow(commonConfirmWindow);
    }

    /// <summary>Opens a message with a single button. The back key doesn't close it.</summary>
    public void OpenOnlyAnswer(string message, string answer, Action onAnswer)
    {
        commonConfirmWindow?.SetOnlyAnswer(message, answer, onAnswer);
        OpenWindow(commonConfirmWindow);
    }

    /// <summary>Opens a dialog with up to three buttons. The third button (the option) doesn't close the dialog.</summary>
    public void OpenOptionalConfirmWindow(string message, Action? onConfirm, string confirmText, Action? onCancel, string cancelText,
        Action? onOption, string optionText)
    {
        optionalConfirmWindow?.SetMessage(message, onConfirm, confirmText, onCancel, cancelText, onOption, optionText, closeWhenClickOption: false);
        OpenWindow(optionalConfirmWindow);
    }

    public void OpenMessagePopup(string message)
    {
        commonMessageWindow?.SetMessage(message);
        OpenWindow(commonMessageWindow);
    }

    public void OpenMessageClientError(ClientErrorCode errorCode) => OpenMessagePopup(TextManagerExtension.GetText(errorCode.ToString()));

    /// <summary>Shows the error message of a response. Ignores 0, which means success, so that it can be called for every response.</summary>
    public void OpenErrorMessagePopup(int errorCode)
    {
        if (errorCode == 0) return;
        if (errorCode == (int)ServerErrorCode.CHANGED_PICKUP_INFO) CloseWindow<UISummonWindow>(isCheckOnlyBaseWindow: true);
        commonMessageWindow?.SetErrorMessage(errorCode);
        OpenWindow(commonMessageWindow);
    }

    public void OpenToastMessage(string message)
    {
        toastMessageWindow?.SetMessage(message);
        OpenWindow(toastMessageWindow);
    }

    private void ShowOpening() => OpenToastMessage(TextManagerExtension.GetText("OpeningOutsideDesc"));

    /// <summary>Shows a web or mail address that this machine can't open, so that the player can write it down.</summary>
    private void OpenAddressPopup(string address)
    {
        var uri = new Uri(address);
        var readable = uri.Scheme == Uri.UriSchemeMailto ? $"{uri.UserInfo}@{uri.Host}" : address;
        OpenMessagePopup(string.Format(TextManagerExtension.GetText("NoBrowserDesc"), Markup.Literal(readable)));
    }

    private void FindPopups()
    {
        commonConfirmWindow = GetWindowType<UICommonConfirmWindow>();
        commonMessageWindow = GetWindowType<UICommonMessageWindow>();
        toastMessageWindow = GetWindowType<UIToastMessageWindow>();
        optionalConfirmWindow = GetWindowType<UIOptionalConfirmWindow>();
    }
}
