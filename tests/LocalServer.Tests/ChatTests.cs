/*
 * Tests the chat through real socket connections to a server that runs in the test process.
 * MakePlayer gives a player who sends ordinary requests, and Connect or Open attaches a chat
 * client whose received lines go to a callback, mostly into a list. The client's callbacks run
 * only while the test steps the world, so a test sends, calls StepUntil, and then checks the list.
 * To show that a line is not delivered, a test sends it first and then one that must arrive, which
 * ends the wait. The client's data store and language are static, so they must be set just before
 * the client connects that should use them.
 */
using System.Net.WebSockets;
using System.Text;
using Engine;
using Engine.Tests;
using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Tests;

public sealed class ChatTests : IDisposable
{
    /// <summary>
    /// StepUntil on this world runs the client's callbacks on the test's own thread, which is why
    /// the lists of heard lines need no lock.
    /// </summary>
    private readonly World world = new(new WorldOptions { ThrowFaults = true });
    /// <summary>
    /// Without speakers of its own the server adds no lines of computer players, so tests can count
    /// lines exactly. Tests that want such lines create ChatSpeakers and call Speak themselves.
    /// </summary>
    private readonly GameServer server = GameServer.Start(new GameServerOptions { HasSpeakers = false });
    /// <summary>
    /// Filled by Open, so that Dispose also closes clients whose variable a test has dropped.
    /// </summary>
    private readonly List<SocketChatClient> clients = [];

    public void Dispose()
    {
        // The clients go first, while the server they are connected to still runs.
        clients.ForEach(client => client.Close());
        server.Dispose();
    }

    [Fact]
    public void Guild_chat_messages_reach_only_guild_members_and_name_their_sender()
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
        // The prefixes tell the listeners apart, because both write to the same list.
        Connect(robin, guild, line => heard.Add($"Robin {line}"));
        Connect(stranger, guild, line => heard.Add($"Stranger {line}"), isMember: false); // The client asks to join the guild's room anyway.

