/*
 * Copies the account's values from the data store into the labels and images on each refresh, and
 * passes taps to the event handler. The level comes from the data store, while GetExpText turns
 * the account's total experience into progress within that level.
 */
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the player's profile, with the id that the support team asks for.</summary>
public sealed class UIProfileWindow : UILobbyWindowBase
{
    public Label nameText = null!;
    public Label accountLevelText = null!;
    public Label expText = null!;
    public Image expGaugeBar = null!;
    public Image portraitImg = null!;
    public Label csIdText = null!;

    public override void Refresh()
    {
        base.Refresh();
        var account = dataStore.GetAccount();
        nameText.Text = account.nickName;
        accountLevelText.Text = $"Lv.{dataStore.GetAccountLevel()}";
        expText.Text = GetExpText(account.exp);
        expGaugeBar.FillAmount = UIHelper.GetAccountExpRate(account, dataStore);
        UIHelper.SetPortrait(portraitImg, account.profilePortraitId, dataStore);
        csIdText.Text = dataStore.GetPlatform().csId;
    }

    /// <summary>
    /// Expects the total experience. With exp 1,250 and a row with AccumulateExp 1,000 and Exp 500,
    /// the text is "250/500". The highest level shows a fixed text, and a level without a row gives
    /// an empty one.
    /// </summary>
    private string GetExpText(int exp)
    {
        var level = dataStore.GetAccountLevel();
        if (level == dataStore.GetAccountMaxLevel()) return GetText("MaxLevel");
        var row = dataStore.GetAccountExpData().Find(one => one.Level == level);
        return row == null ? "" : $"{CodeHelper.GetCommaDigit(exp - row.AccumulateExp)}/{CodeHelper.GetCommaDigit(row.Exp)}";
    }

    public void OnClick_Portrait() => eventHandler.OnClick_ProfilePortrait();

    public void OnClick_ChangeNickname() => eventHandler.OnClick_ChangeNicknameBtn();

    /// <summary>
    /// Copies what the label shows, so the id is there only after a Refresh.
    /// </summary>
    public void OnClick_Copy() => CodeHelper.CopyToClipBoard(csIdText.Text);
}
