using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Asks a new player for the name that the account begins with.</summary>
public sealed class UISetNicknameWindow : UICommonWindowBase
{
    public TextField inputField = null!;

    /// <summary>The title has no toasts.</summary>
    public Label warningText = null!;

    protected override void OnCreate()
    {
        inputField.OnValueChanged.Add(_ => warningText.Text = "");
        UIHelper.TrimStringWithLengthOfByte(inputField, text => warningText.Text = text);
    }

    /// <summary>Whoever was asked before may have gone back with a name half typed.</summary>
    public override void OpenWindow()
    {
        inputField.Text = "";
        base.OpenWindow();
    }

    /// <summary>No stray key or touch throws the name away.</summary>
    public override void OnBackKey() { }

    /// <summary>With what an input method has not finished yet: the player sees it as part of the name.</summary>
    public void OnClick_Summit() => iUICommonEventHandler?.OnSetNickNameSummit(CodeHelper.TrimZWSP(inputField.DisplayedText));
}
