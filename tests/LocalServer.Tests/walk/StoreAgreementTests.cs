/*
 * Plays 600 random steps of MainRoadWalk in the lobby and compares the client's store with a
 * freshly read one after each. Checking every time makes the failure name the step that caused the
 * difference. At the end, each kind of request must have succeeded at least once.
 */
using Engine;

namespace Karvex.LocalServer.Tests;

public sealed class StoreAgreementTests : LobbyVisit
{
    private const int Steps = 600;

    /// <summary>Client and server share one clock.</summary>
    protected override DateTime Now => Client?.World.Clock.UtcNow ?? new WorldOptions().FixedStart;

    /// <summary>The lobby rarely reads the whole account, so the state that it assembles from responses must stay correct.</summary>
    [Fact]
    public void The_client_has_the_same_account_data_as_the_server_after_random_requests()
    {
        Server.Change(1, static player => player.Progress.missions =
            [.. ClientDataStore.Instance.GetStageBattleMissions(1, 1).Select(static row => new ServerStageBattleMission
            {
                sceneId = 1, worldDifficulty = 1, order = row.Order, succeed = true,
            })]);
        LearnAll();
        EnterAtRest();
        // Each "rest" moves the start time on by 15 minutes, so that the walk also covers changes
        // that come with time.
        var walk = new MainRoadWalk(seed: 5, rest: () => World.Options.FixedStart += TimeSpan.FromMinutes(15));
        HashSet<string> granted = [];
        for (var i = 0; i < Steps; i++)
        {
            var (name, ask) = walk.Next();
            var codes = Do(_ => ask(CommonObject.FindOrCreate().serverConnector));
            Assert.DoesNotContain(codes, static one => one.EndsWith($" {ServerErrorCode.SERVER_INTERNAL_ERROR}"));
            // Refused requests are listed with an error code after a space, so an entry without a
            // space was granted. Only the first entry counts, not requests that follow in the same
            // step.
            if (codes is [var own, ..] && !own.Contains(' ')) granted.Add(name);
            var difference = string.Join('\n', StoreText.Differences(Store, Client.FreshStore()));
            Assert.True(difference.Length == 0, $"Step {i}, {name} ({string.Join(", ", codes)}):\n{difference}");
        }

        // A name left over was only ever refused, so its effect on the store was never compared.
        // Changing the seed, the number of steps or the table can cause this.
        Assert.Empty(walk.Names.Except(granted));
    }
}
