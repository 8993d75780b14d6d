using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIChangePresetNameWindow : UILobbyWindowBase
{
    public int presetId;
    public TextField inputField = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        inputField.Text = "";
    }

    /// <summary>
    /// Submits the name as displayed. This includes an unfinished IME composition, because the player sees it as part of the name.
    /// </summary>
    public void OnClick_Submit() => eventHandler.OnChangePresetName(presetId, CodeHelper.TrimZWSP(inputField.DisplayedText));

    protected override void OnCreate() => UIHelper.TrimStringWithLengthOfByte(inputField, text => eventHandler.OnShowToastMessage(text));
}
