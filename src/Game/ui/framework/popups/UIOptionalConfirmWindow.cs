using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>A question with two or three answers, whose words the caller gives.</summary>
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

    /// <param name="onOption">None leaves the third answer out.</param>
    public void SetMessage(string message, Action? onConfirm, string confirmText, Action? onCancel, string cancelText,
        Action? onOption, string optionText, bool closeWhenClickOption)
    {
        messageText.Text = message;
        (confirmBtnText.Text, cancelBtnText.Text, optionBtnText.Text) = (confirmText, cancelText, optionText);
        (onClickConfirm, onClickCancel, onClickOption) = (onConfirm, onCancel, onOption);
        closeClickOption = closeWhenClickOption;
        optionBtnObj.IsActive = onOption != null;
    }

    /// <summary>Whoever taps on since the title would choose what does not come back. The other answers only wait for a moment.</summary>
    public void AwaitPauseToCancel()
    {
        AwaitPause();
        World.Service<CanvasInput>().AwaitPause(cancelBtnText.Object.GetComponentInParents<Button>()!.Object, isForGood: true);
    }

    /// <summary>One of its answers is needed.</summary>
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