        speaker.SendChatGuildMessage("in the guild");
        speaker.SendChatMessage("to the world");
        // Three lines are due: the guild line for Robin, and the world line for both Robin and
        // Stranger. Marion's own client hears nothing here, because Open leaves out its echo.
        world.StepUntil(() => heard.Count == 3);
        // Sorting makes the result independent of the order of arrival. A guild line that reached
        // Stranger would show up here in place of one of the expected lines.
        Assert.Equal(
            ["Robin Marion@Lantern: in the guild", "Robin Marion@Lantern: to the world", "Stranger Marion@Lantern: to the world"], heard.Order());
        // Only the guild line is in the stored guild chat. Single would fail if the world line had
        // been kept there too.
        Assert.Equal("in the guild", Assert.Single(robin.Ask<GetChatMessageResponse>("/lobby/getChat", new { }).guildChats).msg);
    }

    [Fact]
    public void Messages_from_blocked_players_are_not_delivered()
    {
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        marion.Ask<AddChatBlockUserResponse>("/lobby/addChatBlockUser", new AddChatBlockUserRequest { blockId = (ulong)robin.Id });
        var heard = new List<string>();
        // Marion's client hears the lines, because it is her list of blocked players that must
        // hold Robin's line back.
        Connect(marion, null, heard.Add);
        Connect(robin, null, _ => { }).SendChatMessage("can you hear me?");
        // Tilda isn't blocked, so her line ends the wait. Single then fails if Robin's earlier
        // line has come through as well.
        Connect(MakePlayer("Tilda"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Tilda@: hello", Assert.Single(heard));
    }

    [Fact]
    public void Clients_without_a_valid_access_token_cannot_chat()
    {
        var heard = new List<string>();
        var marion = MakePlayer("Marion");
        Connect(marion, null, heard.Add);
        // Open is used because Connect would wait for the server to list a player, which must not
        // happen for a forged token.
        var guest = Open("forged", null, _ => { });
        guest.SendChatMessage("let me in");
        Connect(MakePlayer("Robin"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Robin@: hello", Assert.Single(heard));
    }

    [Fact]
    public void Malformed_chat_packets_are_ignored()
    {
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        var heard = new List<string>();
        Connect(robin, null, heard.Add);
        // A bare socket is needed to send packets that the game's client would not produce. It
        // must therefore do the Socket.IO handshake itself, with the packet that starts with 40
        // and carries the token.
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
    public void A_new_chat_connection_replaces_the_previous_one_of_the_same_player()
    {
        var marion = MakePlayer("Marion");
        var heard = new List<string>();
        // Both clients write to one list, and the prefix shows which of them heard the line.
        // Single fails if the server still delivers to the old connection as well.
        Connect(marion, null, line => heard.Add($"old {line}"));
        Connect(marion, null, line => heard.Add($"new {line}"));
        Connect(MakePlayer("Robin"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("new Robin@: hello", Assert.Single(heard));
    }

    [Fact]
    public void The_limit_for_chat_messages_still_applies_after_a_reconnect()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        var robin = MakePlayer("Robin");
        var speaker = Connect(robin, null, _ => { });
        // Six of the seven lines get through. The seventh goes over the limit and is dropped.
        for (var line = 0; line < 7; line++) speaker.SendChatMessage("buy now");
        world.StepUntil(() => heard.Count == 6);
        speaker.Close();
        // Only Marion's listener may be left. Otherwise the next Connect could take Robin's old
        // listener for the new one and return too early.
        world.StepUntil(() => server.Chat.Listeners.Count() == 1);
        Connect(robin, null, _ => { }).SendChatMessage("buy now");
        Connect(MakePlayer("Tilda"), null, _ => { }).SendChatMessage("hello");
        world.StepUntil(() => heard.Count > 6);
        // Index 6 is the first line after Robin's six. His seventh line, or the one sent after the
        // reconnect, would stand here if the limit had let it through.
        Assert.Equal("Tilda@: hello", heard[6]);
    }

    [Fact]
    public void Players_receive_chat_messages_from_computer_players_as_well_as_server_notices()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        // One call of Speak gives one line in the world chat, which the wait below counts on.
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat)) speakers.Speak();
        // The end is an hour ahead, in Unix milliseconds, so the notice is still current when the
        // client receives it.
        server.Announce(new() { endDate = DateTimeOffset.UtcNow.AddHours(1).ToUnixTimeMilliseconds(), activated = 1, repeatPeriod = 5 });
        // The chat line arrives through the callback, but the notice goes into the client's data
        // store, so both places must be watched.
        world.StepUntil(() => heard.Count == 1 && ServerDataStore.Instance.GetNoticeMessageAll().Count == 1);
        // Computer players' lines have keys such as Chat_Guild_1. The listener must get the text
        // and not the key.
        Assert.DoesNotContain("Chat_", heard[0]);
    }

    [Fact]
    public void Scheduled_notices_are_loaded_from_their_file_while_the_server_runs()
    {
        using var log = new LogEntries();
        var folder = Directory.CreateTempSubdirectory("karvex-notices").FullName;
        // Must be set before Connect, since the server learns the language from the connecting
        // client and picks the column of the notice by it.
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.Korean;
        Connect(MakePlayer("Marion"), null, _ => { });
        using (new NoticeTable(folder, server.Chat))
        {
            // The file is written only after the table has been created, so the notices can come
            // only from a later look at the folder.
            File.WriteAllText(Path.Combine(folder, "notices.csv"), """
                Start|End|Every|Before|EN|KR
                2020-01-01 00:00:00|2090-01-01 00:00:00|5||Hello|안녕
                2020-01-01 00:00:00|2090-01-01 00:00:00||30@10|Soon|
                2020-13-01 00:00:00|2090-01-01 00:00:00|5||Invalid date|
                """);
            // Two of the three rows are valid. The last one has a month 13.
            world.StepUntil(() => ServerDataStore.Instance.GetNoticeMessageAll().Count == 2);
        }

        // The first row repeats every 5 and has no show times. The second has no period, but its
        // "30@10" gives two show times. Its Korean text is empty, so the English "Soon" is used.
        Assert.Equal([("안녕", 5, 0), ("Soon", 0, 2)],
            ServerDataStore.Instance.GetNoticeMessageAll().Select(one => (one.languages, one.repeatPeriod, one.showTimes.Count)));
        // Single also checks that the bad row is logged once, and not again with each look at the
        // file.
        Assert.Contains("2020-13-01", Assert.Single(log, static entry => entry.Contains("notices.csv")));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Misleading_names_are_rejected_and_invisible_characters_are_removed_from_chat_messages()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        var robin = MakePlayer("Robin");
        var speaker = Connect(robin, null, _ => { });
        // This line consists only of a zero-width space and a right-to-left override. Nothing is
        // left of it once they are removed, so it isn't delivered at all.
        speaker.SendChatMessage("\u200b\u202e");
        speaker.SendChatMessage("he\u200bllo\u202e");
        world.StepUntil(() => heard.Count > 0);
        Assert.Equal("Robin@: hello", Assert.Single(heard));
        // The names hold a right-to-left override, Hangul fillers that look like blanks, a
        // combining accent, and letters of the Hebrew, Arabic and Georgian scripts. All of them
        // must be refused with the same error.
        foreach (var name in new[] { "a\u202eb", "\u3164\u3164", "Mari\u0301n", "\u05d3\u05df", "\u0639\u0644\u064a", "\u10d0\u10d1" })
            Assert.Equal((int)ServerErrorCode.INVALID_CHARACTER_IN_NICKNAME, Peer.Send<HttpResponse>(
                server.Address + "/lobby/changeNickname", robin.Token, RecordJson.Write(new ChangeNicknameRequest { nickname = name })).errorCode);
    }

    /// <summary>
    /// Names are compared without regard to case. Robin may become "robin", because only his own
    /// name matches it, but neither his unchanged name nor "marion", which belongs to Marion, is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData("robin", 0)]
    [InlineData("Robin", (int)ServerErrorCode.ALREADY_EXIST_NICK_NAME)]
    [InlineData("marion", (int)ServerErrorCode.ALREADY_EXIST_NICK_NAME)]
    public void Players_can_change_the_capitalisation_of_their_name_but_not_take_the_name_of_another_player(string name, int expected)
    {
        MakePlayer("Marion");
        var robin = MakePlayer("Robin");
        server.MakeRich(robin.Id);
        Assert.Equal(expected, Peer.Send<HttpResponse>(
            server.Address + "/lobby/changeNickname", robin.Token, RecordJson.Write(new ChangeNicknameRequest { nickname = name })).errorCode);
        // After a refusal the account must still have its old name, so the error code alone is not
        // enough.
        Assert.Equal(expected == 0 ? name : "Robin", robin.Ask<GetAccountResponse>("/account/getAccount", new { }).account!.nickName);
    }

    [Fact]
    public void Deleted_accounts_do_not_count_towards_the_limit_of_blocked_players()
    {
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        // Fills the list with the 50 ids from 100 to 149, for which this test has made no
        // accounts.
        server.Change(marion.Id, player => player.Contacts.blocked = [.. Enumerable.Range(100, 50).Select(static id => (ulong)id)]);
        var answer = marion.Ask<AddChatBlockUserResponse>("/lobby/addChatBlockUser", new AddChatBlockUserRequest { blockId = (ulong)robin.Id });
        // The answer names only Robin, so the ids without an account are neither counted nor
        // shown.
        Assert.Equal("Robin", Assert.Single(answer.chatBlockUsers).nickname);
    }

    /// <summary>The limit is that of the client's text field: 400 characters, where each character beyond ASCII counts as two.</summary>
    [Fact]
    public void Chat_messages_longer_than_the_limit_are_not_delivered()
    {
        var heard = new List<string>();
        Connect(MakePlayer("Marion"), null, heard.Add);
        var speaker = Connect(MakePlayer("Robin"), null, _ => { });
        // Of these, 401 letters are one too many and 400 just fit. 201 Hangul syllables count as
        // 402 and are dropped, while 200 count as 400 and pass.
        foreach (var line in new[] { new string('a', 401), new string('a', 400), new string('\uac00', 201), new string('\uac00', 200) })
            speaker.SendChatMessage(line);
        world.StepUntil(() => heard.Count == 2);
        // The prefix has 8 characters, so the lengths are 408 and 208. Length counts a syllable
        // once, although it counts twice towards the limit.
        Assert.Equal(["Robin@: ".Length + 400, "Robin@: ".Length + 200], heard.Select(static line => line.Length));
    }

    [Fact]
    public void Computer_players_chat_in_the_current_language_of_the_player_without_repeating_themselves()
    {
        var heard = new List<string>();
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.Korean;
        var marion = MakePlayer("Marion");
        // Keeps only the text after the colon and the blank: in "Robin@: hello" the colon is at 6,
        // so the text starts at 8. With the senders' names left in, equal texts would look
        // different.
        var client = Connect(marion, null, line => heard.Add(line[(line.IndexOf(':') + 2)..]));
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.English;
        // Changing the static language tells the server nothing by itself. The client has to
        // connect again to report it.
        client.Connect();
        world.StepUntil(() => server.Chat.Listeners.All(one => one.Language == (int)SystemLanguage.English));
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat))
            for (var line = 0; line < 33; line++) speakers.Speak();
        world.StepUntil(() => heard.Count == 33);
        Assert.Equal(33, heard.Distinct().Count()); // About 25 minutes of chat.
        // Hangul begins at U+1100, so a letter from there on would mean that a line was still in
        // Korean.
        Assert.All(heard, line => Assert.DoesNotContain(line, letter => letter >= '\u1100'));
    }

    [Fact]
    public void Players_see_the_guild_names_of_other_players_in_their_own_language()
    {
        var (speaker, heard) = (MakePlayer("Robin"), new List<string>());
        // A recommended guild is run by computer players and has a name in each language, unlike a
        // guild that a player has named.
        var guild = speaker.Ask<RefreshRecommendGuildResponse>("/guild/refreshRecommendGuild", new { }).recommendGuilds[0];
        speaker.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        // The language is static, so it is set anew before each client connects. Connect returns
        // only when the server has noted it, so the next round can't change it too early.
        foreach (var (name, language) in new[] { ("Marion", SystemLanguage.English), ("Ina", SystemLanguage.Korean) })
        {
            ClientLocalDataStore.Instance.SystemLanguage = language;
            Connect(MakePlayer(name), null, heard.Add);
        }

        Connect(speaker, guild, static _ => { }).SendChatMessage("Hello");
        world.StepUntil(() => heard.Count == 2);
        // The same message arrives twice, and only the guild's name differs: English for Marion,
        // Korean for Ina.
        Assert.Equal(["Robin@Attic Owls: Hello", "Robin@다락방 부엉이: Hello"], heard.Order());
    }

    [Fact]
    public void Stored_guild_chat_shows_messages_from_computer_players_in_the_language_of_the_reader()
    {
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.English;
        var (marion, robin) = (MakePlayer("Marion"), MakePlayer("Robin"));
        var guild = marion.Ask<RefreshRecommendGuildResponse>("/guild/refreshRecommendGuild", new { }).recommendGuilds[0];
        foreach (var player in new[] { marion, robin }) player.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        // Robin has no chat connection in this test, so this request is what tells the server his
        // language.
        robin.Ask<GetContentsAlarmResponse>("/lobby/getContentsAlarm", new GetContentsAlarmRequest { language = (int)SystemLanguage.Korean });
        var heard = new List<string>();
        var client = Connect(marion, guild, line => heard.Add(line[(line.IndexOf(':') + 2)..]));
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat)) speakers.Speak();
        world.StepUntil(() => heard.Count == 2); // The first one goes to the world chat.
        // A player types what looks like the key of a computer player's text. It must come back
        // unchanged in either language.
        world.StepUntil(() => client.SendChatGuildMessage("Chat_Guild_1")); // Repeated until the guild's room is open.
        // Both guild lines must be in the realm before it is saved and read again, or the reload
        // would lose one.
        world.StepUntil(() => server.Realm.RunAlone(() => server.Realm.Guilds.TalkOf(guild.id).lines.Count == 2));

        // Reloads the guilds as after a restart, before any request has saved anything.
        Wait(_ => server.Realm.Save([]));
        server.Realm.RunAlone(() =>
        {
            server.Realm.Guilds.ReadAll();
            return true;
        });
        // Marion reads in English, so the stored line equals the one she heard live.
        Assert.Equal([heard[1], "Chat_Guild_1"], Read(marion));
        Assert.Contains(Read(robin)[0], static letter => letter >= '\u1100');
        Assert.Equal("Chat_Guild_1", Read(robin)[1]);
        // The sender's name and the guild's name are translated for the reader too, not only the
        // text.
        var (english, korean) = (First(marion), First(robin));
        Assert.True(english.name != korean.name && english.guildName != korean.guildName);

        static List<ServerChatMessage> Lines(Peer player) => player.Ask<GetChatMessageResponse>("/lobby/getChat", new { }).guildChats;
        static List<string> Read(Peer player) => Lines(player).ConvertAll(line => line.msg);
        static ServerChatMessage First(Peer player) => Lines(player)[0];
    }

    [Fact]
    public void Chat_messages_of_computer_players_count_as_visits()
    {
        var marion = MakePlayer("Marion");
        var guild = marion.Ask<RefreshRecommendGuildResponse>("/guild/refreshRecommendGuild", new { }).recommendGuilds[0];
        marion.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        Connect(marion, guild, static _ => { });
        // Taken from the realm's own clock before anybody speaks, so it can be compared with the
        // login times below.
        var start = ServerCalendar.Stamp(server.Realm.Clock());
        using (var speakers = new ChatSpeakers(server.Realm, server.Chat))
            for (var line = 0; line < 10; line++) speakers.Speak();
        var said = marion.Ask<GetChatMessageResponse>("/lobby/getChat", new { }).guildChats.ConvertAll(static line => line.accountId);
        var members = marion.Ask<GetGuildMemberResponse>("/guild/getGuildMember", new { }).guildMembers;
        Assert.Equal(10, said.Count);
        // Only the members who have spoken are checked. The others may well have an older login
        // time.
        Assert.All(members.FindAll(member => said.Contains(member.memberId)), member => Assert.True(member.lastLoginTime >= start));
    }

    [Fact]
    public void Computer_players_do_not_repeat_recent_guild_chat_messages_after_a_restart()
    {
        var marion = MakePlayer("Marion");
        var guild = marion.Ask<RefreshRecommendGuildResponse>("/guild/refreshRecommendGuild", new { }).recommendGuilds[0];
        marion.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild.id });
        Connect(marion, guild, static _ => { });
        for (var start = 0; start < 33; start++)
        {
            // New speakers in each round remember nothing by themselves, as after a restart. What
            // was said recently must come from the guild's stored talk.
            using (var speakers = new ChatSpeakers(server.Realm, server.Chat)) speakers.Speak();
            // Ten lines of a player after the sixteenth round must not push the computer players'
            // recent lines out of view.
            if (start == 15) Talk(10);
        }

        var said = Talk(0).FindAll(static line => line != "Hello");
        // The 33 lines contain 23 runs of 11, which start at 0 to 22. No text may occur twice
        // within a run, though it may return later.
        Assert.All(Enumerable.Range(0, 23), first => Assert.Equal(11, said.Skip(first).Take(11).Distinct().Count()));

        // Adds the given number of player lines and returns all texts, so Talk(0) only reads. The
        // list is built inside RunAlone and can be used after it without touching the realm.
        List<string> Talk(int more) => server.Realm.RunAlone(() =>
        {
            var talk = server.Realm.Guilds.TalkOf(guild.id);
            for (var i = 0; i < more; i++) talk.Add(new() { accountId = (ulong)marion.Id, msg = "Hello" });
            return talk.lines.ConvertAll(static line => line.msg);
        });
    }

    /// <summary>Runs a task on another thread and waits for it. On this thread, the task could only continue in the next step of the world.</summary>
    private static void Wait(Func<CancellationToken, Task> work) => Task.Run(() => work(CancellationToken.None)).Wait();

    private Peer MakePlayer(string name) => new(server.Address, name);

    /// <summary>Connects a client and waits until the server knows its player, language and guild.</summary>
    private SocketChatClient Connect(Peer player, ServerGuild? guild, Action<string> hear, bool isMember = true)
    {
        var client = Open(player.Token, guild, hear);
        // The player's id is not enough. Without the language or the guild, a line sent right
        // afterwards could be translated wrongly or miss the guild. With isMember false the guild
        // is not awaited, because the server must not grant it.
        world.StepUntil(() =>
            server.Chat.Listeners.Any(one => one.PlayerId == player.Id && one.Language != 0 && (guild == null || !isMember || one.GuildId != 0)));
        return client;
    }

    private SocketChatClient Open(string token, ServerGuild? guild, Action<string> hear)
    {
        // The client takes its token, guild and account from this shared store, so they are set
        // before it connects.
        ServerDataStore.Instance.accessToken = token;
        ServerDataStore.Instance.guild = guild;
        // The name and id are false on purpose. Tests expect the player's real name in the lines,
        // so the server must take it from the token and not from the client. The id 99 also marks
        // the client's own echo.
        ServerDataStore.Instance.account = new() { nickName = "Somebody else", id = 99, guildId = guild?.id ?? 0 };
        var client = new SceneObject("Root").AddComponent<SocketChatClient>(it => it.serverUrl = server.Address);
        // World and guild lines go to the same callback, so a test can tell them apart only by
        // their text.
        client.onReceiveMessage = client.onReceiveGuildMessage = line =>
        {
            if (line.accountId != 99) hear($"{line.name}@{line.guildName}: {line.msg}"); // Leaves out the line that the client shows by itself.
        };
        client.Connect();
        clients.Add(client);
        return client;
    }
}
