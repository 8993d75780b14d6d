using Engine;

namespace Karvex.LocalServer.Tests;

public sealed class StoreAgreementTests : LobbyVisit
{
    private const int Steps = 600;

    /// <summary>Both sides live by one clock.</summary>
    protected override DateTime Now => Client?.World.Clock.UtcNow ?? new WorldOptions().FixedStart;

    /// <summary>The lobby rarely asks for the whole account: what it puts together from the answers must stay the truth.</summary>
    [Fact]
    public void What_the_lobby_puts_together_is_the_account()
    {
        Server.Change(1, static player => player.Progress.missions =
            [.. ClientDataStore.Instance.GetStageBattleMissions(1, 1).Select(static row => new ServerStageBattleMission
            {
                sceneId = 1, worldDifficulty = 1, order = row.Order, succeed = true,
            })]);
        LearnAll();
        EnterAtRest();
        var walk = new MainRoadWalk(seed: 5, rest: () => World.Options.FixedStart += TimeSpan.FromMinutes(15));
        HashSet<string> granted = [];
        for (var i = 0; i < Steps; i++)
        {
            var (name, ask) = walk.Next();
            var codes = Do(_ => ask(CommonObject.FindOrCreate().serverConnector));
            Assert.DoesNotContain(codes, static one => one.EndsWith($" {ServerErrorCode.SERVER_INTERNAL_ERROR}"));
            if (codes is [var own, ..] && !own.Contains(' ')) granted.Add(name);
            var difference = string.Join('\n', StoreText.Differences(Store, Client.FreshStore()));
            Assert.True(difference.Length == 0, $"Step {i}, {name} ({string.Join(", ", codes)}):\n{difference}");
        }

        Assert.Empty(walk.Names.Except(granted));
    }
}
