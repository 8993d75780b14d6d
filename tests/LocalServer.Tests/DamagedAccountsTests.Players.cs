using System.Net.WebSockets;
using System.Text;
using Engine.Tests;
using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Tests;

/// <summary>The effects of corrupt accounts, disk errors and failed saves on players.</summary>
public sealed partial class DamagedAccountsTests
{
    /// <summary>For example, the disk is disconnected for a while.</summary>
    [Fact]
    public async Task Changes_that_could_not_be_saved_are_never_shown_even_if_the_database_is_unreadable()
    {
        using var server = ServeMany();
        var peer = new Peer(server.Address, "Ina");
        var gems = Look(server, peer).account!.gem;
        var whole = File.ReadAllBytes(Accounts);
        Damage("all other pages");
        await FailToSave(server, peer);
        Assert.Equal(ServerErrorCode.SERVER_INTERNAL_ERROR, (ServerErrorCode)Look(server, peer).errorCode);
        File.WriteAllBytes(Accounts, whole);
        Assert.Equal(gems, Look(server, peer).account!.gem);
    }

    /// <summary>The disk fails when all data for the purchase is in memory, but not all data for the player's public profile (the card).</summary>
    [Fact]
    public void A_purchase_that_failed_because_of_a_disk_error_is_not_charged_later()
    {
        var peer = PlayEarlier();
        using var server = ServeMany();
        var gems = Look(server, peer).account!.gem;
        server.Change(peer.Id, static it =>
            _ = (it.Roster, it.Pack, it.Gear, it.Squads, it.Progress, it.Battle, it.Tasks, it.Trade, it.Modes, it.Contacts));
        var whole = File.ReadAllBytes(Accounts);
        Damage("all other pages");
        Assert.Equal(ServerErrorCode.SERVER_INTERNAL_ERROR, (ServerErrorCode)Buy().errorCode);
        File.WriteAllBytes(Accounts, whole);
        Assert.True(Buy().isSuccess);
        Assert.Equal(gems - 50, Look(server, peer).account!.gem);

        HttpResponse Buy() => Peer.Send<HttpResponse>(server.Address + "/shop/buyProduct", peer.Token, """{"productId":106,"buyCount":1}""");
    }

    /// <summary>The guilds are missing if the very first save has failed.</summary>
    [Fact]
    public async Task Guilds_that_are_missing_after_a_failed_save_are_created_again()
    {
        using var server = GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
        var peer = new Peer(server.Address, "Ina");
        await server.Realm.RunAlone(() =>
        {
            foreach (var guild in server.Realm.Guilds.All) guild.members.Clear();
            return server.Realm.SaveAll([]);
        });
        Assert.Empty(server.Realm.Guilds.Cards);
        await FailToSave(server, peer);
        Look(server, peer);
        Assert.NotEmpty(server.Realm.Guilds.Cards);
    }

    /// <summary>Computer players chat on a timer, where an unhandled exception would end the program.</summary>
    [Theory]
    [InlineData("{\"blocked\":[$]}")]
    [InlineData("[$]")] // Passes the database's own check, but isn't a contacts record.
    public async Task The_chat_keeps_working_if_the_contacts_of_a_connected_player_cannot_be_read(string contacts)
    {
        var peer = PlayEarlier();
        var text = contacts.Replace("$", string.Join(',', Enumerable.Range(5000, 10_000)));
        using (var vault = new Vault(folder)) await vault.Save([new Row(peer.Id, nameof(Contacts), Encoding.UTF8.GetBytes(text))]);
        using var server = ServeMany();
        using var web = await JoinChat(server, peer);
        if (contacts[0] == '{') Damage("all other pages");
        using var speakers = new ChatSpeakers(server.Realm, server.Chat);
        speakers.Speak();
    }

