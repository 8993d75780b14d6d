/*
 * Checks that a victory still counts when its report meets errors, a new sign-in, an updated
 * server or a delay. Two tests send the client's requests through a TroubledLine, which fails as
 * its Trouble says and counts requests. They switch the connector to it only after the battle has
 * begun, so the start isn't disturbed. The other tests use the normal connection and change the
 * player's data or put off the report instead.
 */
using Engine;
using Engine.Tests;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Sends every kind of battle report while the connection or the server fails.</summary>
public sealed partial class RunEndTests
{
    private static HttpServerConnector Connector => CommonObject.FindOrCreate().serverConnector;

    /// <summary>
    /// Combines all modes with the two failures that can't be retried: a lost session leads to the
    /// login scene, and a game opened elsewhere quits.
    /// </summary>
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
    internal void A_victory_is_rewarded_after_server_errors_and_a_new_sign_in(SceneType mode, Trouble end)
    {
        using var line = StartLine();
        Arrange(mode);
        Begin(mode);
        var player = new ScriptedPlayer(Client.World);
        Connector.SetIpAddress(line.Address);
        // Set before the victory, so that the first report already fails and the dialog with its
        // buttons appears.
        line.Trouble = Trouble.Refused;
        Battle.SendCheat("ClearStage", []);
        Read();
        // The client reports the story as read only after it has sent the battle's report.
        Wait(1);
        // Presses the first button up to twice per failure, as long as there is another button
        // beside it. Each press must send exactly one request and lead to a new dialog. The final
        // failure comes last because it leaves only one button.
        foreach (var trouble in new[] { Trouble.Refused, Trouble.Maintenance, Trouble.Lost, end })
            for (var time = 0; time < 2 && player.Answers().Count > 1; time++)
            {
                (line.Trouble, line.Requests) = (trouble, 0);
                player.Answers()[0].Submit();
                Wait(2);
                Assert.Equal(1, line.Requests);
                Assert.NotEmpty(player.Answers());
            }

        // The only button left leads out of the battle, because a retry wouldn't help.
        Assert.Single(player.Answers()).Submit();
        if (end == Trouble.LostSession) Client.World.StepUntil(() => Find<LoginMain>() != null);
        else Assert.True(Client.World.Service<Application>().IsQuitRequested);
        ForgetBattle();
        Client.SignIn("fighter");
        // Nothing is fought again after the new sign-in. The result must come from the report that
        // the client has kept, and the kept report must then be gone.
        Start();
        WaitForResult(mode);
        Assert.Empty(ClientLocalDataStore.Instance.GetBattleReport());
    }

    [Fact]
    public void A_victory_is_not_lost_if_the_server_refuses_an_unrelated_request()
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
        // The line works again, so the next request reaches the server and uses up the refusal.
        // That request is the one about the dialog, and confirming the open question afterwards
        // must still deliver the victory.
        Server.SimulatedFailures.RefuseNext(ServerErrorCode.INVALID_REQUEST);
        Connector.FinishBattleSceneDialog(1);
        Wait(1);
        Question.OnClick_Confirm();
        WaitForResult(SceneType.Stage);
    }

    /// <summary>After an update, the server refuses most requests until the player signs in again.</summary>
    [Fact]
    public void A_stage_with_stories_can_be_finished_after_an_update_of_the_server()
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        // Changed only after the battle has begun, so that the refusals meet the requests at its
        // end.
        Server.Change(1, static player => player.Identity.release = "earlier");
        Win();
        ReadStory();
        WaitForResult(SceneType.Stage);
        Assert.False(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Single(Store.battleSceneStories);
    }

    [Fact]
    public void The_next_difficulty_of_a_dungeon_can_be_started_even_if_the_last_victory_was_reported_late()
    {
        Arrange(SceneType.DailyDungeon);
        PutOff(SceneType.DailyDungeon);
        var lobby = Find<LobbyMain>()!;
        lobby.OnClick_DailyDungeonSlot(DailyDungeonType.ExclusiveWeaponDungeon);
        Wait(1);
        lobby.OnClick_StartDailyDungeon(DailyDungeonType.ExclusiveWeaponDungeon, 1);
        // The test wins no fight after this start, so the result has to come from the victory that
        // was put off.
        WaitForResult(SceneType.DailyDungeon);
        Battle = Find<Battle.BattleMain>()!;
        Battle.OnClick_NextDailyDungeonDifficulty();
        Wait(3);
        Assert.Equal(SceneOf(SceneType.DailyDungeon), Store.stageBattle.sceneId);
        Assert.Equal(2, ClientDataStore.Instance.SelectedStageDifficulty);
    }

    private TroubledLine StartLine()
    {
        // The probe goes directly to the server and not through the line, so the line's failures
        // don't affect it.
        ServerAddresses.NetworkProbes = [Server.Address + "/info/version.gvs"];
        return new(Server);
    }
}
