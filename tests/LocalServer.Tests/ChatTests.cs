using System.Net.WebSockets;
using System.Text;
using Engine;
using Engine.Tests;
using Karvex.LocalServer.Chat;

namespace Karvex.LocalServer.Tests;

public sealed class ChatTests : IDisposable
{
    private readonly World world = new(new WorldOptions { ThrowFaults = true });
    private readonly GameServer server = GameServer.Start(new GameServerOptions { HasSpeakers = false });
    private readonly List<SocketChatClient> clients = [];

    public void Dispose()
    {
        clients.ForEach(client => client.Close());
        server.Dispose();
    }

    [Fact]
    public void A_guild_hears_its_own_talk_and_the_server_says_who_speaks()
    {
        var (marion, robin, stranger) = (MakePlayer("Marion"), MakePlayer("Robin"), MakePlayer("Stranger"));
        server.MakeRich(marion.Id);
        var guild = marion.Ask<CreateGuildResponse>(
            "/guild/createGuild", new CreateGuildRequest
            {
                name = "Lantern", greeting = "Hello", joinType = (int)GuildJoinType.GuildJoin_Immediately, emblemInfo = "1@1",
            }).guild!;
        robin.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });

        var heard = new List<string>();
        var speaker = Connect(marion, guild, _ => { });
        Connect(robin, guild, line => heard.Add($"Robin {line}"));
        Connect(stranger, guild, line => heard.Add($"Stranger {line}"), isMember: false); // Asks for the room all the same.

        speaker.SendChatGuildMessage("in the guild");
        speaker.SendChatMessage("to the world");
        world.StepUntil(() => heard.Count == 3);
        Assert.Equal(
            ["Robin Marion@Lantern: in the guild", "Robin Marion@Lantern: to the world", "Stranger Marion@Lantern: to the world"], heard.Order());
        Assert.Equal("in the guild", Assert.Single(robin.Ask<GetChatMessageResponse>("/lobby/getChat", new { }).guildChats).msg);
    }

    [Fact]
    public void Whoever_is_blocked_is_not_heard_any_more()
    {
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        marion.Ask<AddChatBlockUserResponse>("/lobby/addChatBlockUser", new AddChatBlockUserRequest { blockId = (ulong)robin.Id });
        var heard = new List<string>();
        Connect(marion, null, heard.Add);
        Connect(robin, null, _ => { }).SendChatMessage("can you hear me?");
        Connect(MakePlayer("Tilda"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Tilda@: hello", Assert.Single(heard));
    }

    [Fact]
    public void Nobody_without_a_token_hears_or_speaks()
    {
        var heard = new List<string>();
        var marion = MakePlayer("Marion");
        Connect(marion, null, heard.Add);
        var guest = Open("forged", null, _ => { });
        guest.SendChatMessage("let me in");
        Connect(MakePlayer("Robin"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Robin@: hello", Assert.Single(heard));
    }

    [Fact]
    public void Odd_packets_are_passed_over()
    {
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        var heard = new List<string>();
        Connect(robin, null, heard.Add);
        using var web = new ClientWebSocket();
        Wait(stop => web.ConnectAsync(new Uri(server.Address.Replace("http", "ws") + "/socket.io/?EIO=4&transport=websocket"), stop));
        foreach (var packet in new[]
        {
            $$"""40{"token":"{{marion.Token}}"}""", "", "9", "42", "42[]", "42[7]", """42["chat"]""", """42["chat",null]""", """42["chat",{"msg":null}]""",
            """42["login",null]""", """42["join_guild_room",null]""", """42["chat",{"msg":"\ud800"}]""", """42["\ud800"]""", """42["chat",{"msg":"still here"}]""",
        })
            Wait(stop => web.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, endOfMessage: true, stop));
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Marion@: still here", Assert.Single(heard));
    }

    [Fact]
    public void A_new_connection_takes_the_place_of_the_old()
    {
        var marion = MakePlayer("Marion");
        var heard = new List<string>();
        Connect(marion, null, line => heard.Add($"old {line}"));
        Connect(marion, null, line => heard.Add($"new {line}"));
        Connect(MakePlayer("Robin"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("new Robin@: hello", Assert.Single(heard));
    }

    [Fact]
    public void Whoever_has_said_too_much_is_not_heard_through_a_new_connection_either()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        var robin = MakePlayer("Robin");
        var speaker = Connect(robin, null, _ => { });
        for (var line = 0; line < 7; line++) speaker.SendChatMessage("buy now");
        world.StepUntil(() => heard.Count == 6);
        speaker.Close();
        world.StepUntil(() => server.Chat.Listeners.Count() == 1);
        Connect(robin, null, _ => { }).SendChatMessage("buy now");
        Connect(MakePlayer("Tilda"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 6);
        Assert.Equal("Tilda@: hello", heard[6]);
    }

    [Fact]
    public void The_server_talks_and_announces()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat)) speakers.Speak();
        server.Announce(new() { endDate = DateTimeOffset.UtcNow.AddHours(1).ToUnixTimeMilliseconds(), activated = 1, repeatPeriod = 5 });
        world.StepUntil(() => heard.Count == 1 && ServerDataStore.Instance.GetNoticeMessageAll().Count == 1);
        Assert.DoesNotContain("Chat_", heard[0]);
    }

    [Fact]
    public void Timed_notices_follow_their_table_while_the_server_runs()
    {
        var folder = Directory.CreateTempSubdirectory("karvex-notices").FullName;
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.Korean;
        Connect(MakePlayer("Marion"), null, _ => { });
        using (new NoticeTable(folder, server.Chat))
        {
            File.WriteAllText(Path.Combine(folder, "notices.csv"), """
                Start|End|Every|Before|EN|KR
                2020-01-01 00:00:00|2090-01-01 00:00:00|5||Hello|안녕
                2020-01-01 00:00:00|2090-01-01 00:00:00||30@10|Soon|
                """);
            world.StepUntil(() => ServerDataStore.Instance.GetNoticeMessageAll().Count == 2);
        }

        Assert.Equal([("안녕", 5, 0), ("Soon", 0, 2)],
            ServerDataStore.Instance.GetNoticeMessageAll().Select(one => (one.languages, one.repeatPeriod, one.showTimes.Count)));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Nothing_invisible_is_said_and_no_name_holds_it_or_looks_like_another()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        var robin = MakePlayer("Robin");
        var speaker = Connect(robin, null, _ => { });
        speaker.SendChatMessage("\u200b\u202e");
        speaker.SendChatMessage("he\u200bllo\u202e");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Robin@: hello", Assert.Single(heard));
        foreach (var name in new[] { "a\u202eb", "\u3164\u3164", "Mari\u0301n", "\u05d3\u05df", "\u0639\u0644\u064a", "\u10d0\u10d1" })
            Assert.Equal((int)ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME, Peer.Send<HttpResponse>(
                server.Address + "/lobby/changeNickname", robin.Token, RecordJson.Write(new ChangeNicknameRequest { nickname = name })).errorCode);
    }

    [Theory]
    [InlineData("robin", 0)]
    [InlineData("Robin", (int)ServerErrorCode.ALREADY_EXIST_NICK_NAME)]
    [InlineData("marion", (int)ServerErrorCode.ALREADY_EXIST_NICK_NAME)]
    public void Only_the_own_name_can_be_had_in_other_capitals(string name, int expected)
    {
        MakePlayer("Marion");
        var robin = MakePlayer("Robin");
        server.MakeRich(robin.Id);
        Assert.Equal(expected, Peer.Send<HttpResponse>(
            server.Address + "/lobby/changeNickname", robin.Token, RecordJson.Write(new ChangeNicknameRequest { nickname = name })).errorCode);
        Assert.Equal(expected == 0 ? name : "Robin", robin.Ask<GetAccountResponse>("/account/getAccount", new { }).account!.nickName);
    }

    [Fact]
    public void Those_who_are_gone_leave_room_for_others_to_be_blocked()
    {
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        server.Change(marion.Id, player => player.Contacts.blocked = [.. Enumerable.Range(100, 50).Select(static id => (ulong)id)]);
        var answer = marion.Ask<AddChatBlockUserResponse>("/lobby/addChatBlockUser", new AddChatBlockUserRequest { blockId = (ulong)robin.Id });
        Assert.Equal("Robin", Assert.Single(answer.chatBlockUsers).nickname);
    }

    /// <summary>As much as the client's field holds: letters beyond ASCII count double.</summary>
    [Fact]
    public void The_longest_lines_of_all_languages_are_heard_and_no_longer_ones()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        var speaker = Connect(MakePlayer("Robin"), null, _ => { });
        foreach (var line in new[] { new string('a', 401), new string('a', 400), new string('\uac00', 201), new string('\uac00', 200) })
            speaker.SendChatMessage(line);
        world.StepUntil(() => heard.Count == 2);
        Assert.Equal(["Robin@: ".Length + 400, "Robin@: ".Length + 200], heard.Select(static line => line.Length));
    }

    [Fact]
    public void Speakers_take_up_a_new_language_and_do_not_say_the_same_again_soon()
    {
        var heard = new List<string>();
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.Korean;
        var marion = MakePlayer("Marion");
        var client = Connect(marion, null, line => heard.Add(line[(line.IndexOf(':') + 2)..]));
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.English;
        client.Connect();
        world.StepUntil(() => server.Chat.Listeners.All(one => one.Language == (int)SystemLanguage.English));
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat))
            for (var line = 0; line < 33; line++) speakers.Speak();
        world.StepUntil(() => heard.Count == 33);
        Assert.All(heard.Take(23).Select((_, i) => heard.Skip(i).Take(11)), lines => Assert.Equal(11, lines.Distinct().Count()));
        Assert.All(heard, line => Assert.DoesNotContain(line, letter => letter >= '\u1100'));
    }

    [Fact]
    public void What_was_said_to_a_guild_is_kept_and_computer_members_are_read_in_the_own_language()
    {
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.English;
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        var guild = marion.Ask<RefreshRecommendGuildResponse>("/guild/refreshRecommendGuild", new { }).recommendGuilds[0];
        foreach (var player in new[] { marion, robin }) player.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        robin.Ask<GetContentsAlarmResponse>("/lobby/getContentsAlarm", new GetContentsAlarmRequest { language = (int)SystemLanguage.Korean });
        var heard = new List<string>();
        var client = Connect(marion, guild, line => heard.Add(line[(line.IndexOf(':') + 2)..]));
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat)) speakers.Speak();
        world.StepUntil(() => heard.Count == 2); // The first to the world.
        world.StepUntil(() => client.SendChatGuildMessage("Chat_Guild_1")); // Not before the room is open.
        world.StepUntil(() => server.Realm.RunAlone(() => server.Realm.Guilds.TalkOf(guild.id).lines.Count == 2));

        // As after a new start, and before any request has saved anything.
        Wait(_ => server.Realm.Save([]));
        server.Realm.RunAlone(() =>
        {
            server.Realm.Guilds.ReadAll();
            return true;
        });
        Assert.Equal([heard[1], "Chat_Guild_1"], Read(marion));
        Assert.Contains(Read(robin)[0], static letter => letter >= '\u1100');
        Assert.Equal("Chat_Guild_1", Read(robin)[1]);

        static List<string> Read(Peer player) => player.Ask<GetChatMessageResponse>("/lobby/getChat", new { }).guildChats.ConvertAll(line => line.msg);
    }

    [Fact]
    public void Nobody_repeats_what_was_said_to_the_guild_just_before_a_new_start()
    {
        var marion = MakePlayer("Marion");
        var guild = marion.Ask<RefreshRecommendGuildResponse>("/guild/refreshRecommendGuild", new { }).recommendGuilds[0];
        marion.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        Connect(marion, guild, static _ => { });
        for (var start = 0; start < 33; start++)
        {
            using (var speakers = new ChatSpeakers(server.Realm, server.Chat)) speakers.Speak();
            if (start == 15) Talk(10);
        }

        var said = Talk(0).FindAll(static line => line != "Hello");
        Assert.All(Enumerable.Range(0, 23), first => Assert.Equal(11, said.Skip(first).Take(11).Distinct().Count()));

        List<string> Talk(int more) => server.Realm.RunAlone(() =>
        {
            var talk = server.Realm.Guilds.TalkOf(guild.id);
            for (var i = 0; i < more; i++) talk.Add(new() { accountId = (ulong)marion.Id, msg = "Hello" });
            return talk.lines.ConvertAll(static line => line.msg);
        });
    }

    /// <summary>Away from this thread, on which the world works only when it steps.</summary>
    private static void Wait(Func<CancellationToken, Task> work) => Task.Run(() => work(CancellationToken.None)).Wait();

    private Peer MakePlayer(string name) => new(server.Address, name);

    /// <summary>Ends when the client has introduced itself.</summary>
    private SocketChatClient Connect(Peer player, ServerGuild? guild, Action<string> hear, bool isMember = true)
    {
        var client = Open(player.Token, guild, hear);
        world.StepUntil(() =>
            server.Chat.Listeners.Any(one => one.PlayerId == player.Id && one.Language != 0 && (guild == null || !isMember || one.GuildId != 0)));
        return client;
    }

    private SocketChatClient Open(string token, ServerGuild? guild, Action<string> hear)
    {
        ServerDataStore.Instance.accessToken = token;
        ServerDataStore.Instance.guild = guild;
        ServerDataStore.Instance.account = new() { nickName = "Somebody else", id = 99, guildId = guild?.id ?? 0 };
        var client = new SceneObject("Root").AddComponent<SocketChatClient>(it => it.serverUrl = server.Address);
        client.onReceiveMessage = client.onReceiveGuildMessage = line =>
        {
            if (line.accountId != 99) hear($"{line.name}@{line.guildName}: {line.msg}"); // Not what the client shows by itself.
        };
        client.Connect();
        clients.Add(client);
        return client;
    }
}
