/*
 * Lets the visiting player apply to a guild that Marion owns and follows the application from the
 * click to the first chat message. Marion accepts through a direct request, so the lobby has to
 * learn about it while the world is stepped, without another click.
 */
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that players who wait in the lobby learn that a guild has accepted them.</summary>
public sealed class GuildApplicationTests : LobbyVisit
{
    [Fact]
    public void Players_in_the_lobby_join_the_guild_and_its_chat_as_soon_as_it_accepts_them()
    {
        var marion = new Peer(Server.Address, "Marion");
        Server.MakeRich(marion.Id);
        var guild = marion.Ask<CreateGuildResponse>(
            "/guild/createGuild",
            new CreateGuildRequest { name = "Lantern", joinType = (int)GuildJoinType.GuildJoin_Accept, emblemInfo = "1@1" }).guild!;
        EnterAtRest();
        Do(it => it.OnClick_GuildBtn());
        Do(it => it.OnClick_GuildJoinBtn(guild.id));
        // The guild requires approval, so after the click the player has no guild yet and the join
        // window stays open.
        Assert.Equal((false, true), (Store.HasGuild(), Find<UIGuildJoinWindow>()!.IsOpened));

        marion.Ask<AcceptGuildApplicationResponse>(
            "/guild/acceptApplication", new AcceptGuildApplicationRequest { applicantId = 1, isAccept = true });
        World.StepUntil(() => Store.GetGuildId() == guild.id);
        Assert.False(Find<UIGuildJoinWindow>()!.IsOpened);
        Assert.Equal("A guild has accepted your application!", Find<UIToastMessageWindow>()!.messageText.Text);
        Assert.True(Lobby.OnSend_NormalChatMsg(ChatTabType.Guild, "Hello"));
        World.StepUntil(() => Lines() is [{ name: "Robin", msg: "Hello" }]);

        // Asks the server again on each step of the wait, because the message needs some time to
        // arrive. The pattern demands exactly one line.
        List<ServerChatMessage> Lines() => marion.Ask<GetChatMessageResponse>("/lobby/getChat", new { }).guildChats;
    }
}
