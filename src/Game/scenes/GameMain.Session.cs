using Karvex.Global;
using Karvex.Server;
using Karvex.UI;

namespace Karvex.Scenes;

/// <summary>A player whom the server no longer knows, and the way to the sign-in.</summary>
public abstract partial class GameMain
{
    /// <summary>Whatever else this scene would ask, the server would only say the same.</summary>
    protected void TellSessionEnd(ServerErrorCode code) => windowController.OpenOnlyAnswer(ServerErrorText.Of(code), Text("Confirm"), GoToSignIn);

    /// <summary>What lies on this machine stays, as when the program ends: most come back as the same player.</summary>
    protected virtual void GoToSignIn()
    {
        commonObject.chatConnector.LeaveGuild();
        commonObject.chatConnector.Close();
        // After the next sign-in the chat tells them anew, and that of another server its own.
        commonObject.NoticeMessages.Clear();
        Server.EndSession();
        ServerDataStore.Destroy();
        commonObject.LoadSceneNormal(CommonObject.LoginScene);
    }
}
