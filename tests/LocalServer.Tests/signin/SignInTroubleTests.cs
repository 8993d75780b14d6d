using Engine;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that new players reach the lobby, or can at least quit the game, if requests fail repeatedly.</summary>
public sealed class SignInTroubleTests : DataFolderTests
{
    private const string Country = "/account/getCountry", SignIn = "/account/signin", Account = "/account/getAccount", NewAccount = "/account/createAccount";

    /// <summary>Seconds between two looks at the screen, and the highest number of looks.</summary>
    private const double Pause = 0.5;
    private const int MostLooks = 80;

    private TroubledLine? line;

    public override void Dispose()
    {
        line?.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(Trouble.Lost, Country, SignIn, Account, NewAccount)]
    [InlineData(Trouble.Refused, Country, SignIn, Account, NewAccount)]
    [InlineData(Trouble.LostSession, Country, SignIn, Account, NewAccount)]
    public void New_players_reach_the_lobby_even_if_every_request_fails_twice(Trouble trouble, params string[] paths) =>
        Assert.True(ReachesLobby(trouble, paths));

    /// <summary>
    /// Only the request for the country is retried, so it fails twice in each start. Later requests end the game at their first failure.
    /// </summary>
    [Theory]
    [InlineData(Trouble.Maintenance, Country, SignIn)]
    [InlineData(Trouble.Maintenance, Account)]
    [InlineData(Trouble.Maintenance, NewAccount)]
    [InlineData(Trouble.OpenedElsewhere, Country, SignIn)]
    [InlineData(Trouble.OpenedElsewhere, Account)]
    [InlineData(Trouble.OpenedElsewhere, NewAccount)]
    public void Players_can_start_the_game_again_after_maintenance_or_a_sign_in_on_another_device(Trouble trouble, params string[] paths)
    {
        for (var time = 0; time < 2; time++) Assert.False(ReachesLobby(trouble, paths));
        Assert.True(ReachesLobby(trouble, []));
    }

    [Theory]
    [InlineData(Trouble.Refused, true, ServerErrorCode.SERVER_INTERNAL_ERROR)]
    [InlineData(Trouble.Lost, true, ServerErrorCode.CANNOT_CONNECT_SERVER)]
    [InlineData(Trouble.Lost, false, ServerErrorCode.NO_REACHABLE_NETWORK)]
    public void Players_see_why_an_account_request_has_failed_and_can_sign_in_again(
        Trouble trouble, bool isNetworkThere, ServerErrorCode told)
    {
        using var run = Start(trouble);
        ServerAddresses.NetworkProbes = isNetworkThere ? [run.Server.Address + "/info/version.gvs"] : [];
        run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        run.WaitFor<UISelectPlatformWindow>();
        (line!.From, line.Left) = (Account, 1);
        PlayAsGuest();
        Assert.Equal(TextManagerExtension.GetText($"{told}"), run.WaitFor<UICommonMessageWindow>().messageText.Text);
        run.Find<UICommonMessageWindow>()!.BackWindow();
        PlayAsGuest();
        run.WaitFor<UISetNicknameWindow>();
        Assert.Null(run.Find<UISelectPlatformWindow>());

        void PlayAsGuest()
        {
            Assert.NotNull(run.Find<UISelectPlatformWindow>());
            run.Press<UISelectPlatformWindow>("LoginGUEST");
            run.Press<UICommonConfirmWindow>("Confirm");
        }
    }

    /// <summary>
    /// Starts the game and plays until the lobby can be entered. For each of the given paths, a request with this path and the next request fail.
    /// Returns false if the game has ended instead.
    /// </summary>
    private bool ReachesLobby(Trouble trouble, string[] paths)
    {
        using var run = Start(trouble);
        ServerAddresses.NetworkProbes = [run.Server.Address + "/info/version.gvs"];
        var player = new ScriptedPlayer(run.World);
        var waiting = new Queue<string>(paths);
        var looks = 0;
        while (!run.World.Service<Application>().IsQuitRequested && !ProgramRun.Store.IsAlreadyLogin())
        {
            Assert.True(looks++ < MostLooks, $"No way on at {string.Join(", ", waiting)}.");
            if (line!.Left == 0 && waiting.TryDequeue(out var next)) (line.From, line.Left) = (next, 2);
            Act(run, player);
            player.Wait(Pause);
        }

        Assert.Empty(waiting);
        Assert.InRange(line!.Requests, 1, 6 * paths.Length + 6);
        var isEnd = run.World.Service<Application>().IsQuitRequested;
        Assert.Equal(isEnd ? 1 : 0, line.Left);
        return !isEnd;
    }

    private ProgramRun Start(Trouble trouble) => new(folder, contentHost: server =>
    {
        line?.Dispose();
        return (line = new(server) { Trouble = trouble, Left = 0 }).Address;
    });

    /// <summary>Does what the window in front asks for, for example presses its default button or enters a name.</summary>
    private void Act(ProgramRun run, ScriptedPlayer player)
    {
        if (player.Answers().FirstOrDefault() is { } answer) answer.Submit();
        else if (run.Find<UISetNicknameWindow>() is { } name)
        {
            name.inputField.Text = $"Robin{line!.Requests}";
            run.Press<UISetNicknameWindow>("Confirm");
        }
        else if (run.Find<UIAgreeTermOfUseWindow>() != null) run.Press<UIAgreeTermOfUseWindow>("allAgreeStartBtn");
        else if (run.Find<UISelectPlatformWindow>() != null) run.Press<UISelectPlatformWindow>("LoginGUEST");
        else if (run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true } title) title.OnClick_TouchToScreen();
    }
}
