using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Asks for confirmation before the player pays for something, and shows the price.</summary>
public sealed class UICommonPurchaseConfirmWindow : UILobbyWindowBase
{
    public Label messageText = null!;

    /// <summary>The price. The caller sets the text.</summary>
    public Label priceText = null!;

    private Action? onClickConfirm, onClickCancel;

    public void SetMessage(string message, Action? onConfirm, Action? onCancel)
    {
        messageText.Text = message;
        (onClickConfirm, onClickCancel) = (onConfirm, onCancel);
    }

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
