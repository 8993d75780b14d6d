using Engine.UI;
using Karvex.Global;

namespace Karvex.UI.Window;

/// <summary>Asks a question with two buttons, or shows a message with a single button.</summary>
public sealed class UICommonConfirmWindow : UICommonWindowBase
{
    public Label messageText = null!;
    public Label confirmText = null!;
    public Label cancelText = null!;
    public Button cancelBtn = null!;

    private Action? onClickConfirm, onClickCancel;

    public override WindowLayer Layer => WindowLayer.Message;

    public void SetMessage(string message, Action? onConfirm, Action? onCancel) =>
        SetAnswers(message, TextManagerExtension.GetText("Confirm"), onConfirm, TextManagerExtension.GetText("Cancel"), onCancel);

    /// <summary>Sets a question with custom texts on the two buttons. The caller must open the window.</summary>
    public void SetAnswers(string message, string confirm, Action? onConfirm, string cancel, Action? onCancel)
    {
        Set(message, confirm, onConfirm, onCancel, canCancel: true);
        cancelText.Text = cancel;
    }

    /// <summary>Sets a message that can only be closed with its single button. The caller must open the window.</summary>
    public void SetOnlyAnswer(string message, string answer, Action onAnswer) => Set(message, answer, onAnswer, null, canCancel: false);

    /// <summary>Closes the window before calling the callback, because the callback can open the next popup.</summary>
    public void OnClick_Confirm()
    {
        BackWindow();
        onClickConfirm?.Invoke();
    }

    public void OnClick_Cancel()
    {
        onClickCancel?.Invoke();
        BackWindow();
    }

    /// <summary>Closes the window without calling a callback. If there is only one button, does nothing, because the player must press it.</summary>
    public override void OnBackKey()
    {
        if (cancelBtn.Object.IsActive) BackWindow();
    }

    private void Set(string message, string confirm, Action? onConfirm, Action? onCancel, bool canCancel)
    {
        (messageText.Text, confirmText.Text) = (message, confirm);
        (onClickConfirm, onClickCancel) = (onConfirm, onCancel);
        cancelBtn.Object.IsActive = canCancel;
    }
}
