/*
 * Connects the real chat client to a local test host and compares the raw Socket.IO packets and
 * the lines shown to the player. The constructor fills the account and token in the shared store
 * and hooks both message callbacks up to one list, where guild lines get a prefix. Packets are
 * exchanged while the world is stepped, so tests wait for a packet or a line before they check
 * anything. In the packets, 40 opens the connection and 42 carries an event.
 */
using Engine;
using Engine.Tests;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Tests;

public sealed class SocketChatClientTests : IDisposable
{
    private readonly World world = new(new WorldOptions { ThrowFaults = true });
    private readonly TestChatHost host = new();
    private readonly SocketChatClient client;
    private readonly List<string> shown = [];

    public SocketChatClientTests()
    {
        ServerDataStore.Instance.account = new() { id = 5, nickName = "Ina", guildId = 3 };
        ServerDataStore.Instance.accessToken = "secret";
        client = new SceneObject("Root").AddComponent<SocketChatClient>();
        client.SetIpAddress(host.Address);
        client.onReceiveMessage = line => shown.Add($"{line.name}: {line.msg}");
        client.onReceiveGuildMessage = line => shown.Add($"guild {line.name}: {line.msg}");
    }

    public void Dispose()
    {
        client.Close();
        host.Dispose();
    }

    /// <summary>
    /// Steps the world until a packet containing the text has arrived, then returns the first
    /// match. Older packets count too, so a test that expects a repeated packet must clear the
    /// received list first.
    /// </summary>
    private string WaitFor(string part)
    {
        world.StepUntil(() => host.Received.Any(packet => packet.Contains(part)));
        return host.Received.First(packet => packet.Contains(part));
    }

    [Fact]
    public void The_chat_signs_in_with_the_access_token_and_shows_public_and_guild_messages()
    {
        // Sent without a connection, this message must neither be shown nor be queued for later;
        // the list below has no line for it.
        client.SendChatMessage("too early");
        client.Connect();
        Assert.Equal("""40{"token":"secret"}""", WaitFor("40"));
        // The login uses the name "Player" although the account is called Ina. The nickname
        // appears only in the chat message itself.
        Assert.StartsWith("""42["login",{"name":"Player","userid":1,"lang":""", WaitFor("login"));

        host.Send("""42["chat",{"name":"Bo","msg":"hi"}]""");
        host.Send("""42["chat_guild",{"name":"Cy","msg":"ho"}]""");
        // Waiting for both lines first fixes their place before the player's own message.
        world.StepUntil(() => shown.Count == 2);
        client.SendChatMessage("me");
        // No step lies between sending and this check, so the client must show the player's own
        // line at once, without waiting for the host.
        Assert.Equal(["Bo: hi", "guild Cy: ho", "Ina: me"], shown);
        Assert.Equal(
            """42["chat",{"from":{"name":"Ina","userid":1,"lang":23},"msg":"me","aideCharacterId":0,"guildName":"","skinId":0,"title":"","profilePortraitId":0,"achievementTitleId":0,"accountId":5},false]""",
            WaitFor("\"me\""));
    }

    [Fact]
    public void The_client_joins_the_guild_chat_whenever_it_connects()
    {
        ServerDataStore.Instance.guild = new() { id = 3 };
        client.Connect();
        Assert.Equal("""42["join_guild_room",{"guildId":3},false]""", WaitFor("join_guild_room"));
        host.Send("""42["join_guild_room",{}]""");
        // Packets arrive in order, so once this line is shown the client has already handled the
        // join reply.
        host.Send("""42["chat",{"msg":"after"}]""");
        world.StepUntil(() => shown.Count == 1);

        // Simulate that another account signs in while the game is still running.
        client.LeaveGuild();
        // The leave packet must still reach the host although the client closes right after
        // requesting it.
        client.Close();
        WaitFor("leave_guild_room");
        // Without this, the join packet of the first connection would satisfy the last wait at
        // once.
        host.Received.Clear();
        client.Connect();
        WaitFor("join_guild_room");
    }

    [Fact]
    public void A_player_without_a_guild_cannot_send_guild_messages()
    {
        ServerDataStore.Instance.account.guildId = 0;
        client.Connect();
        WaitFor("login");
        client.SendChatGuildMessage("lost");
        // This second message marks the end. When it has arrived, the guild message would have
        // arrived too if it had been sent.
        client.SendChatMessage("last");
        WaitFor("last");
        Assert.DoesNotContain(host.Received, packet => packet.Contains("lost"));
        Assert.Equal(["Ina: last"], shown);
    }
}
