/*
 * Lets one player buy a thousand times while four others keep asking for friend lists that contain
 * the buyer, so that requests for the same account constantly meet.
 */
namespace Karvex.LocalServer.Tests;

public class CrowdTests
{
    /// <summary>A request that runs alone takes up everybody whom it concerns, at any moment.</summary>
    [Fact]
    public async Task Requests_of_others_are_never_in_the_way()
    {
        const int Product = 304, Price = 60, Purchases = 1000; // Gold for gems, as often as one likes.
        using var server = GameServer.Start(new GameServerOptions { HasSpeakers = false });
        var buyer = new Peer(server.Address, "Marion");
        var friends = Enumerable.Range(1, 4).Select(i => new Peer(server.Address, $"Friend{i}")).ToList();
        server.Change(buyer.Id, player => player.Account.gem = Purchases * Price);
        // Each list contains the buyer, so answering it involves the account that is being
        // changed.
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
        // The buyer started with 1000 * 60 = 60,000 gems. One purchase that was lost would leave
        // 60.
        Assert.Equal(0, buyer.Ask<GetAccountResponse>("/account/getAccount", new { }).account!.gem);
    }
}
