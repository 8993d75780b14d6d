/*
 * Reports the start, progress and skipping of tutorials to the server through the connector's
 * shared queue.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void StartTutorial(int tutorialId) =>
        Send("/account/startTutorial",
            new StartTutorialRequest { tutorialId = tutorialId },
            StartTutorialResponseHandler.Instance);

    /// <summary>
    /// IServerResponseObserver has callbacks for the answers to this request and to
    /// SkipAllTutorial, but none for StartTutorial.
    /// </summary>
    public void SetTutorialProgress(int tutorialId, int group, bool isSkip) =>
        Send("/account/setTutorialProgress",
            new SetTutorialProgressRequest { tutorialId = tutorialId, isSkip = isSkip, group = group },
            SetTutorialProgressResponseHandler.Instance);

    public void SkipAllTutorial(int tutorialId) =>
        Send("/account/skipAllTutorial",
            new SkipAllTutorialRequest { tutorialId = tutorialId },
            SkipAllTutorialResponseHandler.Instance);
}
