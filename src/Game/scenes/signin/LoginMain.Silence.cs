using Engine;
using Karvex.Server;

namespace Karvex.Scenes;

/// <summary>
/// Handles a server that doesn't respond. The attempts continue automatically. After a while, a message appears, and the player can quit.
/// </summary>
public sealed partial class LoginMain
{
    /// <summary>Seconds without a response until the message appears.</summary>
    private const float LongestSilence = 10;

    /// <summary>Seconds between two requests for the player's country.</summary>
    private const float CountryPause = 2;

    private void AwaitServer()
    {
        CancelCalls(nameof(TellSilence));
        CallLater(nameof(TellSilence), LongestSilence);
    }

    /// <summary>Called when the server has responded. Closes the message that it doesn't respond.</summary>
    private void HearServer()
    {
        CancelCalls(nameof(TellSilence));
        CloseQuestion();
    }

    private void TellSilence()
    {
        confirmWindow.SetAnswers(Text(nameof(ServerErrorCode.CANNOT_CONNECT_SERVER)),
            Text("Retry"), () => CloseAnd(TryNow), Text("QuitApplication"), World.Service<Application>().Quit);
        ShowQuestion();
    }

    private void TryNow()
    {
        AwaitServer();
        assetDownloader.TryNow();
    }

    private void AwaitCountry()
    {
        AwaitServer();
        AskCountry();
    }

    private void AskCountry() => Server.GetCountry();
}
