/*
 * Handles the account part of the options: sign-in links, server, coupons, legal documents and
 * support. ShowAccount runs on each Refresh of the window and fills the labels and buttons from
 * the data store. It also sets the callback that receives the identity token, which links the
 * platform to the account. The click methods pass the work to the event handler, the identity
 * connector or the browser.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UILobbyOptionWindow
{
    /// <summary>
    /// Copying, coupons and the support mail read the id back from this label, so it must hold the
    /// bare id without any prefix.
    /// </summary>
    public Label csIdText = null!;
    public Label serverText = null!;
    public Button couponBtn = null!;
    public Button googleBtn = null!;
    public Label googleText = null!;
    public Button appleBtn = null!;
    public Label appleText = null!;

    public void OnClick_Google()
    {
        // Has to come before the sign-in, or it would end the session that the sign-in starts.
        commonObject?.IdentityConnector.SignOut();
        commonObject?.IdentityConnector.OnSignInGoogle();
    }

    public void OnClick_Apple() => commonObject?.IdentityConnector.SignInApple();

    public void OnClick_CopyCs()
    {
        CodeHelper.CopyToClipBoard(csIdText.Text);
        eventHandler.OnOption_CopyCs();
    }

    public void OnClick_ChangeServerBtn() => eventHandler.OnClick_OpenChangeServer();

    public void OnClick_LogoutBtn() => eventHandler.OnClick_LogoutBtn();

    public void OnClick_DeleteAccount() => eventHandler.OnClick_DeleteAccount();

    public void OnClick_TeamOfUse() => CodeHelper.ShowDocument(TermOfUseType.TermOfUse);

    public void OnClick_PrivatePolicy() => CodeHelper.ShowDocument(TermOfUseType.PrivatePolicy);

    /// <summary>
    /// Both values are escaped, because a character such as "&amp;" would otherwise end the
    /// parameter early.
    /// </summary>
    public void OnClick_Coupon() => CodeHelper.ShowUrlPopupPositionSize(
        $"{ServerAddresses.Coupons}?csId={CodeHelper.EscapeURL(csIdText.Text)}" +
        $"&serverUrl={CodeHelper.EscapeURL(CodeHelper.GetCurrentServerIpAddress())}");

    /// <summary>Opens an email to the support team, prefilled with the player's account and device.</summary>
    public void OnClick_Contact()
    {
        var device = World.Service<Device>();
        var body = GetText("PleaseWriteContentHere")
            + $"\n\n\n\n________Device Model : {device.Model}\n\nDevice OS : {device.System}"
            + $"\n\nUserName : {dataStore.GetAccount().nickName}\n\nUserID : {csIdText.Text}\n\n________";
        // Escaping also keeps the line breaks of the body, which can't stand in an address as they
        // are.
        World.Service<Browser>().OpenMail(
            $"mailto:{ServerAddresses.SupportMail}?subject={CodeHelper.EscapeURL(GetText("BugReportTitle"))}&body={CodeHelper.EscapeURL(body)}");
    }

    private void ShowAccount()
    {
        csIdText.Text = dataStore.GetPlatform().csId;
        var server = dataStore.GetCurrentServerInfo();
        // isCoupon is text, so the button is shown for exactly "true", and also while the server
        // is unknown.
        couponBtn.Object.IsActive = server is null or { isCoupon: "true" };
        if (server != null) serverText.Text = string.Format(GetText("ConnectedServerDesc"), GetText(server.type));
        ShowLink(PlatformType.GOOGLE, googleBtn, googleText, "Google");
        ShowLink(PlatformType.APPLE, appleBtn, appleText, "Apple");
        // Assigned rather than added, so repeated refreshes don't make the handler run several
        // times.
        if (commonObject?.IdentityConnector is { } identity) identity.onGetIdToken = eventHandler.OnLink_PlatformToAccount;
    }

    /// <summary>
    /// The name completes the text key: for "Google", a linked account shows "CompletedLinkGoogle"
    /// with the button disabled, and an unlinked one shows "Login_Google".
    /// </summary>
    private void ShowLink(PlatformType platform, Button button, Label text, string name)
    {
        var isLinked = dataStore.GetPlatformLinks().Exists(link => link.platformType == (int)platform);
        button.SetEnable(!isLinked);
        text.Text = GetText(isLinked ? $"CompletedLink{name}" : $"Login_{name}");
    }
}
