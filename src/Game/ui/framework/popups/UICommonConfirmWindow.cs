using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>A question to answer with yes or no.</summary>
public sealed class UICommonConfirmWindow : UICommonWindowBase
{
    public Label messageText = null!;

    private Action? onClickConfirm, onClickCancel;

    public void SetMessage(string message, Action? onConfirm, Action? onCancel)
    {
        messageText.Text = message;
        (onClickConfirm, onClickCancel) = (onConfirm, onCancel);
    }

    /// <summary>Closes first: the answer may open the next popup.</summary>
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
}
