using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetChatMessageRequest : HttpResponse;

public class GetChatMessageResponse : HttpResponse
{
    public List<ServerChatMessage> guildChats = [];
    public List<ServerChatBlockUser> chatBlockUsers = [];
}

public class AddChatBlockUserRequest : HttpRequest { public ulong blockId; }

public class AddChatBlockUserResponse : HttpResponse
{
    public List<ServerChatBlockUser> chatBlockUsers = []; // The whole list after the change.
}

public class ReleaseChatBlockUserRequest : HttpRequest { public ulong blockId; }

public class ReleaseChatBlockUserResponse : HttpResponse { public ulong blockId; }
