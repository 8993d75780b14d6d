using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Asks a question with two or three answers, whose texts the caller chooses.</summary>
public sealed class UIOptionalConfirmWindow : UICommonWindowBase
{
    public Label messageText = null!;
    public Label confirmBtnText = null!;
    public Label cancelBtnText = null!;
    public SceneObject optionBtnObj = null!;
    public Label optionBtnText = null!;

    private Action? onClickConfirm, onClickCancel, onClickOption;
    private bool closeClickOption;

    public override WindowLayer Layer => WindowLayer.Message;

    /// <param name="onOption">Called for the third answer. If null, there are only two answers.</param>
    public void SetMessage(string message, Action? onConfirm, string confirmText, Action? onCancel, string cancelText,
        Action? onOption, string optionText, bool closeWhenClickOption)
    {
        messageText.Text = message;
        (confirmBtnText.Text, cancelBtnText.Text, optionBtnText.Text) = (confirmText, cancelText, optionText);
        (onClickConfirm, onClickCancel, onClickOption) = (onConfirm, onCancel, onOption);
        closeClickOption = closeWhenClickOption;
        optionBtnObj.IsActive = onOption != null;
    }

    /// <summary>Ignores accidental taps on the answers, because the player may still be tapping, for example to skip the title screen.</summary>
    public void AwaitPauseToCancel()
    {
        AwaitPause();
        // Ignore taps on the cancel button until the player has stopped tapping, because the button has a permanent effect.
        World.Service<CanvasInput>().AwaitPause(cancelBtnText.Object.GetComponentInParents<Button>()!.Object, isForGood: true);
    }

    /// <summary>Does nothing, because the player must choose one of the answers.</summary>
    public override void OnBackKey() { }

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

    public void OnClick_Option()
    {
        onClickOption?.Invoke();
        if (closeClickOption) BackWindow();
    }
}
