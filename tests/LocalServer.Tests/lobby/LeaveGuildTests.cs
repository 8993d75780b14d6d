/*
 * Connects two players to the chat, lets them talk before and after one of them loses the guild,
 * and compares who heard what. Robin is the visiting player with id 1 and uses the lobby, while
 * Marion owns the guild and listens on a socket of her own. Both sockets run in the same world, so
 * messages arrive only while it is stepped. TalkToEachOther sums up one round as text, and
 * heardByMarion collects her side of it.
 */
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that players lose access to the chat of their guild when they leave or are removed, even while they are in the lobby.</summary>
public sealed class LeaveGuildTests : LobbyVisit
{
    /// <summary>
    /// The text of a message names its audience, so the summary of a round shows which messages got
    /// through.
    /// </summary>
    private const string Guild = "guild", Everybody = "everybody";

    /// <summary>
    /// Filled by the socket handlers in ConnectMarion while the world is stepped, and cleared at
    /// the start of each round.
    /// </summary>
    private readonly List<string> heardByMarion = [];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Players_who_leave_or_are_removed_from_a_guild_lose_access_to_its_chat(bool isBanished)
    {
        var marion = new Peer(Server.Address, "Marion");
        Server.MakeRich(marion.Id);
        // The tag in the name is deliberate input for the message below, which must show it
        // literally.
        var guild = marion.Ask<CreateGuildResponse>(
            "/guild/createGuild",
            new CreateGuildRequest { name = "<b>Lantern", joinType = (int)GuildJoinType.GuildJoin_Immediately, emblemInfo = "1@1" }).guild!;
        var talk = ConnectMarion(marion, guild.id);

        Enter();
        Do(it => it.OnClick_GuildJoinBtn(guild.id));
        // Waits until the server lists both players as listeners of the guild, because a message
        // sent earlier could miss one of them.
        World.StepUntil(() => Server.Chat.Listeners.Count(one => one.GuildId == guild.id) == 2);
        Assert.Equal((true, guild.id, true), (Store.HasGuild(), Store.account.guildId, Find<UIGuildWindow>()!.IsOpened));
        Assert.Equal("Robin: guild, everybody. Marion: guild, everybody.", TalkToEachOther(talk));

        // Robin is either removed by Marion, which his client must find out by itself, or leaves
        // with a click of his own.
        if (isBanished) marion.Ask<HttpResponse>("/guild/banishGuildMember", new BanishGuildMemberRequest { memberId = 1 });
        else Do(it => it.OnClick_LeaveGuild());
        if (isBanished)
        {
            World.StepUntil(() => !Store.HasGuild());
            Assert.False(Find<UIGuildWindow>() is { IsOpened: true });
            Assert.Equal($"You are no longer a member of {Markup.Literal("<b>Lantern")}.", Find<UICommonMessageWindow>()!.messageText.Text);
        }

        // A message appears after a removal, but not after leaving voluntarily.
        Assert.Equal(isBanished, Find<UICommonMessageWindow>() is { IsOpened: true });
        Do(it => it.OnClick_GuildBtn());
        Assert.Equal((false, 0), (Store.HasGuild(), Store.account.guildId));
        Assert.True(Find<UIGuildJoinWindow>()!.IsOpened);
        // Both players still send to the guild here, but neither hears the other there. The public
        // messages prove that the connections still work.
        Assert.Equal("Robin: everybody. Marion: everybody.", TalkToEachOther(talk));
    }

    private EventSocket ConnectMarion(Peer marion, int guildId)
    {
        var manager = new SocketManager(World, Server.Address, new SocketOptions { Auth = new ChatConnector.ConnectInfo { token = marion.Token } });
        var socket = manager.GetSocket("/");
        // The room is joined from the connect handler, because the guild's id can be sent once the
        // connection exists. The handlers are registered before Open, so no early event is missed.
        socket.On(EventSocket.Connect, _ => socket.Emit("join_guild_room", new ChatConnector.JoinGuildRoomInfo { guildId = guildId }));
        socket.On<ServerChatMessage>("chat", line => heardByMarion.Add(line.msg));
        socket.On<ServerChatMessage>("chat_guild", line => heardByMarion.Add(line.msg));
        manager.Open();
        return socket;
    }

    /// <summary>
    /// Lets both players write to the guild, and then to everybody. Once the second message arrives, the first one can't arrive any more. Returns the
    /// messages that each player has received from the other.
    /// </summary>
    private string TalkToEachOther(EventSocket marion)
    {
        heardByMarion.Clear();
        var data = ClientDataStore.Instance;
        data.SetGuildChat([]);
        data.GetNormalChatMessages(ChatTabType.Normal).Clear();
        marion.Emit("chat_guild", new ChatConnector.chat_guild { msg = Guild });
        marion.Emit("chat", new ChatConnector.chat { msg = Everybody });
        World.StepUntil(() => data.GetNormalChatMessages(ChatTabType.Normal).Count > 0);
        // Joined before Robin writes anything, so his own lines can't get into the result. Guild
        // lines come first, which keeps the order of the text fixed.
        var heardByRobin =
            string.Join(", ", data.GetGuildChatMessages().Concat(data.GetNormalChatMessages(ChatTabType.Normal)).Select(line => line.msg));

        Lobby.OnSend_NormalChatMsg(ChatTabType.Guild, Guild);
        Lobby.OnSend_NormalChatMsg(ChatTabType.Normal, Everybody);
        World.StepUntil(() => heardByMarion.Contains(Everybody));
        return $"Robin: {heardByRobin}. Marion: {string.Join(", ", heardByMarion)}.";
    }
}
