using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Asks a new player for the account's first nickname.</summary>
public sealed class UISetNicknameWindow : UICommonWindowBase
{
    public TextField inputField = null!;

    /// <summary>Explains why an input isn't accepted. Used instead of a toast message, because the toast window may not exist yet.</summary>
    public Label warningText = null!;

    protected override void OnCreate()
    {
        inputField.OnValueChanged.Add(_ => warningText.Text = "");
        UIHelper.TrimStringWithLengthOfByte(inputField, text => warningText.Text = text);
    }

    /// <summary>Empties the text field, which may still contain an unfinished name from an earlier attempt.</summary>
    public override void OpenWindow()
    {
        inputField.Text = "";
        base.OpenWindow();
    }

    /// <summary>Does nothing, so that an accidental key press or touch doesn't discard the name.</summary>
    public override void OnBackKey() { }

    /// <summary>Submits the name as displayed, including an unfinished IME composition, which the player sees as part of the name.</summary>
    public void OnClick_Summit() => iUICommonEventHandler?.OnSetNickNameSummit(CodeHelper.TrimZWSP(inputField.DisplayedText));
}
