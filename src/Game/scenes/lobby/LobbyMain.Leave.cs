using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>The ways out of the lobby that lead to no battle.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_LogoutBtn() => Confirm("LogoutConfirmDesc", () => LogoutProcess(isLogoutIdentity: true));

    /// <param name="isLogoutIdentity">Else the next sign-in goes on without asking, as after a change of server.</param>
    public void LogoutProcess(bool isLogoutIdentity)
    {
        Device.Reset();
        if (isLogoutIdentity)
        {
            Device.IsAutoLogin = false;
            commonObject.IdentityConnector.SignOut();
        }

        GoToSignIn();
    }

    /// <summary>Asks twice.</summary>
    public void OnClick_DeleteAccount() =>
        Confirm("DeleteAccountConfirmMessage", () => Confirm("DeleteAccountConfirmMessageAgain", Server.DeleteAccount));

    public void OnClick_OpenChangeServer() => windowController.OpenWindowType<UIChangeServerWindow>();

    public void OnClick_ChangeServer(string serverType) => Confirm("ChangeServerDesc", () =>
    {
        // The kind of server decides which scripts must be readable.
        PrefabFontHelper.Instance.preloaded = false;
        Device.LastSelectedServerType = serverType;
        LogoutProcess(isLogoutIdentity: false);
    });

    public void OnClick_ChangeLanguage(SystemLanguage language) => Confirm("ChangeLanguageDesc", () =>
    {
        Device.SystemLanguage = language;
        ReadTextsAnew();
        PrefabFontHelper.Instance.preloaded = false;
        ReloadLobby();
    });

    /// <summary>All windows are made anew, in the language and the fonts of now.</summary>
    private void ReloadLobby() => commonObject.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
}
