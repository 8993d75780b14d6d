/*
 * Feeds 2000 generated messages into one GuildTalk and, after each, compares its stored lines with
 * a plain list of the latest 500 messages.
 */
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Tests;

public sealed class GuildTalkTests
{
    /// <summary>The percentage of messages by computer players keeps changing between 0 and 100 %.</summary>
    [Fact]
    public void The_stored_guild_chat_keeps_recent_messages_from_human_and_computer_players()
    {
        var random = new Random(1);
        var (talk, said) = (new GuildTalk(), new List<ServerChatMessage>());
        for (int i = 0, share = 0; i < 2000; i++)
        {
            // The share of computer messages is drawn anew every 70 messages from 0, 25, 50, 75
            // and 100 %.
            if (i % 70 == 0) share = random.Next(5) * 25;
            said.Add(new ServerChatMessage { accountId = random.Next(100) < share ? ComputerPlayers.FirstId : 1ul });
            talk.Add(said[^1]);
            said = said.TakeLast(500).ToList();

            Assert.Equal(Math.Min(i + 1, 50), talk.lines.Count);
            // Filtering the reference list keeps its order, so the stored lines must be in the
            // order of arrival.
            Assert.Equal(said.Where(talk.lines.Contains), talk.lines);
            Assert.Empty(said.Where(static line => !IsByComputer(line)).TakeLast(40).Except(talk.lines));
            // Computer messages have a weaker guarantee: the last 10 must be kept only while they
            // are also among the last 50 of both kinds.
            Assert.Empty(said.Where(IsByComputer).TakeLast(10).Intersect(said.TakeLast(50)).Except(talk.lines));
        }
    }

    private static bool IsByComputer(ServerChatMessage line) => line.accountId >= ComputerPlayers.FirstId;
}
