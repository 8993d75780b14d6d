/*
 * Defines the messages for starting a tutorial, setting its progress and skipping all tutorials,
 * with a handler for each response. The handlers override `Succeed` to report to analytics first,
 * and then call the base method with the response and the observer. The observer may be null, but
 * the reports don't depend on it.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class StartTutorialRequest : HttpResponse { public int tutorialId; }

public class StartTutorialResponse : HttpResponse { public int tutorialId; }

public sealed class StartTutorialResponseHandler
    : ResponseHandler<StartTutorialResponseHandler, StartTutorialResponse, IServerLobbyResponseObserver>
{
    private StartTutorialResponseHandler() : base((lobby, response) => lobby.OnStartTutorial(response)) { }

    protected override void Succeed(StartTutorialResponse response, IServerLobbyResponseObserver? lobby)
    {
        AnalyticsManager.Instance.LogTutorialStart(response.tutorialId);
        base.Succeed(response, lobby);
    }
}

public class SetTutorialProgressRequest : HttpResponse
{
    public int tutorialId;
    public bool isSkip;
    public int group;
}

public class SetTutorialProgressResponse : HttpResponse
{
    public ServerTutorialProgress? tutorialProgress;
    public int group;
    public bool isSkip;
}

public sealed class SetTutorialProgressResponseHandler
    : ResponseHandler<SetTutorialProgressResponseHandler, SetTutorialProgressResponse, IServerResponseObserver>
{
    private SetTutorialProgressResponseHandler() : base((scene, response) => scene.OnSetTutorialProgress(response)) { }

    protected override void Succeed(SetTutorialProgressResponse response, IServerResponseObserver? scene)
    {
        // A response without progress is logged with id 0, so the base method still runs.
        var tutorialId = response.tutorialProgress?.tutorialId ?? 0;
        AnalyticsManager.Instance.LogTutorialFinish(tutorialId);
        // A skip counts as a finish too: skipping tutorial 102 in group 3 logs a finish for 102,
        // then a skip for 102 and group 3.
        if (response.isSkip) AnalyticsManager.Instance.LogTutorialSkip(tutorialId, response.group);
        base.Succeed(response, scene);
    }
}

public class SkipAllTutorialRequest : HttpResponse { public int tutorialId; }

public class SkipAllTutorialResponse : HttpResponse
{
    public List<ServerTutorialProgress> tutorialProgress = [];
    public bool isChangeTutorialProgress;
    public int tutorialId;
}

public sealed class SkipAllTutorialResponseHandler
    : ResponseHandler<SkipAllTutorialResponseHandler, SkipAllTutorialResponse, IServerResponseObserver>
{
    private SkipAllTutorialResponseHandler() : base((scene, response) => scene.OnSkipAllTutorial(response)) { }

    protected override void Succeed(SkipAllTutorialResponse response, IServerResponseObserver? scene)
    {
        AnalyticsManager.Instance.LogSkipAllTutorial(response.tutorialId);
        // The flag decides, not the list's length, so a flagged empty list also replaces the
        // stored one, even when there is no scene.
        if (response.isChangeTutorialProgress) ServerDataStore.Instance.tutorialProgresses = response.tutorialProgress;
        base.Succeed(response, scene);
    }
}
