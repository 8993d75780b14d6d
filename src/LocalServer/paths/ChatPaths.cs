/*
 * Serves the guild chat history and the player's list of blocked people. The player's data stores
 * blocked people as ids, and Blocked turns them into names and portraits whenever a response needs
 * the list. Get reads both, while Block and Release change the ids.
 */
using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the requests of the chat windows. New messages go through the chat server instead.</summary>
internal static class ChatPaths
{
    public static void Add(Routes routes)
    {
        routes.AddShared<GetChatMessageRequest, GetChatMessageResponse>("/lobby/getChat", Get);
        routes.AddShared<AddChatBlockUserRequest, AddChatBlockUserResponse>("/lobby/addChatBlockUser", Block);
        routes.Add<ReleaseChatBlockUserRequest, ReleaseChatBlockUserResponse>("/lobby/releaseChatBlockUser", Release);
    }

    private static GetChatMessageResponse Get(Call call, GetChatMessageRequest request)
    {
        var (guildId, language) = (call.Player.Account.guildId, call.Player.Identity.language);
        // A guildId of 0 means that the player has no guild, so the history is empty and no guild
        // is looked up.
        var lines = guildId == 0 ? [] : call.Realm.Guilds.TalkOf(guildId).lines;
        return new GetChatMessageResponse
        {
            guildChats = lines.ConvertAll(line => ChatSpeakers.Translate(call.Realm, line, language)),
            chatBlockUsers = Blocked(call),
        };
    }

    private static AddChatBlockUserResponse Block(Call call, AddChatBlockUserRequest request)
    {
        var blocked = call.Player.Contacts.blocked;
        // Players can't block themselves or block the same person twice.
        Refusal.If(Everybody.Get(call, request.blockId).Id == call.Player.Id || blocked.Contains(request.blockId));
        // Remove players who have deleted their account. The player can't see them in the list, but they would count towards the limit.
        blocked.RemoveAll(id => Everybody.Find(call, id) == null);
        // Checked after the cleanup and before the new id is added. With a limit of 50, a list of
        // 49 accepts one more and a list of 50 is refused.
        Refusal.Unless(blocked.Count < call.Data.GetGameConfigValueInt("MaxChatBlockCount"), ServerErrorCode.EXCEED_MAX_CHAT_BLOCK_USER_COUNT);
        blocked.Add(request.blockId);
        return new AddChatBlockUserResponse { chatBlockUsers = Blocked(call) };
    }

    private static ReleaseChatBlockUserResponse Release(Call call, ReleaseChatBlockUserRequest request)
    {
        // Works on the id alone and doesn't look up the person. Remove returns false for an id
        // that isn't blocked, which refuses the request.
        Refusal.Unless(call.Player.Contacts.blocked.Remove(request.blockId));
        return new ReleaseChatBlockUserResponse { blockId = request.blockId };
    }

    /// <summary>
    /// Ids whose person can't be found give null, and OfType leaves those out. The stored ids don't
    /// change here, so the result can be shorter than the list.
    /// </summary>
    private static List<ServerChatBlockUser> Blocked(Call call) =>
        [.. call.Player.Contacts.blocked.Select(id => Everybody.Find(call, id)).OfType<Person>()
            .Select(one => new ServerChatBlockUser { blockId = (ulong)one.Id, nickname = one.NameFor(call), profilePortraitId = one.PortraitId })];
}
