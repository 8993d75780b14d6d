using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIChangeNicknameWindow : UILobbyWindowBase
{
    public TextField inputField = null!;
    public Label costText = null!;

    protected override void OnCreate() => UIHelper.TrimStringWithLengthOfByte(inputField, text => eventHandler.OnShowToastMessage(text));

    public override void OpenWindow()
    {
        inputField.Text = "";
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        costText.Text = CodeHelper.GetPriceText(dataStore.Prices.NewNickname, dataStore.GetAccount().GetTotalGem());
    }

    /// <summary>
    /// Submits the name as displayed. This includes an unfinished IME composition, because the player sees it as part of the name.
    /// </summary>
    public void OnClick_Summit() => eventHandler.OnChangeNickNameSummit(CodeHelper.TrimZWSP(inputField.DisplayedText));
}
