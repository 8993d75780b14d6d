/*
 * Follows the operator's steps: a server creates the accounts and is disposed, Run executes a
 * section of the support page on the database file, and a second server shows the result. The
 * commands must not run while a server is open, hence the using blocks and the variables declared
 * outside them. Because Run reads the page itself, changing a heading, parameter name or code
 * block there can break these tests. The restore tests also copy the database to backup.db, the
 * file name that the page uses.
 */
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Tests;

/// <summary>Runs the commands from docs/support.md, with which operators change accounts while the server isn't running.</summary>
public sealed partial class SupportCommandTests : DataFolderTests
{
    private string Accounts => Path.Combine(folder, "players.db");

    [Fact]
    public void Operators_can_send_presents_and_appoint_guild_leaders()
    {
        var (ina, guild) = (0, 0);
        using (var server = Serve())
        {
            var leader = new Peer(server.Address, "Ben");
            // With immediate joining, Ina is a member as soon as she asks, without the leader's
            // consent.
            var look = new CreateGuildRequest { name = "Lantern", joinType = (int)GuildJoinType.GuildJoin_Immediately, emblemInfo = "1@1" };
            guild = leader.Ask<CreateGuildResponse>("/guild/createGuild", look).guild!.id;
            var member = new Peer(server.Address, "Ina");
            member.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = guild });
            ina = member.Id;
        }

        Run("Send a present", ("player", ina));
        Run("Appoint another guild leader", ("player", ina));
        using var again = Serve();
        var mail = again.Realm.Players.Find(ina)!.Trade.mails[^1];
        Assert.Equal((RewardType.Gem, 500, true), ((RewardType)mail.rewardType, mail.rewardCount, mail.IsOpen(DateTime.UtcNow)));
        Assert.Equal("고객센터에서 보낸 선물", again.Realm.Texts.Get(mail.titleNameKeys, (int)SystemLanguage.Korean));
        var (card, members) = (again.Realm.Guilds.Find(guild)!.card, again.Realm.Guilds.Find(guild)!.members);
        // The leader is recorded twice, in the guild's card and in the member's position. Both
        // must name Ina, and Single fails if Ben has kept the position as well.
        Assert.Equal((ina, (ulong)ina), (card.leaderId, members.Single(one => one.position == (int)GuildPositionType.Guild_Leader).memberId));
    }

    [Fact]
    public void Operators_can_restore_a_deleted_account_and_move_it_to_a_new_sign_in()
    {
        Peer old, fresh;
        using (var server = Serve()) old = new Peer(server.Address, "Ina");
        // The copy is made while no server runs and before the deletion, so it still contains
        // Ina's account.
        File.Copy(Accounts, Path.Combine(folder, "backup.db"));
        using (var server = Serve())
        {
            Assert.True(Peer.Send<HttpResponse>(server.Address + "/account/deleteAccount", old.Token, "{}").isSuccess);
            fresh = new Peer(server.Address, "Ben");
        }

        Run("Restore a deleted account", ("player", old.Id));
        // Neither a wrong number nor running the commands twice does any harm.
        foreach (var id in (int[])[99, old.Id, old.Id]) Run("Move an account to a new computer", ("old", id), ("new", fresh.Id));
        using var again = Serve();
        // Ben's sign-in must now lead to Ina's old account, with its number and nickname, and no
        // longer to the fresh one.
        var player = again.Realm.Players.FindByIdentity((int)PlatformType.GUEST, "Ben")!;
        Assert.Equal((old.Id, "Ina"), (player.Id, player.Identity.nickName));
    }

    [Fact]
    public void An_account_that_was_not_deleted_cannot_be_restored()
    {
        Peer ina;
        using (var server = Serve()) ina = new Peer(server.Address, "Ina");
        // The backup is older than the present. If restoring replaced an account that still
        // exists, the present would be gone at the end.
        File.Copy(Accounts, Path.Combine(folder, "backup.db"));
        Run("Send a present", ("player", ina.Id));
        Run("Restore a deleted account", ("player", ina.Id));
        using var again = Serve();
        Assert.Contains(again.Realm.Players.Find(ina.Id)!.Trade.mails, mail => mail.rewardCount == 500);
    }

    [Fact]
    public void Blocked_players_cannot_sign_in_or_send_requests()
    {
        Peer ina;
        using (var server = Serve()) ina = new Peer(server.Address, "Ina");
        Run("Block an account", ("player", ina.Id));
        using var again = Serve();
        var (guest, version) = ((int)PlatformType.GUEST, Content.ContentHost.ClientVersion);
        var signIn = new SignInRequest { platformType = guest, platformId = "Ina", clientVersion = version };
        // The two refusals differ: signing in names the sanction, while the token from before the
        // block counts as invalid.
        Assert.Equal(ServerErrorCode.SANCTION_ACCOUNT, Send("/account/signin", Engine.RecordJson.Write(signIn)));
        Assert.Equal(ServerErrorCode.JWT_TOKEN_INVALID, Send("/quest/getQuest", "{}"));
        // Another player can still sign in, so the block is limited to the chosen account.
        _ = new Peer(again.Address, "Ben");

        ServerErrorCode Send(string path, string request) =>
            (ServerErrorCode)Peer.Send<HttpResponse>(again.Address + path, ina.Token, request).errorCode;
    }

    private GameServer Serve() => GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });

    /// <summary>Runs the commands in a section of the page, with other values for their parameters.</summary>
    private void Run(string section, params (string Name, int Value)[] parameters)
    {
        // Climbs from the test binaries to the folder that holds the solution. If there is none,
        // GetDirectoryName ends with null and Path.Combine throws.
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Karvex.slnx"))) root = Path.GetDirectoryName(root)!;
        var page = File.ReadAllText(Path.Combine(root, "docs/support.md"));
        // Splitting at the code fences gives the text before the block as item 0 and the block as
        // item 1, from which the leading "sql" is cut. The line break after the heading prevents a
        // match with a longer heading, and an unknown section throws because IndexOf returns -1.
        var commands = page[page.IndexOf($"### {section}\n")..].Split("```")[1]["sql".Length..];
        using var connection = new SqliteConnection($"Data Source={Accounts};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        // The .param lines belong to the sqlite3 shell and aren't SQL, so they are removed and the
        // values bound below instead. The backup gets its full path because the tests don't run in
        // the data folder.
        command.CommandText = ParameterLine().Replace(commands, "").Replace("backup.db", Path.Combine(folder, "backup.db"));
        foreach (var (name, value) in parameters) command.Parameters.AddWithValue($":{name}", value);
        command.ExecuteNonQuery();
    }

    [GeneratedRegex(@"^\.param .*$", RegexOptions.Multiline)]
    private static partial Regex ParameterLine();
}
