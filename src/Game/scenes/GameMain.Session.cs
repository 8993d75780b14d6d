using Karvex.Global;
using Karvex.Server;
using Karvex.UI;

namespace Karvex.Scenes;

/// <summary>Handles the end of a session, after which the player must sign in again.</summary>
public abstract partial class GameMain
{
    /// <summary>
    /// Tells the player why the session has ended. Then returns to the login scene, because the server refuses all further requests.
    /// </summary>
    protected void TellSessionEnd(ServerErrorCode code) => windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("Confirm"), GoToSignIn);

    /// <summary>Ends the session and loads the login scene. Keeps all data on this machine, because most players return.</summary>
    protected virtual void GoToSignIn()
    {
        commonObject.chatConnector.LeaveGuild();
        commonObject.chatConnector.Close();
        // Clear the notices, because the chat server sends them again after the next sign-in, which may be on a different server.
        commonObject.NoticeMessages.Clear();
        Server.EndSession();
        ServerDataStore.Destroy();
        commonObject.LoadSceneNormal(CommonObject.LoginScene);
    }
}
