/*
 * Tests the public and the guild chat of the client store, which treat prohibited words, message
 * limits and blocked players differently. Both stores are singletons, so they are destroyed before
 * and after each test to keep messages and block lists apart.
 */
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.Data;

public sealed class ChatTests : IDisposable
{
    private static ClientDataStore Store => ClientDataStore.Instance;

    public ChatTests()
    {
        Dispose();
        // The second row has an empty word, which must not affect any message.
        TestTables.Load(("ProhibitedWords.csv", "Id,Word\n1,bad\n2,"));
    }

    public void Dispose()
    {
        ClientDataStore.Destroy();
        ServerDataStore.Destroy();
    }

    /// <summary>
    /// One lowercase match is enough to mask the word in capitals as well. The guild chat keeps the
    /// text as it was sent.
    /// </summary>
    [Theory]
    [InlineData("a bad BAD day", "a *** *** day")]
    [InlineData("a BAD day", "a BAD day")]
    public void The_public_chat_masks_a_prohibited_word_unless_it_is_written_only_in_capitals(string said, string kept)
    {
        Store.AddChatMessage(new ServerChatMessage { msg = said });
        Store.AddGuildChatMessage(new ServerChatMessage { msg = said });
        Assert.Equal(kept, Store.GetNormalChatMessages(ChatTabType.Normal).Single().msg);
        Assert.Equal(said, Store.GetGuildChatMessages().Single().msg);
    }

    [Fact]
    public void The_public_chat_keeps_50_messages_and_the_guild_chat_keeps_all()
    {
        var lines = Enumerable.Range(1, 60).Select(i => new ServerChatMessage { accountId = (ulong)i }).ToList();
        lines.ForEach(Store.AddChatMessage);
        Store.SetGuildChat(lines);
        // Of 60 messages the oldest 10 are dropped, so the first one left is number 11.
        Assert.Equal(11ul, Store.GetNormalChatMessages(ChatTabType.Normal).Peek().accountId);
        Assert.Equal(60, Store.GetGuildChatMessages().Count);
    }

    /// <summary>
    /// The public chat hides even a message that arrived before the block. The guild chat only
    /// rejects new ones, so its first message stays.
    /// </summary>
    [Fact]
    public void Messages_from_blocked_players_are_hidden()
    {
        Store.AddChatMessage(new ServerChatMessage { accountId = 1 });
        Store.AddGuildChatMessage(new ServerChatMessage { accountId = 1 });
        ServerDataStore.Instance.chatBlockUsers.Add(new ServerChatBlockUser { blockId = 1 });
        Store.AddGuildChatMessage(new ServerChatMessage { accountId = 1 });
        Assert.Single(Store.GetGuildChatMessages());
        Assert.Empty(Store.GetNormalChatMessages(ChatTabType.Normal));
        Assert.Empty(Store.GetNormalChatMessages(ChatTabType.Guild));
    }
}
