/*
 * Runs the lobby on the client against the local server and checks its state through windows,
 * saved settings and requests. A test usually writes its starting state to Store (the client's
 * account data) or Device (what the device remembers) before it calls Enter, because the lobby
 * decides on entry what to open, restore or correct. Do then runs an action on the lobby and
 * returns the paths of the requests that were sent, so an empty list means that the action caused
 * none. KnowAll keeps tutorials and announcements out of tests about other windows, and CloseAll
 * clears the view once the lobby is open.
 */
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks the windows that the lobby shows when a player enters, and the ways out of the lobby.</summary>
public sealed class LobbyEntryTests : LobbyVisit
{
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>
    /// Progress on this tutorial is what makes the tutorial battle count as played in the tests
    /// below.
    /// </summary>
    private static int FirstTutorial => ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle1)!.Id;

    [Fact]
    public void The_camp_in_the_lobby_shows_the_heroes_of_the_selected_squad()
    {
        // Place 2 of preset 1 has character 0 and counts as empty, so the camp shows three heroes
        // for four places. Hero 9 belongs to preset 2 and must not appear yet.
        Store.battleSquad = [Place(1, 3), Place(2, 0), Place(3, 5), Place(4, 8), new() { presetId = 2, formationId = 1, characterId = 9 }];
        Enter();
        Assert.Equal([3, 5, 8], Camp().Select(hero => hero.GetComponent<UISpineLoader>()!.characterId));
        // The order matters. Preset 2 shows hero 9, and the trial dungeon preset, which has no
        // members here, must still show hero 9 because the camp falls back to the squad selected
        // before it.
        foreach (var chosen in new[] { 2, GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID })
        {
            Device.LastSelectedPresetId = chosen;
            Lobby.LoadCampCharacters();
            Assert.Equal(9, Assert.Single(Camp()).GetComponent<UISpineLoader>()!.characterId);
        }
    }

    [Fact]
    public void The_narrator_leaves_the_camp_during_a_tutorial()
    {
        // The squad has two heroes, one of them the narrator. One is left in the camp while the
        // tutorial is open, and both stand there once it is closed.
        Store.battleSquad = [Place(1, UITutorialWindow.AideId), Place(2, 5)];
        Enter();
        World.StepUntil(() => Find<UITutorialWindow>()!.IsOpened);
        Assert.Single(Camp());
        Find<UITutorialWindow>()!.BackWindow();
        Assert.Equal(2, Camp().Count());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_lobby_tries_at_most_twice_to_show_the_windows_that_open_automatically(int failures, bool isGreeted)
    {
        // With one failure, the connection is back before the first message is closed, so the
        // second try opens the tutorial. With two, it is still down after the first message (1 <
        // 2) and comes back only before the second is closed. The tutorial then stays away
        // although the server could answer, which shows that there is no third try.
        Server.SimulatedFailures.IsConnectionDropped = true;
        Enter();
        for (var notice = 1; notice <= failures; notice++)
        {
            World.StepUntil(() => Find<UICommonMessageWindow>()!.IsOpened);
            // Has to be set before the message is closed, because closing it leads to the next
            // try.
            Server.SimulatedFailures.IsConnectionDropped = notice < failures;
            Do(_ => Find<UICommonMessageWindow>()!.BackWindow());
        }

        // Leaves enough time for a further try to show itself, so a missing window means that none
        // was made.
        for (var i = 0; i < 20; i++) Rest();
        Assert.Equal((false, isGreeted), (Find<UICommonMessageWindow>()!.IsOpened, Find<UITutorialWindow>() is { IsOpened: true }));
    }

    [Theory]
    [InlineData(GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID)]
    [InlineData(GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID)]
    [InlineData(GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID)]
    public void The_previously_selected_squad_is_selected_again_after_playing_another_mode(int squadOfMode)
    {
        KnowAll();
        // Both assignments are needed: the first is the squad to return to, the second the squad
        // of the mode played last.
        Device.LastSelectedPresetId = 2;
        Device.LastSelectedPresetId = squadOfMode;
        Enter();
        Do(it => it.OnClick_CharacterBtn());
        Assert.Equal((2, 2), (Device.LastSelectedPresetId, Find<UIEditSquadWindow>()!.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!.selectedPresetId));
    }

    /// <summary>An unlocked mode can become locked again if the account is restored to an older state.</summary>
    [Theory]
    [InlineData(4, StageBattleMode.TwoXMode, StageBattleMode.NormalMode)]
    [InlineData(5, StageBattleMode.TwoXMode, StageBattleMode.TwoXMode)]
    [InlineData(9, StageBattleMode.TotalWarMode, StageBattleMode.NormalMode)]
    [InlineData(10, StageBattleMode.TotalWarMode, StageBattleMode.TotalWarMode)]
    public void A_saved_stage_mode_that_is_still_locked_for_the_player_is_not_selected(
        int clearedStage, StageBattleMode chosen, StageBattleMode expected)
    {
        // This single cleared stage decides what is unlocked. Scene 5 is enough for TwoXMode and
        // scene 10 for TotalWarMode. One scene less, and entering the lobby replaces the saved
        // mode with NormalMode.
        Store.battleScenes = [new() { sceneId = clearedStage, worldDifficulty = 1, mode = 1, clearedRound = 99 }];
        Device.StageBattleMode = chosen;
        Enter();
        Assert.Equal(expected, Device.StageBattleMode);
    }

    [Fact]
    public void Rewards_already_shown_after_a_battle_are_not_shown_again_in_the_lobby()
    {
        // The level-up reward plays the one already shown after the battle, and the attendance
        // reward the one still kept for the lobby. Only the second may be left in the result.
        Store.UpdateHavingChange([new() { reason = (int)ChangeHavingReasonType.AccountLevelUpReward, gem = [100] }]);
        Store.KeepPresents([new() { reason = (int)ChangeHavingReasonType.DailyAttendance, gold = [3000] }]);
        Enter();
        Lobby.OnShow_RewardInfoWindow(ChangeHavingReasonType.DailyAttendance, 0);
        Assert.Equal((int)ChangeHavingReasonType.DailyAttendance, Assert.Single(Store.GetChangeHavingResult()).reason);
    }

    [Fact]
    public void A_stage_can_be_started_only_with_a_full_squad()
    {
        Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = FirstTutorial });
        Enter();
        // With one member missing, the start must stop on the client: no request, a message, and
        // no saved window stack that a later visit would restore.
        Store.battleSquad.RemoveAt(0);
        Assert.Empty(Do(it => it.OnClick_StartBattle(1)));
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Empty(Device.SavedWindowTypeStack);
        // Fills places 1 to 8 with heroes 1 to 8, which makes the squad full. The same click now
        // sends the start request and saves the open windows.
        Store.battleSquad = [.. Enumerable.Range(1, 8).Select(place => Place(place, place))];
        Assert.Equal("/battle/startStageBattle", Do(it => it.OnClick_StartBattle(1)).Last());
        Assert.Contains(nameof(UILobbyMainWindow), Device.SavedWindowTypeStack);
        WaitForBattle("BattleStage_01");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_interrupted_battle_is_continued_or_discarded_as_the_player_chooses(bool isWanted)
    {
        KnowAll();
        // The battle is saved under difficulty 2, but the lobby is entered with 1. The last
        // assertion can therefore tell whether continuing switched back to the difficulty of the
        // battle.
        Device.SelectedWorldDifficulty = 2;
        Device.SaveLastBattleSceneId(2);
        Device.SaveBattleData("run");
        Device.SelectedWorldDifficulty = 1;
        Enter();
        var question = Find<UIOptionalConfirmWindow>()!;
        Assert.True(question.IsOpened);
        if (isWanted)
        {
            // The action is empty: the open question leads to the start request without an answer
            // from the player.
            Assert.Contains("/battle/startStageBattle", Do(_ => { }));
            WaitForBattle("BattleStage_02");
        }
        else
        {
            question.OnClick_Cancel();
            // Cancelling has to clear the scene and the saved run together. The empty action
            // afterwards gives a delayed start the chance to show up.
            Assert.Equal((0, ""), (Device.GetLastBattleSceneId(), Device.GetBattleDataStr()));
            Assert.DoesNotContain("/battle/startStageBattle", Do(_ => { }));
        }

        Assert.Equal(isWanted ? 2 : 1, Device.SelectedWorldDifficulty);
    }

    [Fact]
    public void An_interrupted_battle_can_be_continued_only_if_its_squad_is_full()
    {
        KnowAll();
        // Preset 2 is selected before the preset of the mode, so it is the one the lobby returns
        // to. The run cannot go on with that squad, so a message opens.
        Device.LastSelectedPresetId = 2;
        Device.LastSelectedPresetId = GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID;
        InterruptedRun.Keep(2, new(), new());
        Enter();
        Do(_ => { });
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Equal(2, Device.LastSelectedPresetId);
    }

    [Fact]
    public void A_battle_that_cannot_be_continued_is_reported_only_once()
    {
        KnowAll();
        Device.UnsavedBattleSceneId = ClientDataStore.Instance.GetBattleSceneType(SceneType.DailyDungeon)!.Id;
        Enter();
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        // Nothing is set again before this second visit, so the first one must have used up the
        // report.
        Enter();
        Assert.False(Find<UICommonMessageWindow>()!.IsOpened);
    }

    [Fact]
    public void The_lobby_stays_usable_after_the_server_refuses_to_continue_a_battle()
    {
        KnowAll();
        Device.SaveLastBattleSceneId(2);
        Enter();
        // Empties the squad on the server only, after entry. The client still regards its own
        // squad as full and sends the request, so the refusal comes from the server.
        Server.Change(1, player => player.Squads.members.ForEach(place => place.characterId = 0));
        Assert.Equal("/battle/startStageBattle INVALID_REQUEST", Do(_ => { }).Last());
        CloseAll();
        Do(_ => Find<UICommonMessageWindow>()!.BackWindow());
        // Opening and closing the profile shows that the lobby still reacts, since the return to
        // it asks for the notifications again.
        Do(it => it.OnClick_ProfileBtn());
        Assert.Contains("/lobby/getContentsAlarm", Do(_ => Find<UIProfileWindow>()!.BackWindow()));
    }

    [Fact]
    public void The_message_about_a_lost_connection_can_be_closed()
    {
        KnowAll();
        Enter();
        CloseAll();
        Server.SimulatedFailures.IsConnectionDropped = true;
        Do(it => it.OnClick_GuildBtn());
        World.StepUntil(() => Find<UICommonMessageWindow>()!.IsOpened);
        // The connection works again before the message is closed, so the empty list means that
        // closing it sends nothing by itself.
        Server.SimulatedFailures.IsConnectionDropped = false;
        Assert.Empty(Do(_ => Find<UICommonMessageWindow>()!.BackWindow()));
        Do(it => it.OnClick_ProfileBtn());
        // Compares only the first two requests and their order; others may follow.
        Assert.Equal(["/lobby/getContentsAlarm", "/account/getAccount"], Do(_ => Find<UIProfileWindow>()!.BackWindow()).Take(2));
    }

    [Fact]
    public void Closing_a_window_updates_the_lobby_notifications_even_if_an_error_message_was_shown_before()
    {
        KnowAll();
        Enter();
        CloseAll();
        Do(it => it.OnClick_ProfileBtn());
        // The refusal is used up by the next request, GetCountry, while the profile is open.
        // Closing the message must send nothing, and closing the profile below it must still
        // update the notifications.
        Server.SimulatedFailures.RefuseNext(ServerErrorCode.INVALID_REQUEST);
        Do(_ => CommonObject.FindOrCreate().serverConnector.GetCountry());
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Empty(Do(_ => Find<UICommonMessageWindow>()!.BackWindow()));
        Assert.Contains("/lobby/getContentsAlarm", Do(_ => Find<UIProfileWindow>()!.BackWindow()));
    }

    [Fact]
    public void An_interrupted_battle_is_not_discarded_if_the_squad_is_too_small_to_continue_it()
    {
        KnowAll();
        Device.SaveLastBattleSceneId(2);
        // The squad is short before entry, so the client itself holds the battle back. Unlike a
        // cancelled question, this keeps the saved scene 2 for a later visit.
        Store.battleSquad.RemoveAt(0);
        Enter();
        Assert.DoesNotContain("/battle/startStageBattle", Do(_ => { }));
        Assert.Equal((true, 2), (Find<UICommonMessageWindow>()!.IsOpened, Device.GetLastBattleSceneId()));
    }

    [Fact]
    public void Restored_duel_windows_keep_the_selected_type_of_duel()
    {
        // Entry reopens both windows from the saved stack, without the clicks that would normally
        // choose a type, so they must take it from the device.
        Device.SelectedPvPType = PvPType.TotalWar;
        Device.SaveWindowTypeStack([nameof(UIPvPOtherFormationWindow), nameof(UIPvPRankingWindow)]);
        Enter();
        Assert.Equal(PvPType.TotalWar, Find<UIPvPOtherFormationWindow>()!.pvpType);
        Assert.Equal(PvPType.TotalWar, Find<UIPvPRankingWindow>()!.pvpType);
    }

    [Fact]
    public void Changing_the_language_changes_the_font_of_existing_windows_and_of_new_list_cells()
    {
        Device.LastSelectedServerType = "asia";
        Enter();
        Do(it => it.OnClick_ChangeLanguage(SystemLanguage.Thai));
        // The change loads a new lobby while Lobby still refers to the old one. Waiting for a
        // different instance and for the preloaded fonts keeps the test from reading labels too
        // early.
        World.StepUntil(() => World.Scenes.FindComponent<LobbyMain>() is { } next && next != Lobby && PrefabFontHelper.Instance.preloaded);
        Do(_ => { });
        var labels = Find<UICommonConfirmWindow>()!.Object.GetComponentsInChildren<Label>(includeHidden: true);
        // Created after the change, so it covers cells made later, while the labels cover a window
        // that already exists.
        var cell = PrefabFontHelper.Instance.CreateSlotInstance("Assets/Prefabs/UI/Slot/UIRewardInfoSlot.prefab", labels[0].Object)!;
        Assert.All(labels.Concat(cell.GetComponentsInChildren<Label>(includeHidden: true)), label => Assert.Contains("Thai", label.Font!.Name));
    }

    [Fact]
    public void Announcements_are_shown_only_after_the_tutorial_battle()
    {
        var today = World.Clock.UtcNow.ToLocalTime().Date;
        Device.LastNoticeTime = today.AddMonths(-1);
        Enter();
        World.Step(0);
        // Proves that there were announcements to show, so the unchanged date is due to the
        // missing tutorial battle and not to an empty list.
        Assert.NotEmpty(Store.GetServerNotices());
        Assert.NotEqual(today, Device.LastNoticeTime);

        Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = FirstTutorial });
        Lobby.ShowServerAnnouncement(forceShow: false);
        Assert.Equal(today, Device.LastNoticeTime);
    }

    [Fact]
    public void Signing_out_clears_the_account_and_its_access_token()
    {
        Enter();
        Do(it => it.OnClick_LogoutBtn());
        // The token is held both by the store and by the connector, so both are checked.
        Assert.Equal(("", "", false), (Store.accessToken, CommonObject.FindOrCreate().serverConnector.accessToken, Store.IsAlreadySignIn()));
    }

    [Fact]
    public void A_response_that_arrives_after_the_lobby_has_closed_causes_no_error()
    {
        Enter();
        // Lets frames go by while the delayed answer is pending, so that the scene can change
        // before it arrives.
        World.Service<HttpService>().HoldsFrames = false;
        Server.SimulatedFailures.Delay = TimeSpan.FromMilliseconds(500);
        var connector = CommonObject.FindOrCreate().serverConnector;
        connector.GetContentsAlarm();
        World.Scenes.Load(CodeHelper.EmptyScene);
        World.Step(0);
        World.Step(0);
        // Confirms the situation under test: the lobby is gone and its request is still open.
        Assert.Equal((false, true), (Lobby.Exists(), connector.IsRequested));
        World.StepUntil(() => !connector.IsRequested);
        // One more frame after the answer. The test passes if nothing throws up to here.
        World.Step(0);
    }

    /// <summary>Marks all tutorials and today's announcements as seen.</summary>
    private void KnowAll()
    {
        // Changes only the client's data, and callers do it before Enter. The date is the local
        // one, as in the announcement test.
        foreach (var row in ClientDataStore.Instance.GetTutorials()) Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = row.Id });
        Device.LastNoticeTime = World.Clock.UtcNow.ToLocalTime().Date;
    }

    /// <summary>
    /// Searches again after each closing, because one window can make way for the next. It ends
    /// when only base windows are found, so a window that refuses to close would keep it running.
    /// </summary>
    private void CloseAll()
    {
        while (World.Scenes.FindComponents<UILobbyWindowBase>().Find(window => !window.isBaseWindow) is { } open) Do(_ => open.BackWindow());
    }

    private IEnumerable<UILobbyCampCharacter> Camp() => World.Scenes.FindComponents<UILobbyCampCharacter>();

    private void WaitForBattle(string scene)
    {
        // Gives up after 200 frames, so a battle that does not start fails at the scene name
        // instead of hanging.
        for (var i = 0; i < 200 && World.Scenes.FindComponent<BattleMain>() == null; i++) World.Step(0);
        Assert.Equal(scene, World.Scenes.Active.Name);
    }

    private static ServerBattleSquad Place(int place, int hero) => new() { presetId = 1, formationId = place, characterId = hero };
}
