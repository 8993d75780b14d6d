using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetHeroScoreRequest : HttpRequest { public int characterId; }

public class GetHeroScoreResponse : HttpResponse
{
    public ServerHeroScore? myHeroScore;
    public ServerHeroComment? myHeroComment;
    public List<ServerHeroComment> heroCommentsOrderTime = [];
    public List<ServerHeroComment> heroCommentsOrderLike = [];
    public float avgScore;
    public int totalEntry, characterId;
}

public class SetHeroScoreRequest : HttpRequest { public int characterId, score; }

public class SetHeroScoreResponse : HttpResponse
{
    public ServerHeroScore? myHeroScore;
    public int totalEntry;
    public float avgScore;
}

public class SetHeroCommentRequest : HttpRequest
{
    public int characterId;
    public string comment = "";
}

public class SetHeroCommentResponse : HttpResponse
{
    public List<ServerHeroComment> heroCommentsOrderTime = [];
    public List<ServerHeroComment> heroCommentsOrderLike = [];
    public ServerHeroComment? myHeroComment;
}

public class LikeHeroCommentRequest : HttpRequest
{
    public int accountId; // The comment's author.
    public int characterId;
}

public class LikeHeroCommentResponse : HttpResponse { public ServerHeroComment? heroComment; }
