/*
 * Defines the messages of the dispatch feature: reading its state, placing characters, claiming
 * rewards, upgrading and opening the reward box. Every handler gives its base class a lambda that
 * forwards the response to one method of the lobby observer. Only reading returns the dispatch
 * together with all listed characters, while the other responses carry a single object with the
 * result of the action.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetDispatchRequest : HttpResponse;

public class GetDispatchResponse : HttpResponse
{
    public ServerDispatch? dispatch;
    public List<ServerDispatchCharacter> dispatchCharacters = [];
}

public sealed class GetDispatchResponseHandler
    : TypedResponseHandler<GetDispatchResponseHandler, GetDispatchResponse, IServerLobbyResponseObserver>
{
    private GetDispatchResponseHandler() : base((lobby, response) => lobby.OnGetDispatch(response)) { }
}

public class SetDispatchCharacterRequest : HttpResponse { public int position, characterId; }

/// <summary>
/// Contains one character entry and not the list, so a receiver has to merge it into the entries
/// from GetDispatchResponse. The object can be null, and the response doesn't repeat position or
/// characterId outside of it.
/// </summary>
public class SetDispatchCharacterResponse : HttpResponse
{
    public ServerDispatchCharacter? dispatchCharacter;
}

public sealed class SetDispatchCharacterResponseHandler
    : TypedResponseHandler<SetDispatchCharacterResponseHandler, SetDispatchCharacterResponse, IServerLobbyResponseObserver>
{
    private SetDispatchCharacterResponseHandler() : base((lobby, response) => lobby.OnSetDispatchCharacter(response)) { }
}

public class RewardDispatchRequest : HttpResponse;

/// <summary>
/// Claiming returns the dispatch but no characters, so those that the receiver already holds aren't
/// refreshed by it.
/// </summary>
public class RewardDispatchResponse : HttpResponse { public ServerDispatch? dispatch; }

public sealed class RewardDispatchResponseHandler
    : ResponseHandler<RewardDispatchResponseHandler, RewardDispatchResponse, IServerLobbyResponseObserver>
{
    private RewardDispatchResponseHandler() : base((lobby, response) => lobby.OnRewardDispatch(response)) { }
}

/// <summary>
/// Has no target level or other parameter, so the result of an upgrade has to be read from the
/// returned dispatch.
/// </summary>
public class UpgradeDispatchRequest : HttpResponse;

public class UpgradeDispatchResponse : HttpResponse { public ServerDispatch? dispatch; }

public sealed class UpgradeDispatchResponseHandler
    : ResponseHandler<UpgradeDispatchResponseHandler, UpgradeDispatchResponse, IServerLobbyResponseObserver>
{
    private UpgradeDispatchResponseHandler() : base((lobby, response) => lobby.OnUpgradeDispatch(response)) { }
}

public class RewardDispatchBoxRequest : HttpResponse;

/// <summary>
/// Returns an item instead of the dispatch. A receiver that shows the state of the dispatch can't
/// update it from this response.
/// </summary>
public class RewardDispatchBoxResponse : HttpResponse { public ServerItemData? item; }

public sealed class RewardDispatchBoxResponseHandler
    : ResponseHandler<RewardDispatchBoxResponseHandler, RewardDispatchBoxResponse, IServerLobbyResponseObserver>
{
    private RewardDispatchBoxResponseHandler() : base((lobby, response) => lobby.OnRewardDispatchBox(response)) { }
}
