using Engine;
using Engine.Tests;
using Karvex.Scenes;
using Karvex.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Each kind of request, sent from the lobby, gets into trouble twice. There is a button that leads on, and nothing is asked for ever.</summary>
public sealed class LobbyTroubleTests : LobbyVisit
{
    /// <summary>Frames that it takes to say why an answer was lost, and some more.</summary>
    private const int Verdict = 30;

    private readonly TroubledLine line;
    private readonly ScriptedPlayer player;
    private readonly List<string> faults = [];

    public LobbyTroubleTests()
    {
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
    public void After_a_passing_trouble_the_lobby_goes_on(Trouble trouble)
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

        Assert.Empty(faults);
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
    }

    [Theory]
    [InlineData(Trouble.Maintenance)]
    [InlineData(Trouble.OpenedElsewhere)]
    [InlineData(Trouble.LostSession)]
    public void A_lasting_trouble_leads_out_of_the_lobby(Trouble trouble)
    {
        // Something was missed before.
        Meet(Trouble.Lost, Kinds.First());
        foreach (var kind in Kinds)
        {
            Windows.CloseAllWindow();
            for (var time = 0; time < 2; time++) Meet(trouble, kind);
        }

        Assert.Empty(faults);
        Assert.Single(player.Answers()).Submit();
        if (trouble == Trouble.LostSession) World.StepUntil(() => Find<LoginMain>() != null);
        else Assert.True(World.Service<Application>().IsQuitRequested);
    }

    /// <summary>All but the one that ends the account.</summary>
    private static IEnumerable<SentKind> Kinds => SentKinds.All.Where(static kind => kind.Path != "/account/deleteAccount");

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
