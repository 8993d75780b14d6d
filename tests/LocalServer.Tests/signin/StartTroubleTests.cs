/*
 * Runs the game from its start to the sign-in windows while the server, the content host or the
 * identity service fails, and checks which window the player gets. Some tests put a host in front
 * of the server with StartBehindHost and bring it up through isUp; the others set faults on the
 * running server or identity service. Step advances the world in fixed steps, so limits in seconds
 * are checked in game time. Tests with two runs use the same data folder for both, so the second
 * finds what the first has left.
 */
using Engine;
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks the ways to continue after problems between the start of the game and the lobby.</summary>
public sealed class StartTroubleTests : DataFolderTests
{
    private readonly HttpClient web = new();
    /// <summary>
    /// Created by the callback in StartBehindHost, so it stays null in tests that start the game
    /// directly.
    /// </summary>
    private TestHost? host;
    /// <summary>
    /// Volatile because a test sets it while the host's request handler may be reading it on
    /// another thread.
    /// </summary>
    private volatile bool isUp;

    public override void Dispose()
    {
        host?.Dispose();
        web.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_message_appears_if_the_server_does_not_respond_for_10_seconds_and_closes_when_it_does()
    {
        using var run = StartBehindHost();
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() != null);
        // 9 seconds and then 2 more straddle the limit of 10: nothing may show at 9, and the
        // message must be there at 11.
        Step(run, seconds: 9);
        Assert.Null(run.Find<UICommonConfirmWindow>());
        Step(run, seconds: 2);
        Assert.Equal(TextManagerExtension.GetText("CANNOT_CONNECT_SERVER"), run.Find<UICommonConfirmWindow>()!.messageText.Text);
        run.Press<UICommonConfirmWindow>("Retry");
        Step(run, seconds: 1);
        Assert.Null(run.Find<UICommonConfirmWindow>());
        // Together with the second before, this makes 11 seconds since Retry, so the wait must
        // have started again from zero.
        Step(run, seconds: 10);
        Assert.NotNull(run.Find<UICommonConfirmWindow>());

        isUp = true;
        run.WaitFor<UIAgreeTermOfUseWindow>();
        Assert.Null(run.Find<UICommonConfirmWindow>());
        // 12 seconds exceed the limit, so a countdown that was still running would bring the
        // message back.
        Step(run, seconds: 12);
        Assert.Null(run.Find<UICommonConfirmWindow>());
    }

    [Fact]
    public void Players_can_quit_instead_of_waiting_for_the_server()
    {
        using var run = StartBehindHost();
        run.Press<UICommonConfirmWindow>("QuitApplication");
        Assert.True(run.World.Service<Application>().IsQuitRequested);
    }

    [Fact]
    public void The_game_requests_the_country_of_the_player_again_after_a_lost_connection()
    {
        using var run = new ProgramRun(folder);
        run.Server.SimulatedFailures.IsConnectionDropped = true;
        run.WaitFor<UICommonConfirmWindow>();
        // No button is pressed after this, so the terms window appears only if the game repeats
        // the request by itself.
        run.Server.SimulatedFailures.IsConnectionDropped = false;
        run.WaitFor<UIAgreeTermOfUseWindow>();
        Assert.Null(run.Find<UICommonConfirmWindow>());
    }

    [Fact]
    public void Retrying_after_maintenance_shows_an_error_if_the_server_is_unreachable()
    {
        using var run = new ProgramRun(folder);
        // The period covers yesterday to tomorrow, so the test works at any time, even if midnight passes.
        var today = new DateTimeOffset(DateTime.UtcNow.Date);
        // The end is midnight two days ahead less one minute: on the 10th, the period runs from
        // the 9th at 00:00 to the 11th at 23:59, hence the times in the message.
        run.Server.SimulatedFailures.Maintenance = new()
        {
            startDate = today.AddDays(-1).ToUnixTimeMilliseconds(), endDate = today.AddDays(2).AddMinutes(-1).ToUnixTimeMilliseconds(),
        };
        Assert.EndsWith("From 00:00 to 23:59 UTC", run.WaitFor<UICommonConfirmWindow>().messageText.Text);
        run.Server.SimulatedFailures.IsConnectionDropped = true;
        run.Press<UICommonConfirmWindow>("Retry");
        Step(run, seconds: 9);
        Assert.Null(run.Find<UICommonConfirmWindow>());
        Step(run, seconds: 2);
        Assert.Equal(TextManagerExtension.GetText("CANNOT_CONNECT_SERVER"), run.Find<UICommonConfirmWindow>()!.messageText.Text);
    }

