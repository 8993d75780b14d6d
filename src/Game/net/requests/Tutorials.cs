using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class StartTutorialRequest : HttpResponse { public int tutorialId; }

public class StartTutorialResponse : HttpResponse { public int tutorialId; }

public sealed class StartTutorialResponseHandler
    : ResponseHandler<StartTutorialResponseHandler, StartTutorialResponse, IServerLobbyResponseObserver>
{
    private StartTutorialResponseHandler() : base((lobby, answer) => lobby.OnStartTutorial(answer)) { }

    protected override void Succeed(StartTutorialResponse answer, IServerLobbyResponseObserver? lobby)
    {
        AnalyticsManager.Instance.LogTutorialStart(answer.tutorialId);
        base.Succeed(answer, lobby);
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
    private SetTutorialProgressResponseHandler() : base((scene, answer) => scene.OnSetTutorialProgress(answer)) { }

    protected override void Succeed(SetTutorialProgressResponse answer, IServerResponseObserver? scene)
    {
        var tutorialId = answer.tutorialProgress?.tutorialId ?? 0;
        AnalyticsManager.Instance.LogTutorialFinish(tutorialId);
        if (answer.isSkip) AnalyticsManager.Instance.LogTutorialSkip(tutorialId, answer.group);
        base.Succeed(answer, scene);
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
    private SkipAllTutorialResponseHandler() : base((scene, answer) => scene.OnSkipAllTutorial(answer)) { }

    protected override void Succeed(SkipAllTutorialResponse answer, IServerResponseObserver? scene)
    {
        AnalyticsManager.Instance.LogSkipAllTutorial(answer.tutorialId);
        if (answer.isChangeTutorialProgress) ServerDataStore.Instance.tutorialProgresses = answer.tutorialProgress;
        base.Succeed(answer, scene);
    }
}
