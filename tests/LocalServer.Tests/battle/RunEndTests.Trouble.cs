using Engine;
using Engine.Tests;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Each kind of report gets into each trouble twice; then the next battle does.</summary>
public sealed partial class RunEndTests
{
    private static HttpServerConnector Connector => CommonObject.FindOrCreate().serverConnector;

    public static TheoryData<SceneType, Trouble> ModesAndEnds
    {
        get
        {
            var data = new TheoryData<SceneType, Trouble>();
            foreach (SceneType mode in Modes)
                foreach (var end in new[] { Trouble.LostSession, Trouble.OpenedElsewhere }) data.Add(mode, end);
            return data;
        }
    }

    [Theory]
    [MemberData(nameof(ModesAndEnds))]
    internal void A_victory_outlives_every_refusal(SceneType mode, Trouble end)
    {
        using var line = StartLine();
        Arrange(mode);
        Begin(mode);
        var player = new ScriptedPlayer(Client.World);
        Connector.SetIpAddress(line.Address);
        line.Trouble = Trouble.Refused;
        Battle.SendCheat("ClearStage", []);
        Read();
        // That a story has been read is told after the report.
        Wait(1);
        foreach (var trouble in new[] { Trouble.Refused, Trouble.Maintenance, Trouble.Lost, end })
            for (var time = 0; time < 2 && player.Answers().Count > 1; time++)
            {
                (line.Trouble, line.Requests) = (trouble, 0);
                player.Answers()[0].Submit();
                Wait(2);
                Assert.Equal(1, line.Requests);
                Assert.NotEmpty(player.Answers());
            }

        // No second attempt is offered where it cannot help.
        Assert.Single(player.Answers()).Submit();
        if (end == Trouble.LostSession) Client.World.StepUntil(() => Find<LoginMain>() != null);
        else Assert.True(Client.World.Service<Application>().IsQuitRequested);
        ForgetBattle();
        Client.SignIn("fighter");
        Start();
        WaitForResult(mode);
        Assert.Empty(ClientLocalDataStore.Instance.GetBattleReport());
    }

    [Fact]
    public void A_victory_is_not_given_up_because_something_else_was_refused()
    {
        using var line = StartLine();
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Connector.SetIpAddress(line.Address);
        line.Trouble = Trouble.Lost;
        Battle.SendCheat("ClearStage", []);
        Read();
        Wait(2);
        line.Trouble = Trouble.None;
        Server.Trials.RefuseNext(ServerErrorCode.INVALID_REQUEST);
        Connector.FinishBattleSceneDialog(1);
        Wait(1);
        Question.OnClick_Confirm();
        WaitForResult(SceneType.Stage);
    }

    [Fact]
    public void Each_next_floor_is_a_battle_of_its_own_after_an_answer_was_lost()
    {
        using var line = StartLine();
        Arrange(SceneType.InfiniteTower);
        Begin(SceneType.InfiniteTower);
        Connector.SetIpAddress(line.Address);
        for (var floor = 1; floor < 4; floor++)
        {
            Win(SceneType.InfiniteTower);
            Assert.Equal(floor, Store.infiniteTower.floor);
            if (floor == 1) Meet(line, Trouble.Lost, Battle.OnClick_NextInfiniteTowerFloor);
            GoOn(line, Battle.OnClick_NextInfiniteTowerFloor);
        }
    }

    [Fact]
    public void A_harder_dungeon_is_one_step_harder_however_often_it_was_asked_for()
    {
        using var line = StartLine();
        Arrange(SceneType.DailyDungeon);
        Begin(SceneType.DailyDungeon);
        ClientLocalDataStore.Instance.SelectedDailyDungeonType = DailyDungeonType.GoldDungeon;
        Connector.SetIpAddress(line.Address);
        Win(SceneType.DailyDungeon);
        foreach (var trouble in new[] { Trouble.Refused, Trouble.Lost }) Meet(line, trouble, Battle.OnClick_NextDailyDungeonDifficulty);
        Assert.Equal(1, ClientDataStore.Instance.SelectedStageDifficulty);
        GoOn(line, Battle.OnClick_NextDailyDungeonDifficulty);
        Assert.Equal(2, ClientDataStore.Instance.SelectedStageDifficulty);
    }

    private TroubledLine StartLine()
    {
        ServerAddresses.NetworkProbes = [Server.Address + "/info/version.gvs"];
        return new(Server);
    }

    private void Win(SceneType mode)
    {
        Battle.SendCheat("ClearStage", []);
        for (var i = 0; i < 50 && Find<UIStoryDialogWindow>() is { IsOpened: true } story; i++) story.OnBackKey();
        WaitForResult(mode);
    }

    /// <summary>Twice, from the result.</summary>
    private void Meet(TroubledLine line, Trouble trouble, Action next)
    {
        var player = new ScriptedPlayer(Client.World);
        for (var time = 0; time < 2; time++)
        {
            (line.Trouble, line.Requests) = (trouble, 0);
            next();
            Wait(2);
            Assert.Equal(1, line.Requests);
            Assert.Single(player.Answers()).Submit();
        }
    }

    private void GoOn(TroubledLine line, Action next)
    {
        line.Trouble = Trouble.None;
        next();
        Wait(3);
        Battle = Find<Battle.BattleMain>()!;
        Connector.SetIpAddress(line.Address);
    }
}
