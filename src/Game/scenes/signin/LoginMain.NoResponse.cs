using Engine;
using Karvex.Server;

namespace Karvex.Scenes;

/// <summary>
/// Handles a server that doesn't respond. Requests are retried automatically. After a while, a message lets the player retry or quit.
/// </summary>
public sealed partial class LoginMain
{
    /// <summary>The time without a response after which the player can choose to retry or quit, in seconds.</summary>
    private const float NoResponseTime = 10;

    /// <summary>The time between two requests for the player's country, in seconds.</summary>
    private const float CountryPause = 2;

    private void AwaitServer()
    {
        CancelCalls(nameof(ShowNoResponse));
        CallLater(nameof(ShowNoResponse), NoResponseTime);
    }

    /// <summary>Called when the server has responded. Closes the message about the missing response.</summary>
    private void StopAwaitingServer()
    {
        CancelCalls(nameof(ShowNoResponse));
        CloseQuestion();
    }

    private void ShowNoResponse()
    {
        confirmWindow.SetAnswers(Text(nameof(ServerErrorCode.CANNOT_CONNECT_SERVER)),
            Text("Retry"), () => CloseAnd(TryNow), Text("QuitApplication"), World.Service<Application>().Quit);
        ShowQuestion();
    }

    /// <summary>Retries a failed query of the downloader at once. The request for the player's country is only retried automatically.</summary>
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
