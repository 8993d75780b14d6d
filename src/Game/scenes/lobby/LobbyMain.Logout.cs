using Karvex.Global;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <param name="isLogoutIdentity">Else the next sign-in goes on without asking, as after a change of server.</param>
    public void LogoutProcess(bool isLogoutIdentity)
    {
        Device.Reset();
        commonObject.chatConnector.LeaveGuild();
        commonObject.chatConnector.Close();
        Server.EndSession();
        ServerDataStore.Destroy();
        if (isLogoutIdentity)
        {
            Device.IsAutoLogin = false;
            commonObject.IdentityConnector.SignOut();
        }

        commonObject.LoadSceneNormal(CommonObject.LoginScene);
    }
}