    [Fact]
    public void Guests_can_sign_in_while_the_identity_service_is_unavailable()
    {
        using var run = new ProgramRun(folder);
        run.World.Service<IdentityService>().Fault = "It is down.";
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UISetNicknameWindow>();
    }

    [Fact]
    public void Returning_players_can_choose_a_sign_in_method_while_the_identity_service_is_unavailable()
    {
        using (var run = new ProgramRun(folder))
        {
            run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
            run.Press<UISelectPlatformWindow>("LoginGOOGLE");
            run.World.StepUntil(() => run.World.Service<IdentityService>().CurrentUser != null);
        }

        using (var run = new ProgramRun(folder))
        {
            // The fault must come after the connector is initialized, so that it hits a returning
            // player's sign-in and not the setup of the service.
            run.World.StepUntil(() => run.Find<IdentityConnector>() is { IsInitialized: true });
            run.World.Service<IdentityService>().Fault = "It is down.";
            run.WaitFor<UISelectPlatformWindow>();
        }
    }

    [Fact]
    public void Corrupt_game_data_stops_the_game_and_is_repaired_at_the_next_start()
    {
        var bundle = new BundleInfo { label = "design", size = 1, sha256 = new string('0', 64) };
        var installed = Path.Combine(folder, "bundles", bundle.label);
        var tables = Directory.CreateDirectory(Path.Combine(installed, "Assets", "DesignData", "CSV")).FullName;
        File.WriteAllText(Path.Combine(tables, "CharacterExp.csv"), "Level|Exp\n1|10\n3|10");
        // This hash matches the manifest offered below, so the planted folder counts as installed
        // and its table, which lacks level 2, is read.
        File.WriteAllText(Path.Combine(installed, "bundle.sha256"), bundle.sha256);
        isUp = true;
        using (var run = StartBehindHost(bundle))
        {
            var message = run.WaitFor<UICommonConfirmWindow>();
            Assert.Equal(TextManagerExtension.GetText("BrokenGameData"), message.messageText.Text);
            Step(run, seconds: 3);
            Assert.Null(run.Find<UIAgreeTermOfUseWindow>());
            run.Press<UICommonConfirmWindow>("QuitApplication");
            Assert.True(run.World.Service<Application>().IsQuitRequested);
        }

        // This start does without the host and its manifest, but keeps the folder with the broken
        // table.
        using (var run = new ProgramRun(folder)) run.WaitFor<UIAgreeTermOfUseWindow>();
    }

    private static void Step(ProgramRun run, float seconds)
    {
        // Rounds up to whole steps: with a fixed step of 0.4, one second takes 3 calls. A world
        // without a fixed step makes this throw.
        for (var time = 0f; time < seconds; time += run.World.Options.FixedStep!.Value) run.World.Step(0);
    }

    /// <summary>Starts the game behind a host that answers only with errors until <c>isUp</c> is set.</summary>
    private ProgramRun StartBehindHost(params List<BundleInfo> offered) => new(folder, contentHost: server =>
    {
        host = new TestHost(request => !isUp ? 503
            : request.Path == "/bundles/manifest.json" ? RecordJson.Write(new BundleManifest { bundles = offered })
            : web.GetStringAsync(server.Address + request.Path).Result);
        return host.Address;
    });
}
