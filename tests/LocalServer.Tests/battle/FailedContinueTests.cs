using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks which squad and windows the game uses after an interrupted battle was continued, or after the attempt failed.</summary>
public sealed class FailedContinueTests : InterruptedBattleTests
{
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>Later error responses of the server must not change the selected squad either.</summary>
    [Theory]
    [InlineData(SceneType.Stage)]
    [InlineData(SceneType.TrialDungeon)]
    public void Players_can_still_switch_squads_after_an_interrupted_battle_could_not_be_continued(SceneType next)
    {
        foreach (SceneType mode in Modes) if (mode != SceneType.Stage) Arrange(mode);
        for (var place = 0; place < 8; place++) Place(2, place + 8);
        BorrowSquad();
        InterruptBattleground();
        FailToGoOn();
        Open(next);
        if (next == SceneType.Stage) Find<UIStageInfoWindow>()!.TurnTo(2);
        Wait(1);
        var chosen = Device.LastSelectedPresetId;
        // Send a request that the server refuses, because any response with an error code will do.
        Find<LobbyMain>()!.OnClick_AchievementReward(1);
        Wait(1);
        Find<UICommonMessageWindow>()?.BackWindow();
        Wait(1);
        Assert.Equal(chosen, Device.LastSelectedPresetId);
        BeginFromWindow(next);
        Find<UIOptionalConfirmWindow>()!.OnClick_Cancel();
        for (var i = 0; i < 100 && Find<BattleMain>() == null; i++) Wait(0.1f);
        Assert.Equal((chosen, next), (Device.LastSelectedPresetId, ClientDataStore.Instance.GetBattleSceneByName(Client.World.Scenes.Active.Name)?.ESceneType));
    }

    /// <summary>The way back must not lead to the windows of the battle that wasn't continued.</summary>
    [Fact]
    public void Leaving_the_formation_board_returns_to_the_window_that_opened_the_board()
    {
        InterruptBattleground();
        FailToGoOn();
        Open(SceneType.InfiniteTower);
        BattleWays.ToBoard(SceneType.InfiniteTower)(Find<LobbyMain>()!);
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Wait(3);
        Find<BattleMain>()!.OnClick_BattleReturn(isRetreat: true);
        SayYes();
        Client.World.StepUntil(() => Find<LobbyMain>() != null);
        Wait(2);
        Assert.True(Find<UIInfiniteTowerWindow>()!.IsOpened);
    }

    [Fact]
    public void A_resumed_battle_uses_the_squad_with_which_it_was_started()
    {
        for (var place = 0; place < 8; place++) Place(2, place + 8);
        var way = BattleWays.To(SceneType.BattleGround);
        Start(way[..^1]);
        Find<UIBattleGroundWindow>()!.TurnTo(2);
        way[^1](Find<LobbyMain>()!);
        Wait(3);
        Restart();
        AwaitQuestion();
        Device.LastSelectedPresetId = 1;
        GoOn();
        Assert.Equal(2, Device.LastSelectedPresetId);
    }

    /// <summary>After a restart, no window of the alchemist's dungeon has told the client yet which squads are confirmed.</summary>
    [Fact]
    public void An_alchemist_dungeon_squad_is_still_shown_as_confirmed_after_an_interrupted_battle_is_resumed()
    {
        Arrange(SceneType.AlchemistDungeon);
        Begin(SceneType.AlchemistDungeon);
        Restart();
        GoOn();
        Find<UIBattleFailHelpWindow>()!.OnClick_EnhanceCharacter();
        Client.World.StepUntil(() => Find<UIEditSquadWindow>() is { IsOpened: true });
        Wait(3);
        Assert.False(Find<UIEditSquadWindow>()!.alchemistFormationConfirmBtn.IsLit());
    }

    /// <summary>The run is continued after a restart, and then the same stage is fought again.</summary>
    [Fact]
    public void Continuing_a_battle_does_not_change_the_selected_squads_of_other_modes()
    {
        for (var place = 0; place < 8; place++) Place(2, place + 8);
        Start();
        Open(SceneType.Stage);
        Find<UIStageInfoWindow>()!.TurnTo(2);
        BeginFromWindow(SceneType.Stage);
        Wait(3);
        Restart();
        FailToGoOn();
        Open(SceneType.BattleGround);
        BeginFromWindow(SceneType.BattleGround);
        GoOn();
        Find<BattleMain>()!.OnClick_ReplayStageBattleBtn();
        Wait(2);
        var kept = Assert.Single(Server.Realm.Players.Find(1)!.Squads.modePresets);
        Assert.Equal(((int)PresetBattleMode.Stage, 2), (kept.battleMode, kept.presetId));
    }

    /// <summary>The formation is loaded by a separate request, which can fail.</summary>
    [Theory]
    [InlineData(SceneType.GuildRaidBoss)]
    [InlineData(SceneType.PvPBattleNormal)]
    [InlineData(SceneType.PvPBattleTotalWar)]
    public void A_battle_does_not_continue_if_its_saved_formation_could_not_be_loaded(SceneType mode)
    {
        Arrange(mode);
        Start(BattleWays.To(mode));
        Restart();
        FailToGoOn(seconds: 0.5f);
        Wait(3);
        Find<UICommonMessageWindow>()?.BackWindow();
        Assert.Null(Find<BattleMain>());
        BattleWays.To(SceneType.Stage)[^1](Find<LobbyMain>()!);
        Wait(1);
        Find<UIOptionalConfirmWindow>()!.OnClick_Confirm();
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Wait(2);
        Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
    }

    private void Open(SceneType mode)
    {
        foreach (var action in BattleWays.To(mode, stage: 3)[..^1])
        {
            action(Find<LobbyMain>()!);
            Wait(1);
        }
    }

    private void BeginFromWindow(SceneType mode)
    {
        BattleWays.To(mode, stage: 3)[^1](Find<LobbyMain>()!);
        Wait(1);
    }

    private void InterruptBattleground()
    {
        Begin(SceneType.BattleGround);
        Wait(1);
        Restart();
    }

    /// <summary>Tries to continue the interrupted battle while the server is unreachable for a moment.</summary>
    private void FailToGoOn(float seconds = 2)
    {
        var question = AwaitQuestion();
        Server.SimulatedFailures.IsConnectionDropped = true;
        question.OnClick_Confirm();
        Wait(seconds);
        Server.SimulatedFailures.IsConnectionDropped = false;
        Find<UICommonMessageWindow>()?.BackWindow();
        Wait(1);
    }
}
