/*
 * Kills a server program ten times while customers buy products and claim mails, and checks after
 * each restart that the saved data agrees with the confirmed orders. Begin prepares one data
 * folder per server with its customers. Each round then starts the program, whose servers run
 * through Serve, pairs customers with the printed addresses, lets Check compare the accounts with
 * the counts of the previous round, and lets Shop send orders until the kill. The Customer objects
 * live in the test process, so their counts survive the killed program.
 */
using System.Diagnostics;

namespace Karvex.LocalServer.Tests;

public class KilledServerTests
{
    private const int Servers = 5; // All servers run in one program, because a program takes far longer to start than a server.
    private const int Kills = 10;
    private const int Players = 6;
    private const int Mails = 400;
    /// <summary>
    /// Enough for 16,666 purchases at 60 gems each.
    /// </summary>
    private const int Gems = 1_000_000;

    // A product that gives 20,000 gold for 60 gems and has no purchase limit.
    private const int Product = 304, Price = 60, Gold = 20000;

    [Fact]
    public async Task Purchases_and_mail_rewards_are_neither_lost_nor_repeated_when_the_server_is_killed()
    {
        var folders = Enumerable.Range(0, Servers).Select(static _ => Directory.CreateTempSubdirectory("karvex-kill").FullName).ToList();
        var customers = folders.ConvertAll(Begin);
        var chance = new Random(1);
        var stop = TestContext.Current.CancellationToken;
        for (var i = 0; i < Kills; i++)
        {
            // The test assembly itself is started as the server program, with the data folders as
            // its arguments.
            string[] start = [typeof(KilledServerTests).Assembly.Location, "serve", .. folders];
            using var program = Process.Start(new ProcessStartInfo("dotnet", start) { RedirectStandardOutput = true })!;
            // The program prints one address per folder in the order of the folders, which is also
            // the order of the customers. ToList makes each line be read just once; a lazy query
            // would try to read further lines each time it is enumerated.
            var visits = customers.SelectMany(those =>
            {
                var address = program.StandardOutput.ReadLine()!;
                return those.Select(customer => (Customer: customer, Address: address));
            }).ToList();
            // All checks finish before any shopping starts, so that no new order changes the
            // accounts while they are compared.
            foreach (var (customer, address) in visits) customer.Check(address);
            // The kill comes after 25 to 295 further confirmed orders, since 5 servers are
            // multiplied by a number from 5 to 59. It therefore hits the servers at varying points
            // of their work.
            var enough = visits.Sum(static visit => visit.Customer.Orders) + Servers * chance.Next(5, 60);
            // Shop blocks its thread until the server dies, so every customer gets a thread of its
            // own instead of occupying the thread pool.
            var shopping = visits.ConvertAll(static visit =>
                Task.Factory.StartNew(() => visit.Customer.Shop(visit.Address), TaskCreationOptions.LongRunning));
            while (visits.Sum(static visit => visit.Customer.Orders) < enough && shopping.Exists(static one => !one.IsCompleted)) await Task.Delay(1, stop);
            program.Kill();
            await program.WaitForExitAsync(stop);
            // The customers notice the kill by a failed request and return. Their counts must be
            // final before the next round checks them.
            await Task.WhenAll(shopping);
        }

        // The test would prove nothing if no order had gone through, so each folder needs at least
        // one purchase and one claimed mail.
        Assert.All(customers, static those => Assert.True(those.Sum(static one => one.Bought) > 0 && those.Sum(static one => one.Claimed) > 0));
        folders.ForEach(static folder => Directory.Delete(folder, recursive: true));
    }

    private static List<Customer> Begin(string folder)
    {
        // This server is disposed when the method returns, before the killed program opens the
        // same folder.
        using var server = GameServer.Start(new GameServerOptions { DataFolder = folder });
        return [.. Enumerable.Range(1, Players).Select(i =>
        {
            var peer = new Peer(server.Address, $"Customer{i}");
            server.Change(peer.Id, player =>
            {
                (player.Account.gold, player.Account.gem) = (0, Gems);
                // The mails have the ids 1 to 400 and give 1 gold each. Together that is less than
                // the 20,000 gold of one purchase, so the gold shows how many of each were
                // delivered: 60,007 means 3 purchases and 7 mails.
                player.Trade.mails = [.. Enumerable.Range(1, Mails).Select(id => new ServerMailData
                {
                    id = id, rewardType = (int)RewardType.Gold, rewardCount = 1, permanent = true,
                })];
            });
            return new Customer(peer.Token);
        })];
    }

    /// <summary>Starts a server for each folder and runs until the process is killed.</summary>
    internal static void Serve(IEnumerable<string> folders)
    {
        // The address is printed only after the server has started, so the reader of this output
        // can send requests at once.
        foreach (var folder in folders) Console.WriteLine(GameServer.Start(new GameServerOptions { DataFolder = folder }).Address);
        Thread.Sleep(Timeout.Infinite);
    }

    private sealed class Customer(string token)
    {
        // The numbers of purchases and claimed mails that the server has confirmed.
        public int Bought { get; private set; }
        public int Claimed { get; private set; }

        public int Orders => Bought + Claimed;

        /// <summary>Checks that no confirmed purchase is lost, and that everything that was paid for has been delivered exactly once.</summary>
        public void Check(string address)
        {
            var account = Peer.Send<GetAccountResponse>($"{address}/account/getAccount", token, "{}").account!;
            var left = Peer.Send<GetMailResponse>($"{address}/lobby/getMails", token, "{}").mails.Count;
            // The gems spent and the mails missing tell what the server has saved. With 999,820
            // gems and 393 mails left, that is 180 / 60 = 3 purchases and 7 claims.
            var (nowBought, nowClaimed) = ((Gems - account.gem) / Price, Mails - left);
            Assert.Equal(nowBought * Gold + nowClaimed, account.gold);
            // A customer sends one request at a time, so at most one order can have been saved
            // without its confirmation arriving. A lower number would be a lost order. The saved
            // numbers then replace the counted ones for the next round.
            Assert.InRange(nowBought, Bought, Bought + 1);
            Assert.InRange(nowClaimed, Claimed, Claimed + 1);
            (Bought, Claimed) = (nowBought, nowClaimed);
        }

        public void Shop(string address)
        {
            try
            {
                while (true)
                {
                    if (Ask(address, "/shop/buyProduct", $$"""{"productId":{{Product}},"buyCount":1}""")) Bought++;
                    // Mails are claimed in the order of their ids, so the next id follows from the
                    // count. This works after a restart because Check has corrected the count.
                    if (Ask(address, "/lobby/rewardMail", $$"""{"mailIds":[{{Claimed + 1}}]}""")) Claimed++;
                }
            }
            catch (Exception fault) when (fault is HttpRequestException or IOException or System.Text.Json.JsonException)
            {
                // The request has failed, because the server was killed.
            }
        }

        private bool Ask(string address, string path, string body) => Peer.Send<HttpResponse>(address + path, token, body).isSuccess;
    }
}
