/*
 * Drives the client against the local server, interrupts battles in several ways, and checks which
 * lobby windows are open once the player is back, along with the choices, damage or report that
 * should survive. Typically Arrange and Begin set up a battle, Win ends it, Kill restarts the
 * client, and GoBack leaves the battle and inspects the open windows. The steps share one client
 * world, one server and the client's local data store, so their order matters. A simulated failure
 * has to be on before Win and off again before Kill signs in, because the sign-in needs the
 * server's response.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that players return to the windows that led to a battle. After a restart, the program no longer knows these windows.</summary>
public sealed partial class RunEndTests
{
    [Theory]
    [InlineData(SceneType.Stage, nameof(UIStageInfoWindow))]
    [InlineData(SceneType.EventBossDungeon, nameof(UIEventBossDungeonWindow))]
    [InlineData(SceneType.EventHeroDungeon, nameof(UIEventBossDungeonWindow))]
    [InlineData(SceneType.AlchemistDungeon, nameof(UIAlchemistMapWindow))]
    public void Leaving_a_resumed_battle_opens_the_window_of_its_game_mode(SceneType mode, string window)
    {
        Arrange(mode);
        Begin(mode);
        Kill();
        // The lobby may show other windows first. Each failed check closes one of them, so
        // stepping goes on until the question about the interrupted battle is open.
        Client.World.StepUntil(() => CheckOrCloseWindow(() => Question.IsOpened));
        Question.OnClick_Confirm();
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Wait(1);
        GoBack(window);
    }

    [Theory]
    [InlineData(SceneType.Stage, nameof(UIStageInfoWindow))]
    [InlineData(SceneType.DailyDungeon, nameof(UIDailyDungeonSelectWindow))]
    [InlineData(SceneType.InfiniteTower, nameof(UIInfiniteTowerWindow))]
    [InlineData(SceneType.BattleGround, nameof(UIBattleGroundWindow))]
    [InlineData(SceneType.PvPBattleNormal, nameof(UIPvPInfoWindow))]
    [InlineData(SceneType.PvPBattleTotalWar, nameof(UIPvPInfoWindow))]
    [InlineData(SceneType.GuildRaidBoss, nameof(UIGuildRaidBossSelectWindow))]
    [InlineData(SceneType.EventScarecrowDungeon, nameof(UIEventBossDungeonWindow))]
    [InlineData(SceneType.AlchemistDungeon, nameof(UIAlchemistBuffSelectWindow))]
    [InlineData(SceneType.TrialDungeon, nameof(UITrialMapWindow))]
    public void Closing_a_battle_result_opens_the_window_of_its_game_mode_even_after_a_restart(SceneType mode, string window)
    {
        Arrange(mode);
        Begin(mode);
        // The response is dropped only while the victory is reported: the server has the result,
        // but the client doesn't know that and asks the player. Read waits for that question, so
        // the failure is still active when the report goes out.
        Server.SimulatedFailures.IsResponseDropped = true;
        Win();
        Read();
        Server.SimulatedFailures.IsResponseDropped = false;
        Kill();
        WaitForResult(mode);
        GoBack(window);
    }

    /// <summary>The battleground has more rounds than a stage, so the result must not be limited to the rounds of a stage.</summary>
    [Fact]
    public void A_battleground_result_includes_the_last_round_even_after_a_restart()
    {
        Begin(SceneType.BattleGround);
        // The loop runs 29 times, for 1 to 29, which takes a battle that begins in round 1 to the
        // 30 expected below.
        for (var round = 1; round < 30; round++) DataOf(Battle).IncreaseRound();
        Server.SimulatedFailures.IsResponseDropped = true;
        Win();
        Server.SimulatedFailures.IsResponseDropped = false;
        Kill();
        WaitForResult(SceneType.BattleGround);
        Assert.Contains("30", Find<UIBattleGroundClearWindow>()!.roundText.Text);
    }

    /// <summary>
    /// The runtime looks up this private field by its name. If the field is renamed, this still
    /// compiles but fails when it is called.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData DataOf(BattleMain main);

    [Fact]
    public void Leaving_a_stage_returns_to_its_stage_window_even_if_the_stage_was_started_from_a_result_window()
    {
        Arrange(SceneType.Stage);
        Start(it => it.OnClick_BattleChapter(3), it => it.OnClick_StartBattle(3));
        Win();
        // Nothing fails here, so no question about a lost report appears. Read would wait for one,
        // so only the story is skipped.
        ReadStory();
        WaitForResult(SceneType.Stage);
        Battle.OnClick_NextStageBattleBtn();
        // The battle began as stage 3, so the next one is stage 4. GoBack takes the stage name
        // from the active scene, and thus expects the window of stage 4 rather than 3.
        Client.World.StepUntil(() => Client.World.Scenes.Active.Name == "BattleStage_04");
        Wait(1);
        GoBack(nameof(UIStageInfoWindow));
    }

    [Theory]
    [InlineData(SceneType.Stage)]
    [InlineData(SceneType.AlchemistDungeon)]
    public void A_resumed_battle_keeps_the_mode_and_difficulty_with_which_it_was_started(SceneType mode)
    {
        var device = ClientLocalDataStore.Instance;
        Arrange(mode);
        (device.StageBattleMode, device.SelectedAlchemistDifficultyType) = (StageBattleMode.TwoXMode, AlchemistDifficultyType.Hard);
        Begin(mode);
        // The choices are kept as text, so later changes to the objects behind them can't alter
        // the expected value.
        var chosen = GeneralJson.Write(BattleChoices.GetCurrent());
        Kill();
        (device.StageBattleMode, device.SelectedAlchemistDifficultyType, device.SelectedAlchemistNodeId, device.SelectedEventBossDungeonDifficulty) =
            (StageBattleMode.NormalMode, AlchemistDifficultyType.Normal, 4, 7);
        // The device now holds other choices than the battle started with. If resuming read them
        // from the device, the final comparison would fail.
        Client.World.StepUntil(() => CheckOrCloseWindow(() => Question.IsOpened));
        Question.OnClick_Confirm();
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Assert.Equal(chosen, GeneralJson.Write(BattleChoices.GetCurrent()));
    }

    [Fact]
    public void The_duel_window_stays_usable_while_a_duel_report_is_waiting_to_be_sent()
    {
        Arrange(SceneType.PvPBattleNormal);
        PutOff(SceneType.PvPBattleNormal);
        Find<LobbyMain>()!.OnClick_PvPModeBtn(PvPType.Normal);
        Wait(1);
        Store.MarkWindowsOutdated(); // Simulates a new day.
        Wait(3);
        Assert.True(Find<UIPvPInfoWindow>() is { IsOpened: true });

        Find<LobbyMain>()!.OnClick_StartPvPSetFormation(PvPType.Normal);
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Wait(1);
        GoBack(nameof(UIPvPInfoWindow));
        Find<LobbyMain>()!.OnClick_PvPModeBtn(PvPType.TotalWar);
        Wait(1);
        Find<LobbyMain>()!.OnClick_PvPBattleStartBtn(isUseAdditionalCount: false, PvPType.TotalWar);
        // The click was for the total war, but the waiting report of the normal duel goes first.
        // WaitForResult accepts the same window for both duel modes, so it is the win count that
        // shows which duel was rewarded.
        WaitForResult(SceneType.PvPBattleNormal);
        Assert.Equal(1, Store.GetPvPStatus(PvPType.Normal)!.winCount);
    }

    [Fact]
    public void The_raid_window_shows_the_latest_total_damage_of_the_guild_after_a_practice_raid()
    {
        Arrange(SceneType.GuildRaidBoss);
        Start(it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(1), it => it.OnClick_GuildRaidPracticeBtn(1));
        // The damage changes only on the server, so the window can show it only if the client
        // requests the guild's data again after the practice raid.
        Server.Realm.RunAlone(() => Server.Realm.Guilds.All.First(static guild => guild.raids.Count > 0).raids[0].damage = 123_456_789);
        Battle.OnClick_BattleReturn(isRetreat: true);
        SayYes();
        GoBack(nameof(UIGuildRaidWindow));
        Assert.Contains("123,456,789", Find<UIGuildRaidWindow>()!.totalScoreText.Text);
    }

    [Fact]
    public void A_practice_raid_does_not_delete_an_interrupted_battle()
    {
        Arrange(SceneType.GuildRaidBoss);
        Start(it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(1), it => it.OnClick_GuildRaidPracticeBtn(1));
        // Plants a record of an interrupted battle in scene 2 while the practice raid is running.
        // If the end of the practice raid cleared or replaced it, SceneId would no longer be 2.
        InterruptedRun.Keep(2, new(), new());
        Battle.OnClick_BattleReturn(isRetreat: true);
        SayYes();
        Client.World.StepUntil(() => Find<UIGuildRaidClearResultWindow>() is { returnBtn.Object.IsActive: true });
        Assert.Equal(2, InterruptedRun.SceneId);
    }

    /// <summary>Restarts the program. Only saved files and the state of the server are left.</summary>
    private void Kill()
    {
        ForgetBattle();
        // The remembered windows and the selected scene are cleared too. Otherwise GoBack could
        // succeed from memory, without the client deriving the window from the game mode.
        ClientLocalDataStore.Instance.ClearSavedWindowTypeStack();
        ClientLocalDataStore.Instance.SelectedSceneId = 0;
        // The store must go before the sign-in, so that the new session starts without the data of
        // the old one.
        ServerDataStore.Destroy();
        Client.SignIn("fighter");
        Start();
    }

    /// <summary>
    /// Leaves the battle and checks that the expected window is among the open ones. Others may be
    /// open as well, because a window can lie on top of the one that led to it. A battle scene must
    /// be active when this is called.
    /// </summary>
    private void GoBack(string expected)
    {
        // The scene must be read before leaving, because afterwards the lobby is the active scene.
        var fought = ClientDataStore.Instance.GetBattleSceneByName(Client.World.Scenes.Active.Name)!;
        Find<BattleMain>()!.OnClick_BattleReturn(isRetreat: false);
        Client.World.StepUntil(() => Find<LobbyMain>() != null);
        // Wait until all windows have their data.
        Wait(3);
        var open = Client.World.Scenes.FindComponents<UILobbyWindowBase>().FindAll(static window => window.IsOpened);
        Assert.Contains(expected, open.Select(static window => window.GetType().Name));
        // The type alone doesn't tell one stage from another, so the title is compared with the
        // name of the stage that was fought.
        if (open.Find(static window => window is UIStageInfoWindow) is UIStageInfoWindow stage)
            Assert.Equal(TextManagerExtension.GetText(fought.NameKey), stage.nameText.Text);
    }
}
