using System.Text;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Tests;

public class AccountUnloadingTests
{
    /// <summary>
    /// Friends read the data of a player who buys something. The clock alternates between two times, so that the server keeps unloading unused data.
    /// </summary>
    [Fact]
    public async Task No_purchase_is_lost_if_friends_read_the_account_of_the_buyer_at_the_same_time()
    {
        // A product that gives gold for gems and has no purchase limit.
        const int Product = 304, Price = 60, Purchases = 1000;
        var (start, looks) = (new DateTime(2026, 3, 4, 5, 0, 0), 0);
        using var server = GameServer.Start(new GameServerOptions
        {
            Clock = () => start.AddMinutes(Interlocked.Increment(ref looks) % 2 * 11), HasSpeakers = false,
        });
        var buyer = new Peer(server.Address, "Marion");
        var friends = Enumerable.Range(1, 4).Select(i => new Peer(server.Address, $"Friend{i}")).ToList();
        server.Change(buyer.Id, player => player.Account.gem = Purchases * Price);
        foreach (var friend in friends) server.Change(friend.Id, player => player.Contacts.friends = [new() { id = (ulong)buyer.Id }]);
        var buying = Task.Run(() =>
        {
            for (var i = 0; i < Purchases; i++) buyer.Ask<BuyShopProductResponse>("/shop/buyProduct",
                new BuyShopProductRequest { productId = Product, buyCount = 1 });
        }, TestContext.Current.CancellationToken);
        await Task.WhenAll(friends.Select(friend => Task.Run(() =>
        {
            while (!buying.IsCompleted) friend.Ask<GetFriendListResponse>("/lobby/community/getFriendList", new { });
        })));
        await buying;
        Assert.Equal(0, buyer.Ask<GetAccountResponse>("/account/getAccount", new { }).account!.gem);
    }

    [Fact]
    public void Accounts_that_are_not_in_use_are_unloaded_from_memory_and_reload_unchanged()
    {
        var now = new DateTime(2026, 3, 4, 5, 0, 0);
        using var server = GameServer.Start(new GameServerOptions { Clock = () => now, HasSpeakers = false });
        Peer away = new(server.Address, "Marion"), here = new(server.Address, "Robin");
        server.Change(away.Id, static player => player.Account.gem = 12345);
        var before = (server.Realm.Players.Find(away.Id)!.Pack, server.Realm.Players.Find(here.Id)!.Profile);
        for (var i = 0; i < 3; i++)
        {
            now = now.AddMinutes(11);
            here.Ask<GetAccountResponse>("/account/getAccount", new { });
        }

        Assert.Same(before.Profile, server.Realm.Players.Find(here.Id)!.Profile);
        Assert.NotSame(before.Pack, server.Realm.Players.Find(away.Id)!.Pack);
        Assert.Equal(12345, away.Ask<GetAccountResponse>("/account/getAccount", new { }).account!.gem);
    }

    /// <summary>If the unloaded data were lost, the next request of the owner would save empty data.</summary>
    /// <param name="saved">The saved text in the current format or in that of an earlier version.</param>
    [Theory]
    [InlineData("""{"scores":[],"comments":[],"likes":[{"accountId":2,"characterId":1}]}""")]
    [InlineData("""{"likes":[{"accountId":2,"characterId":1}]}""")]
    public void Unloading_unchanged_account_data_does_not_erase_the_saved_data(string saved)
    {
        var text = Encoding.UTF8.GetBytes(saved);
        var chapter = new Chapter<Opinions>(nameof(Opinions), _ => text);
        Assert.Single(chapter.Content.likes);
        for (var i = 0; i < 2; i++) chapter.UnloadUnused();
        Assert.Single(Json.Read<Opinions>(chapter.FindChange(owner: 1)?.Text ?? text).likes);
    }

    /// <summary>If the response were lost, the server would carry out a repeated purchase twice.</summary>
    [Fact]
    public void A_response_to_a_recent_request_is_not_unloaded_before_it_is_on_disk()
    {
        var responses = new SavedResponses(owner: 1, static _ => null);
        responses.Keep("purchase", [1, 2, 3]);
        responses.UnloadUnused();
        Assert.Equal([1, 2, 3], responses.Find("purchase"));
    }
}
