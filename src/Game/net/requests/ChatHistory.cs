/*
 * Defines the messages for loading the chat history and for blocking and unblocking players in the
 * chat. The handlers forward their responses to IServerResponseObserver instead of the lobby or
 * battle observer. Loading delivers the messages together with the block list, which the other two
 * exchanges then change.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetChatMessageRequest : HttpResponse;

public class GetChatMessageResponse : HttpResponse
{
    public List<ServerChatMessage> guildChats = [];
    public List<ServerChatBlockUser> chatBlockUsers = [];
}

public sealed class GetChatMessageResponseHandler
    : ResponseHandler<GetChatMessageResponseHandler, GetChatMessageResponse, IServerResponseObserver>
{
    private GetChatMessageResponseHandler() : base((scene, response) => scene.OnGetChatMessage(response)) { }
}

public class AddChatBlockUserRequest : HttpRequest { public ulong blockId; }

public class AddChatBlockUserResponse : HttpResponse
{
    public List<ServerChatBlockUser> chatBlockUsers = []; // All blocked players after the change.
}

public sealed class AddChatBlockUserResponseHandler
    : ResponseHandler<AddChatBlockUserResponseHandler, AddChatBlockUserResponse, IServerResponseObserver>
{
    private AddChatBlockUserResponseHandler() : base((scene, response) => scene.OnAddChatBlockUser(response)) { }
}

/// <summary>
/// The id is unsigned with 64 bits. Values above 9223372036854775807 don't fit into a `long`, so it
/// must stay a `ulong` wherever it is passed on.
/// </summary>
public class ReleaseChatBlockUserRequest : HttpRequest { public ulong blockId; }

/// <summary>
/// Contains only the released id, while blocking returns the whole list. A receiver therefore
/// replaces its list after blocking, but removes one entry after a release.
/// </summary>
public class ReleaseChatBlockUserResponse : HttpResponse { public ulong blockId; }

public sealed class ReleaseChatBlockUserResponseHandler
    : ResponseHandler<ReleaseChatBlockUserResponseHandler, ReleaseChatBlockUserResponse, IServerResponseObserver>
{
    private ReleaseChatBlockUserResponseHandler() : base((scene, response) => scene.OnReleaseChatBlockUser(response)) { }
}