    [Fact]
    public async Task Connected_players_are_told_if_the_accounts_can_no_longer_be_saved()
    {
        using var server = ServeMany();
        var peer = new Peer(server.Address, "Ina");
        using var web = await JoinChat(server, peer);
        Damage("all other pages");
        // To replace this long row, SQLite must read corrupt pages.
        await Assert.ThrowsAsync<Microsoft.Data.Sqlite.SqliteException>(() => SaveGem(server, peer, new Row(1001, nameof(Identity), [1])));
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(20));
        var (heard, part) = ("", new byte[4096]);
        while (!heard.Contains("AccountsDamaged")) heard += Encoding.UTF8.GetString(part, 0, (await web.ReceiveAsync(part, limit.Token)).Count);
    }

    /// <summary>If the server refused the request instead, the client would give up the report of a won battle, for example.</summary>
    [Fact]
    public async Task Corrupt_account_data_is_reported_as_an_internal_error()
    {
        using var server = ServeMany();
        var peer = new Peer(server.Address, "Ina");
        var bytes = File.ReadAllBytes(Accounts);
        for (var at = 0; (at = bytes.AsSpan().IndexOf("\"links\":["u8)) >= 0;) bytes[at] = (byte)'!';
        File.WriteAllBytes(Accounts, bytes);
        await FailToSave(server, peer);
        Assert.Equal(ServerErrorCode.SERVER_INTERNAL_ERROR, (ServerErrorCode)Look(server, peer).errorCode);
    }

    [Fact]
    public async Task The_log_names_the_player_whose_request_failed()
    {
        var peer = PlayEarlier();
        using (var vault = new Vault(folder)) await vault.Save([new Row(peer.Id, nameof(Trade), "[1]"u8.ToArray())]);
        using var server = GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
        using var log = new LogEntries();
        Peer.Send<HttpResponse>(server.Address + "/shop/getShop", peer.Token, "{}");
        Assert.Contains(log, entry => entry.StartsWith($"/shop/getShop failed for player {peer.Id} with "));
    }

    /// <summary>
    /// The disk fails after the check of the database, while the server is still starting. The clock callback makes this possible, because creating
    /// the first guilds asks for the time.
    /// </summary>
    [Fact]
    public void A_disk_failure_while_the_server_starts_is_reported_as_temporary()
    {
        Save("kept");
        var fault = Assert.Throws<IOException>(() => GameServer.Start(new GameServerOptions
        {
            DataFolder = folder, HasSpeakers = false, Clock = () =>
            {
                Damage("all other pages");
                return DateTime.UtcNow;
            },
        }));
        Assert.Contains("cannot be read at the moment", fault.Message);
    }

    private static async Task<ClientWebSocket> JoinChat(GameServer server, Peer peer)
    {
        var (web, stop) = (new ClientWebSocket(), TestContext.Current.CancellationToken);
        await web.ConnectAsync(new Uri(server.Address.Replace("http", "ws") + "/socket.io/?EIO=4&transport=websocket"), stop);
        await web.SendAsync(Encoding.UTF8.GetBytes($$"""40{"token":"{{peer.Token}}"}"""), WebSocketMessageType.Text, endOfMessage: true, stop);
        for (var i = 0; i < 1000 && !server.Chat.Listeners.Any(); i++) await Task.Delay(10, stop);
        Assert.NotEmpty(server.Chat.Listeners);
        return web;
    }

    /// <summary>Creates an account with an earlier server, so that the next server must load most of its data from the disk.</summary>
    private Peer PlayEarlier()
    {
        using var server = GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
        return new Peer(server.Address, "Ina");
    }

    /// <summary>Starts a server with more accounts than SQLite keeps in memory.</summary>
    private GameServer ServeMany()
    {
        var longToken = new string('t', 40_000);
        using (var vault = new Vault(folder))
            vault.Save([.. Enumerable.Range(1001, 500).Select(id => new Row(id, nameof(Identity), Json.Write(new Identity { token = longToken + id })))]).Wait();
        return GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
    }

    private static GetAccountResponse Look(GameServer server, Peer peer) =>
        Peer.Send<GetAccountResponse>(server.Address + "/account/getAccount", peer.Token, "{}");

    /// <summary>Adds a gem in memory, and then fails to save it.</summary>
    private static Task FailToSave(GameServer server, Peer peer) =>
        Assert.ThrowsAsync<InvalidOperationException>(() => SaveGem(server, peer, new Row(1, null!, [1])));

    /// <summary>Adds a gem, and saves it together with another database row.</summary>
    private static Task SaveGem(GameServer server, Peer peer, Row other) => server.Realm.RunAlone(() =>
    {
        var player = server.Realm.Players.Find(peer.Id)!;
        player.Account.gem++;
        return server.Realm.SaveAll([player], () => other);
    });
}
