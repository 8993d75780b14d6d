using Engine;
using Engine.Tests;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that the lobby stays usable when a request fails twice, for every kind of request. A button must offer a way to continue, and no request
/// may be repeated endlessly.
/// </summary>
public sealed class LobbyTroubleTests : LobbyVisit
{
    /// <summary>Frames until the game knows why a response was lost, plus a few more.</summary>
    private const int Verdict = 30;

    private readonly TroubledLine line;
    private readonly ScriptedPlayer player;
    private readonly List<string> faults = [];

    public LobbyTroubleTests()
    {
        Client.Connector.Object.KeepAcrossScenes();
        LearnAll();
        EnterAtRest();
        line = new(Server);
        player = new(World);
        ServerAddresses.NetworkProbes = [Server.Address + "/info/version.gvs"];
        Connector.SetIpAddress(line.Address);
    }

    private static HttpServerConnector Connector => CommonObject.FindOrCreate().serverConnector;

    [Theory]
    [InlineData(Trouble.Lost)]
    [InlineData(Trouble.Refused)]
    public void The_lobby_stays_usable_after_a_lost_response_or_a_server_error_for_any_request(Trouble trouble)
    {
        foreach (var kind in Kinds)
        {
            for (var time = 0; time < 2; time++)
            {
                Meet(trouble, kind);
                player.Answers().FirstOrDefault()?.Submit();
                Settle();
                if (line.Requests > 1) faults.Add($"{kind.Path} leads to {line.Requests} requests");
                if (player.Answers().Count > 0) faults.Add($"{kind.Path} is told twice");
            }

            line.Trouble = Trouble.None;
            if (!Do(_ => Connector.GetCountry()).Contains("/account/getCountry")) faults.Add($"Nothing can be done after {kind.Path}");
        }

        faults.MustBeNone();
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
    }

    [Theory]
    [InlineData(Trouble.Maintenance)]
    [InlineData(Trouble.OpenedElsewhere)]
    [InlineData(Trouble.LostSession)]
    public void Leaving_the_lobby_is_the_only_choice_during_maintenance_or_after_a_lost_session(Trouble trouble)
    {
        foreach (var kind in SentKinds.All)
        {
            // Let the requests of the home screen succeed, which opens when the windows are closed.
            line.Trouble = Trouble.None;
            World.StepUntil(static () => !Connector.IsBusy);
            Connector.MarkResponseLost();
            for (var time = 0; time < 2; time++) Meet(trouble, kind);
            if (player.Answers() is not [var wayOut]) faults.Add($"{kind.Path} has {player.Answers().Count} ways out");
            else wayOut.Submit();
            if (trouble == Trouble.LostSession)
            {
                ComeBack();
                continue;
            }

            if (!World.Service<Application>().IsQuitRequested) faults.Add($"{kind.Path} does not let go");
            World.Provide(new Application(World));
            Windows.CloseAllWindow();
        }

        faults.MustBeNone();
    }

    [Theory]
    [InlineData(Trouble.Lost)]
    [InlineData(Trouble.Refused)]
    public void An_account_can_still_be_deleted_after_two_attempts_to_delete_it_have_failed(Trouble trouble)
    {
        for (var time = 0; time < 2; time++)
        {
            Meet(trouble, SentKinds.All.First(IsEnd));
            player.Answers().FirstOrDefault()?.Submit();
            Settle();
        }

        line.Trouble = Trouble.None;
        Events.OnClick_DeleteAccount();
        for (var i = 0; i < 100 && Find<LoginMain>() == null; i++)
        {
            player.Answers().FirstOrDefault()?.Submit();
            Settle();
        }

        faults.MustBeNone();
        Assert.NotNull(Find<LoginMain>());
        // The account must be gone, so that the next sign-in creates a new one.
        Assert.Null(Server.Realm.Players.FindByIdentity((int)PlatformType.GUEST, "rich"));
        // If the response was lost, the game only learns that the player must sign in again.
        if (trouble == Trouble.Refused) Assert.Equal("", ClientLocalDataStore.Instance.LastLoginGuestId);
    }

    private static IEnumerable<SentKind> Kinds => SentKinds.All.Where(static kind => !IsEnd(kind));

    /// <summary>Whether the request deletes the account.</summary>
    private static bool IsEnd(SentKind kind) => kind.Path == "/account/deleteAccount";

    /// <summary>Signs in again and returns to the lobby.</summary>
    private void ComeBack()
    {
        World.StepUntil(() => Find<LoginMain>() != null);
        Find<LoginMain>()!.Object.Destroy();
        Settle();
        Log.Least = LogLevel.Info;
        Client.SignIn("rich");
        EnterAtRest();
        Connector.SetIpAddress(line.Address);
    }

    private void Meet(Trouble trouble, SentKind kind)
    {
        (line.Trouble, line.Requests) = (trouble, 0);
        kind.Send(Connector);
        Settle();
        for (var i = 0; i < Verdict && trouble == Trouble.Lost && Find<UICommonMessageWindow>() is { IsOpened: false }; i++) World.Step(0);
        if (line.Requests > 1) faults.Add($"{kind.Path} leads to {line.Requests} requests at once");
        if (player.Answers().Count == 0) faults.Add($"{kind.Path} leaves the player without a word");
    }

    private void Settle()
    {
        for (var i = 0; i < 4; i++) World.Step(0);
    }
}
