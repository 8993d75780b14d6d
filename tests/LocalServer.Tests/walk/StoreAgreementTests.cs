namespace Karvex.LocalServer.Tests;

public sealed class StoreAgreementTests
{
    private const int Steps = 2000;

    /// <summary>The client never asks for its account again: what it patched together must stay the truth.</summary>
    [Fact]
    public void What_a_client_patched_together_is_its_account()
    {
        var now = new DateTime(2026, 3, 4, 15, 30, 0); // Soon after midnight of the server.
        using var server = GameServer.Start(new GameServerOptions { Seed = 5, Clock = () => now });
        var client = new TestClient(server);
        client.Begin("walker", "Walker");
        server.MakeRich(1);
        client.SignIn("walker");
        var walk = new MainRoadWalk(client, seed: 5, rest: () => now += TimeSpan.FromMinutes(15));
        for (var i = 0; i < Steps; i++)
        {
            var step = walk.Step();
            var (patched, fresh) = (StoreText.Of(TestClient.Store), StoreText.Of(client.FreshStore()));
            if (patched != fresh) Assert.Fail($"Step {i}, {step}:\n{Difference(patched, fresh)}");
        }

        Assert.Equal("", string.Join(", ", walk.Granted.Where(step => step.Value == 0).Select(step => step.Key)));
    }

    private static string Difference(string patched, string fresh)
    {
        var (client, server) = (patched.Split('\n'), fresh.Split('\n'));
        return $"the client has\n{string.Join('\n', client.Except(server))}\nthe server has\n{string.Join('\n', server.Except(client))}";
    }
}
