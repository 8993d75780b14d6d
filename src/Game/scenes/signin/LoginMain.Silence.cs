using Engine;
using Karvex.Server;

namespace Karvex.Scenes;

/// <summary>A server that does not answer. The attempts go on by themselves; after a while the player is told and may leave.</summary>
public sealed partial class LoginMain
{
    /// <summary>Seconds until the player is told.</summary>
    private const float LongestSilence = 10;

    /// <summary>Seconds between two questions for the country.</summary>
    private const float CountryPause = 2;

    private void AwaitServer()
    {
        CancelCalls(nameof(TellSilence));
        CallLater(nameof(TellSilence), LongestSilence);
    }

    /// <summary>It has answered: what was said about it holds no longer.</summary>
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
