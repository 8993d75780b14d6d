using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Leaves or reloads the lobby, for example when the player logs out or changes the language.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_LogoutBtn() => Confirm("LogoutConfirmDesc", () => LogoutProcess(isLogoutIdentity: true));

    /// <param name="isLogoutIdentity">Whether to sign out of the platform as well. If false, the player is signed in again automatically.</param>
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

    /// <summary>Deletes the account after the player has confirmed this twice.</summary>
    public void OnClick_DeleteAccount() =>
        Confirm("DeleteAccountConfirmMessage", () => Confirm("DeleteAccountConfirmMessageAgain", Server.DeleteAccount));

    public void OnClick_OpenChangeServer() => windowController.OpenWindowType<UIChangeServerWindow>();

    public void OnClick_ChangeServer(string serverType) => Confirm("ChangeServerDesc", () =>
    {
        // Load the fonts again, because the selected server determines which writing systems they must contain.
        PrefabFontHelper.Instance.preloaded = false;
        Device.LastSelectedServerType = serverType;
        LogoutProcess(isLogoutIdentity: false);
    });

    public void OnClick_ChangeLanguage(SystemLanguage language) => Confirm("ChangeLanguageDesc", () =>
    {
        Device.SystemLanguage = language;
        ReloadTexts();
        PrefabFontHelper.Instance.preloaded = false;
        State.MarkWindowsOutdated(); // The server translates some names, such as the name of the player's guild.
        ReloadLobby();
    });

    /// <summary>Reloads the lobby, so that all windows are created again with the current language and fonts.</summary>
    private void ReloadLobby() => commonObject.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
}
