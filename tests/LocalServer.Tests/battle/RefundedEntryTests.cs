using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that the price is refunded with the next account response if the response to the start of a battle was lost.</summary>
public sealed class RefundedEntryTests : ModeTests, IDisposable
{
    private readonly LossyLine line;

    public RefundedEntryTests() : base("Window")
    {
        SkipTutorials();
        line = new(Server);
        ChooseServer(line);
    }

    public new void Dispose()
    {
        base.Dispose();
        line.Dispose();
    }

    [Theory]
    [InlineData(SceneType.BattleGround, false)]
    [InlineData(SceneType.BattleGround, true)]
    [InlineData(SceneType.AlchemistDungeon, false)]
    [InlineData(SceneType.GuildRaidBoss, false)]
    public void Lobby_windows_show_the_refunded_attempt_if_the_response_to_a_battle_start_is_lost(SceneType mode, bool isAccountLost)
    {
        Arrange(mode);
        var way = BattleWays.To(mode);
        Start(way[..^1]);
        var before = Entries();
        Lose("start", isCarriedOut: true, way[^1]);
        if (isAccountLost) Lose("getAccount", isCarriedOut: false, way[0]);
        way[0](Find<LobbyMain>()!);
        Wait(5);
        line.Requests = 0;
        Wait(5);
        // The windows may reload their data once after a lost start, but must then stop sending requests.
        Assert.Equal((before, 0), (Entries(), line.Requests));
    }

    /// <summary>The server has kept the response to the lost account request. The next request must get the account as it is by then.</summary>
    [Fact]
    public void The_client_learns_of_a_victory_even_if_an_earlier_account_response_was_lost()
    {
        Arrange(SceneType.Stage);
        var way = BattleWays.To(SceneType.Stage, stage: 3);
        Start(way[..^1]);
        Lose("start", isCarriedOut: true, way[^1]);
        Lose("getAccount", isCarriedOut: true, static lobby => lobby.OnClick_MailBtn());
        Lose("getAccount", isCarriedOut: false, way[^1]);
        Find<BattleMain>()!.SendCheat("ClearStage", []);
        Wait(8);
        Find<BattleMain>()!.OnClick_BattleReturn(isRetreat: false);
        Client.World.StepUntil(() => Find<LobbyMain>() != null);
        Wait(5);
        StoreText.Differences(Store, Client.FreshStore()).MustBeNone();
    }

    private void Lose(string path, bool isCarriedOut, Action<LobbyMain> action)
    {
        line.Lost = (path, isCarriedOut);
        action(Find<LobbyMain>()!);
        Wait(4);
        Assert.Null(line.Lost);
        Find<UICommonMessageWindow>()?.BackWindow();
        Wait(0.1f);
    }

    private static string Entries() => $"{Store.GetDailyDungeon(DailyDungeonType.BattleGround)?.entranceCount} "
        + $"{string.Join('/', Store.alchemistDungeonFormations.Select(static one => one.entranceCount))} "
        + string.Join('/', Store.guildMemberRaids.Where(static one => one.memberId == 1).Select(static one => one.entranceCount));

    private sealed class LossyLine(GameServer server) : Relay(server)
    {
        /// <summary>The path of the next request that is lost, and whether the server carries it out.</summary>
        public (string Path, bool IsCarriedOut)? Lost { get; set; }

        public int Requests { get; set; }

        protected override TestAnswer Pass(TestRequest request)
        {
            Requests++;
            if (Lost is not { } lost || !request.Path.Contains(lost.Path)) return Ask(request);
            Lost = null;
            if (lost.IsCarriedOut) Ask(request);
            return 502;
        }
    }
}
