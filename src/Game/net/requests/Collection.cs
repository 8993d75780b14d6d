/*
 * Defines the messages for reading the collection rewards and for claiming one of them, with
 * handlers that forward both responses to the lobby observer.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetCollectionRequest : HttpResponse;

public class GetCollectionResponse : HttpResponse
{
    public List<ServerCollectionReward> collectionReward = [];
}

public sealed class GetCollectionResponseHandler
    : ResponseHandler<GetCollectionResponseHandler, GetCollectionResponse, IServerLobbyResponseObserver>
{
    /// <summary>
    /// The callback is called OnGetCollectingBook, so a search for the name of the message doesn't
    /// find it.
    /// </summary>
    private GetCollectionResponseHandler() : base((lobby, response) => lobby.OnGetCollectingBook(response)) { }
}

/// <summary>
/// A reward has no id of its own in this request. It is identified by the combination of these four
/// values.
/// </summary>
public class RewardCollectionRequest : HttpResponse
{
    public int characterId, collectionType, collectionCategory, needValue;
}

/// <summary>
/// Here collectionReward is a single object that can be null, while the member of the same name in
/// GetCollectionResponse is a list.
/// </summary>
public class RewardCollectionResponse : HttpResponse { public ServerCollectionReward? collectionReward; }

public sealed class RewardCollectionResponseHandler
    : ResponseHandler<RewardCollectionResponseHandler, RewardCollectionResponse, IServerLobbyResponseObserver>
{
    private RewardCollectionResponseHandler() : base((lobby, response) => lobby.OnRewardCollection(response)) { }
}
