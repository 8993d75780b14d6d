/*
 * Carries the ratings and comments that players leave on heroes: reading them, giving a score,
 * writing a comment and liking one. Each handler hands its response to the lobby observer. The
 * replies differ in how much they bring back, from both full comment lists down to one changed
 * comment, so the observer has to merge each reply into what it already shows.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetHeroScoreRequest : HttpRequest { public int characterId; }

public class GetHeroScoreResponse : HttpResponse
{
    /// <summary>
    /// Null if the response has no score by this player. The same goes for myHeroComment.
    /// </summary>
    public ServerHeroScore? myHeroScore;
    public ServerHeroComment? myHeroComment;
    /// <summary>
    /// The lists hold the same type in different orders, so one comment can turn up in both, and a
    /// change to it has to reach both.
    /// </summary>
    public List<ServerHeroComment> heroCommentsOrderTime = [];
    public List<ServerHeroComment> heroCommentsOrderLike = [];
    public float avgScore;
    public int totalEntry, characterId;
}

public sealed class GetHeroScoreResponseHandler
    : TypedResponseHandler<GetHeroScoreResponseHandler, GetHeroScoreResponse, IServerLobbyResponseObserver>
{
    private GetHeroScoreResponseHandler() : base((lobby, response) => lobby.OnGetHeroScore(response)) { }
}

public class SetHeroScoreRequest : HttpRequest { public int characterId, score; }

/// <summary>
/// Has the new average and count but no characterId of its own, unlike GetHeroScoreResponse.
/// </summary>
public class SetHeroScoreResponse : HttpResponse
{
    public ServerHeroScore? myHeroScore;
    public int totalEntry;
    public float avgScore;
}

public sealed class SetHeroScoreResponseHandler
    : TypedResponseHandler<SetHeroScoreResponseHandler, SetHeroScoreResponse, IServerLobbyResponseObserver>
{
    private SetHeroScoreResponseHandler() : base((lobby, response) => lobby.OnSetHeroScore(response)) { }
}

public class SetHeroCommentRequest : HttpRequest
{
    public int characterId;
    public string comment = "";
}

/// <summary>
/// Brings both lists again, since a new comment can change the place of others in either order.
/// </summary>
public class SetHeroCommentResponse : HttpResponse
{
    public List<ServerHeroComment> heroCommentsOrderTime = [];
    public List<ServerHeroComment> heroCommentsOrderLike = [];
    public ServerHeroComment? myHeroComment;
}

public sealed class SetHeroCommentResponseHandler
    : TypedResponseHandler<SetHeroCommentResponseHandler, SetHeroCommentResponse, IServerLobbyResponseObserver>
{
    private SetHeroCommentResponseHandler() : base((lobby, response) => lobby.OnSetHeroComment(response)) { }
}

public class LikeHeroCommentRequest : HttpRequest
{
    /// <summary>
    /// Picks out the comment together with characterId, as the request has no comment id.
    /// </summary>
    public int accountId; // The author of the comment.
    public int characterId;
}

/// <summary>
/// Returns one comment and no lists, so OnLikeHeroComment has to replace the old copy wherever it
/// is shown.
/// </summary>
public class LikeHeroCommentResponse : HttpResponse { public ServerHeroComment? heroComment; }

public sealed class LikeHeroCommentResponseHandler
    : TypedResponseHandler<LikeHeroCommentResponseHandler, LikeHeroCommentResponse, IServerLobbyResponseObserver>
{
    private LikeHeroCommentResponseHandler() : base((lobby, response) => lobby.OnLikeHeroComment(response)) { }
}
