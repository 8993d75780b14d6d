using Engine;
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>What can go wrong before the lobby, and the way on from it.</summary>
public sealed class StartTroubleTests : DataFolderTests
{
    private readonly HttpClient web = new();
    private TestHost? host;
    private volatile bool isUp;

    public override void Dispose()
    {
        host?.Dispose();
        web.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_silent_server_is_told_after_a_while_and_the_game_goes_on_when_it_answers()
    {
        using var run = StartBehindHost();
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() != null);
        Step(run, seconds: 9);
        Assert.Null(run.Find<UICommonConfirmWindow>());
        Step(run, seconds: 2);
        Assert.Equal(TextManagerExtension.GetText("CANNOT_CONNECT_SERVER"), run.Find<UICommonConfirmWindow>()!.messageText.Text);
        run.Press<UICommonConfirmWindow>("Retry");
        Step(run, seconds: 1);
        Assert.Null(run.Find<UICommonConfirmWindow>());
        Step(run, seconds: 10);
        Assert.NotNull(run.Find<UICommonConfirmWindow>());

        isUp = true;
        run.WaitFor<UIAgreeTermOfUseWindow>();
        Assert.Null(run.Find<UICommonConfirmWindow>());
        Step(run, seconds: 12);
        Assert.Null(run.Find<UICommonConfirmWindow>());
    }

    [Fact]
    public void Who_does_not_want_to_wait_for_the_server_can_leave()
    {
        using var run = StartBehindHost();
        run.Press<UICommonConfirmWindow>("QuitApplication");
        Assert.True(run.World.Service<Application>().IsQuitRequested);
    }

    [Fact]
    public void A_server_that_is_lost_before_the_country_is_asked_again_by_itself()
    {
        using var run = new ProgramRun(folder);
        run.Server.Trials.IsConnectionDropped = true;
        run.WaitFor<UICommonConfirmWindow>();
        run.Server.Trials.IsConnectionDropped = false;
        run.WaitFor<UIAgreeTermOfUseWindow>();
        Assert.Null(run.Find<UICommonConfirmWindow>());
    }

    [Fact]
    public void Who_tries_again_after_a_refusal_is_told_when_the_server_has_gone_meanwhile()
    {
        using var run = new ProgramRun(folder);
        // Whenever this runs, and should midnight come meanwhile.
        var today = new DateTimeOffset(DateTime.UtcNow.Date);
        run.Server.Trials.Maintenance = new()
        {
            startDate = today.AddDays(-1).ToUnixTimeMilliseconds(), endDate = today.AddDays(2).AddMinutes(-1).ToUnixTimeMilliseconds(),
        };
        Assert.EndsWith("From 00:00 to 23:59 UTC", run.WaitFor<UICommonConfirmWindow>().messageText.Text);
        run.Server.Trials.IsConnectionDropped = true;
        run.Press<UICommonConfirmWindow>("Retry");
        Step(run, seconds: 9);
        Assert.Null(run.Find<UICommonConfirmWindow>());
        Step(run, seconds: 2);
        Assert.Equal(TextManagerExtension.GetText("CANNOT_CONNECT_SERVER"), run.Find<UICommonConfirmWindow>()!.messageText.Text);
    }

    [Fact]
    public void Guests_need_no_identity_service()
    {
        using var run = new ProgramRun(folder);
        run.World.Service<IdentityService>().Fault = "It is down.";
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UISetNicknameWindow>();
    }

    [Fact]
    public void Whom_the_identity_service_does_not_vouch_for_can_choose_another_way()
    {
        using (var run = new ProgramRun(folder))
        {
            run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
            run.Press<UISelectPlatformWindow>("LoginGOOGLE");
            run.World.StepUntil(() => run.World.Service<IdentityService>().CurrentUser != null);
        }

        using (var run = new ProgramRun(folder))
        {
            run.World.StepUntil(() => run.Find<IdentityConnector>() is { IsInitialized: true });
            run.World.Service<IdentityService>().Fault = "It is down.";
            run.WaitFor<UISelectPlatformWindow>();
        }
    }

    [Fact]
    public void Damaged_design_data_stops_the_game_and_the_next_start_is_whole()
    {
        var table = Path.Combine(folder, "bundles", "design", "Assets", "DesignData", "CSV", "CharacterExp.csv");
        Directory.CreateDirectory(Path.GetDirectoryName(table)!);
        File.WriteAllText(table, "Level|Exp\n1|10\n3|10");
        using (var run = new ProgramRun(folder))
        {
            var message = run.WaitFor<UICommonConfirmWindow>();
            Assert.Equal(TextManagerExtension.GetText("BrokenGameData"), message.messageText.Text);
            Step(run, seconds: 3);
            Assert.Null(run.Find<UIAgreeTermOfUseWindow>());
            run.Press<UICommonConfirmWindow>("QuitApplication");
            Assert.True(run.World.Service<Application>().IsQuitRequested);
        }

        using (var run = new ProgramRun(folder)) run.WaitFor<UIAgreeTermOfUseWindow>();
    }

    private static void Step(ProgramRun run, float seconds)
    {
        for (var time = 0f; time < seconds; time += run.World.Options.FixedStep!.Value) run.World.Step(0);
    }

    /// <summary>It answers nothing useful until it is up.</summary>
    private ProgramRun StartBehindHost() => new(folder, contentHost: server =>
    {
        host = new TestHost(request => isUp ? web.GetStringAsync(server.Address + request.Path).Result : 503);
        return host.Address;
    });
}
