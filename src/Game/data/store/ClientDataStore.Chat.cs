using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Data;

/// <summary>The chat messages that windows show. They are kept when scenes change or tables are loaded again.</summary>
public sealed partial class ClientDataStore
{
    private Queue<ServerChatMessage> normalChatMsgQueue = new();
    private Queue<ServerChatMessage> guildChatMsgQueue = new();

    /// <summary>Adds a chat message and masks prohibited words in it. Ignores messages from blocked players.</summary>
    public void AddChatMessage(ServerChatMessage message)
    {
        if (IsBlocked(message, ServerDataStore.Instance.chatBlockUsers)) return;
        message.msg = CodeHelper.CheckProhibitedWords(message.msg);
        Append(normalChatMsgQueue, message);
    }

    /// <summary>Adds a guild message without masking prohibited words. Ignores messages from blocked players.</summary>
    public void AddGuildChatMessage(ServerChatMessage message)
    {
        if (!IsBlocked(message, ServerDataStore.Instance.chatBlockUsers)) Append(guildChatMsgQueue, message);
    }

    /// <summary>Replaces the guild's messages with the history from the server. Keeps all of them, even if they exceed the usual limit.</summary>
    public void SetGuildChat(List<ServerChatMessage> messages)
    {
        guildChatMsgQueue.Clear();
        foreach (var message in messages) guildChatMsgQueue.Enqueue(message);
    }

    /// <summary>Removes the messages of blocked players from both chats.</summary>
    public void RemoveChatMessage(List<ServerChatBlockUser> blockUsers)
    {
        normalChatMsgQueue = new(normalChatMsgQueue.Where(message => !IsBlocked(message, blockUsers)));
        guildChatMsgQueue = new(guildChatMsgQueue.Where(message => !IsBlocked(message, blockUsers)));
    }

    public Queue<ServerChatMessage> GetNormalChatMessages(ChatTabType tabType)
    {
        RemoveChatMessage(ServerDataStore.Instance.chatBlockUsers);
        return tabType switch
        {
            ChatTabType.Normal => normalChatMsgQueue,
            ChatTabType.Guild => guildChatMsgQueue,
            _ => new(),
        };
    }

    public Queue<ServerChatMessage> GetGuildChatMessages() => guildChatMsgQueue;

    private static void Append(Queue<ServerChatMessage> queue, ServerChatMessage message)
    {
        if (queue.Count >= GameFixedConfig.MAX_NORMAL_CHAT_COUNT) queue.Dequeue();
        queue.Enqueue(message);
    }

    private static bool IsBlocked(ServerChatMessage message, List<ServerChatBlockUser> blockUsers) =>
        blockUsers.Exists(user => user.blockId == message.accountId);
}
