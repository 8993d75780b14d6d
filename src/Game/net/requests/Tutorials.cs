using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class StartTutorialRequest : HttpResponse { public int tutorialId; }

public class StartTutorialResponse : HttpResponse { public int tutorialId; }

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

public class SkipAllTutorialRequest : HttpResponse { public int tutorialId; }

public class SkipAllTutorialResponse : HttpResponse
{
    public List<ServerTutorialProgress> tutorialProgress = [];
    public bool isChangeTutorialProgress;
    public int tutorialId;
}
