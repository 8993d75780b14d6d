using System.Net.WebSockets;
using System.Text;
using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Tests;

/// <summary>What players notice of it.</summary>
public sealed partial class DamagedAccountsTests
{
    /// <summary>Such as a disk that was pulled out and comes back.</summary>
    [Fact]
    public async Task While_the_accounts_cannot_be_read_nobody_hears_of_what_could_not_be_saved()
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

    /// <summary>The disk fails when everything that the purchase needs is in memory, but not all that the player's card is made of.</summary>
    [Fact]
    public void What_was_refused_because_of_the_disk_is_not_paid_for_with_the_next_purchase()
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

    /// <summary>As when the very first save has failed.</summary>
    [Fact]
    public async Task A_server_without_guilds_founds_them_after_a_failure()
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

    /// <summary>The server's own players speak on a timer, and what gets out of it ends the program.</summary>
    [Theory]
    [InlineData("{\"blocked\":[$]}")]
    [InlineData("[$]")] // Whole as a part of the file, and yet nonsense.
    public async Task The_server_goes_on_while_it_cannot_read_who_listens(string contacts)
    {
        var peer = PlayEarlier();
        var text = contacts.Replace("$", string.Join(',', Enumerable.Range(5000, 10_000)));
        using (var vault = new Vault(folder)) await vault.Save([new Row(peer.Id, nameof(Contacts), Encoding.UTF8.GetBytes(text))]);
        using var server = ServeMany();
        using var web = new ClientWebSocket();
        var stop = TestContext.Current.CancellationToken;
        await web.ConnectAsync(new Uri(server.Address.Replace("http", "ws") + "/socket.io/?EIO=4&transport=websocket"), stop);
        await web.SendAsync(Encoding.UTF8.GetBytes($$"""40{"token":"{{peer.Token}}"}"""), WebSocketMessageType.Text, endOfMessage: true, stop);
        for (var i = 0; i < 1000 && !server.Chat.Listeners.Any(); i++) await Task.Delay(10, stop);
        Assert.NotEmpty(server.Chat.Listeners);
        if (contacts[0] == '{') Damage("all other pages");
        using var speakers = new ChatSpeakers(server.Realm, server.Chat);
        speakers.Speak();
    }

    /// <summary>After a verdict the client gives up what it has asked, such as the reward of a won battle.</summary>
    [Fact]
    public async Task Nonsense_among_the_accounts_is_no_verdict_on_a_request()
    {
        using var server = ServeMany();
        var peer = new Peer(server.Address, "Ina");
        var bytes = File.ReadAllBytes(Accounts);
        for (var at = 0; (at = bytes.AsSpan().IndexOf("\"links\":["u8)) >= 0;) bytes[at] = (byte)'!';
        File.WriteAllBytes(Accounts, bytes);
        await FailToSave(server, peer);
        Assert.Equal(ServerErrorCode.SERVER_INTERNAL_ERROR, (ServerErrorCode)Look(server, peer).errorCode);
    }

    /// <summary>Between the look at the whole file and what is read of it. The first guilds ask for the time.</summary>
    [Fact]
    public void A_disk_that_fails_while_the_server_starts_is_told_of_as_such()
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

    /// <summary>Of that account the next server has nothing in memory.</summary>
    private Peer PlayEarlier()
    {
        using var server = GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
        return new Peer(server.Address, "Ina");
    }

    /// <summary>More accounts than SQLite keeps in memory.</summary>
    private GameServer ServeMany()
    {
        var longToken = new string('t', 40_000);
        using (var vault = new Vault(folder))
            vault.Save([.. Enumerable.Range(1001, 500).Select(id => new Row(id, nameof(Identity), Json.Write(new Identity { token = longToken + id })))]).Wait();
        return GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false });
    }

    private static GetAccountResponse Look(GameServer server, Peer peer) =>
        Peer.Send<GetAccountResponse>(server.Address + "/account/getAccount", peer.Token, "{}");

    /// <summary>One gem more, which is in memory and not on the disk.</summary>
    private static Task FailToSave(GameServer server, Peer peer) => Assert.ThrowsAsync<InvalidOperationException>(() => server.Realm.RunAlone(() =>
    {
        var player = server.Realm.Players.Find(peer.Id)!;
        player.Account.gem++;
        return server.Realm.SaveAll([player], static () => new Row(1, null!, [1]));
    }));
}
