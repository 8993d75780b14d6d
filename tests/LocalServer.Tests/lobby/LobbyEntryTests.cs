using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>How the lobby greets a player, and the ways out of it.</summary>
public sealed class LobbyEntryTests : LobbyVisit
{
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    private static int FirstTutorial => ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle1)!.Id;

    [Fact]
    public void The_chosen_squad_stands_around_the_fire()
    {
        Store.battleSquad = [Place(1, 3), Place(2, 0), Place(3, 5), Place(4, 8)];
        Enter();
        Assert.Equal([3, 5, 8], Camp().Select(hero => hero.GetComponent<UISpineLoader>()!.characterId));
        Device.LastSelectedPresetId = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;
        Store.battleSquad.RemoveAt(0);
        Lobby.LoadCampCharacters();
        Assert.Equal(2, Camp().Count());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Whoever_enters_over_a_failing_line_is_greeted_at_the_second_try_or_left_alone(int failures, bool isGreeted)
    {
        Server.Trials.IsConnectionDropped = true;
        Enter();
        for (var notice = 1; notice <= failures; notice++)
        {
            World.StepUntil(() => Find<UICommonMessageWindow>()!.IsOpened);
            Server.Trials.IsConnectionDropped = notice < failures;
            Do(_ => Find<UICommonMessageWindow>()!.BackWindow());
        }

        for (var i = 0; i < 20; i++) Rest();
        Assert.Equal((false, isGreeted), (Find<UICommonMessageWindow>()!.IsOpened, Find<UITutorialWindow>() is { IsOpened: true }));
    }

    [Theory]
    [InlineData(GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID)]
    [InlineData(GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID)]
    [InlineData(GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID)]
    public void Back_from_a_mode_the_player_finds_the_squad_that_was_chosen_before(int squadOfMode)
    {
        KnowAll();
        Device.LastSelectedPresetId = 2;
        Device.LastSelectedPresetId = squadOfMode;
        Enter();
        Do(it => it.OnClick_CharacterBtn());
        Assert.Equal((2, 2), (Device.LastSelectedPresetId, Find<UIEditSquadWindow>()!.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!.selectedPresetId));
    }

    /// <summary>Another player of the same machine has chosen it.</summary>
    [Theory]
    [InlineData(4, StageBattleMode.TwoXMode, StageBattleMode.NormalMode)]
    [InlineData(5, StageBattleMode.TwoXMode, StageBattleMode.TwoXMode)]
    [InlineData(9, StageBattleMode.TotalWarMode, StageBattleMode.NormalMode)]
    [InlineData(10, StageBattleMode.TotalWarMode, StageBattleMode.TotalWarMode)]
    public void Nobody_is_led_into_a_mode_that_is_still_closed(int clearedStage, StageBattleMode chosen, StageBattleMode expected)
    {
        Store.battleScenes = [new() { sceneId = clearedStage, worldDifficulty = 1, mode = 1, clearedRound = 99 }];
        Device.StageBattleMode = chosen;
        Enter();
        Assert.Equal(expected, Device.StageBattleMode);
    }

    [Fact]
    public void What_a_battle_has_brought_is_not_celebrated_again()
    {
        Store.UpdateHavingChange([new() { reason = (int)ChangeHavingReasonType.AccountLevelUpReward, gem = [100] }]);
        Store.KeepPresents([new() { reason = (int)ChangeHavingReasonType.DailyAttendance, gold = [3000] }]);
        Enter();
        Lobby.OnShow_RewardInfoWindow(ChangeHavingReasonType.DailyAttendance, 0);
        Assert.Equal((int)ChangeHavingReasonType.DailyAttendance, Assert.Single(Store.GetChangeHavingResult()).reason);
    }

    [Fact]
    public void A_stage_begins_with_a_full_squad_only()
    {
        Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = FirstTutorial });
        Enter();
        Store.battleSquad.RemoveAt(0);
        Assert.Empty(Do(it => it.OnClick_StartBattle(1)));
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Empty(Device.SavedWindowTypeStack);
        Store.battleSquad = [.. Enumerable.Range(1, 8).Select(place => Place(place, place))];
        Assert.Equal("/battle/startStageBattle", Do(it => it.OnClick_StartBattle(1)).Last());
        Assert.Contains(nameof(UILobbyMainWindow), Device.SavedWindowTypeStack);
        WaitForBattle("BattleStage_01");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_interrupted_run_goes_on_or_is_forgotten(bool isWanted)
    {
        KnowAll();
        Device.SelectedWorldDifficulty = 2;
        Device.SaveLastBattleSceneId(2);
        Device.SaveBattleData("run");
        Device.SelectedWorldDifficulty = 1;
        Enter();
        var question = Find<UIOptionalConfirmWindow>()!;
        Assert.True(question.IsOpened);
        if (isWanted)
        {
            Assert.Contains("/battle/startStageBattle", Do(_ => { }));
            WaitForBattle("BattleStage_02");
        }
        else
        {
            question.OnClick_Cancel();
            Assert.Equal((0, ""), (Device.GetLastBattleSceneId(), Device.GetBattleDataStr()));
            Assert.DoesNotContain("/battle/startStageBattle", Do(_ => { }));
        }

        Assert.Equal(isWanted ? 2 : 1, Device.SelectedWorldDifficulty);
    }

    [Fact]
    public void An_interrupted_run_waits_until_its_own_squad_is_full()
    {
        KnowAll();
        Device.LastSelectedPresetId = 2;
        Device.LastSelectedPresetId = GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID;
        InterruptedRun.Keep(2, new(), new());
        Enter();
        Do(_ => { });
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Equal(2, Device.LastSelectedPresetId);
    }

    [Fact]
    public void A_battle_that_cannot_go_on_is_told_of_once()
    {
        KnowAll();
        Device.UnsavedBattleSceneId = ClientDataStore.Instance.GetBattleSceneType(SceneType.DailyDungeon)!.Id;
        Enter();
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Enter();
        Assert.False(Find<UICommonMessageWindow>()!.IsOpened);
    }

    [Fact]
    public void A_run_that_cannot_go_on_leaves_the_lobby_as_it_is()
    {
        KnowAll();
        Device.SaveLastBattleSceneId(2);
        Enter();
        Server.Change(1, player => player.Squads.members.ForEach(place => place.characterId = 0));
        Assert.Equal("/battle/startStageBattle INVALID_REQUEST", Do(_ => { }).Last());
        CloseAll();
        Do(_ => Find<UICommonMessageWindow>()!.BackWindow());
        Do(it => it.OnClick_ProfileBtn());
        Assert.Contains("/lobby/getContentsAlarm", Do(_ => Find<UIProfileWindow>()!.BackWindow()));
    }

    [Fact]
    public void The_notice_that_the_server_is_away_can_be_closed()
    {
        KnowAll();
        Enter();
        CloseAll();
        Server.Trials.IsConnectionDropped = true;
        Do(it => it.OnClick_GuildBtn());
        World.StepUntil(() => Find<UICommonMessageWindow>()!.IsOpened);
        Server.Trials.IsConnectionDropped = false;
        Assert.Empty(Do(_ => Find<UICommonMessageWindow>()!.BackWindow()));
        Do(it => it.OnClick_ProfileBtn());
        Assert.Equal(["/lobby/getContentsAlarm", "/account/getAccount"], Do(_ => Find<UIProfileWindow>()!.BackWindow()).Take(2));
    }

    [Fact]
    public void A_refusal_read_over_another_window_does_not_keep_the_news_away()
    {
        KnowAll();
        Enter();
        CloseAll();
        Do(it => it.OnClick_ProfileBtn());
        Server.Trials.RefuseNext(ServerErrorCode.INVALID_REQUEST);
        Do(_ => CommonObject.FindOrCreate().serverConnector.GetCountry());
        Assert.True(Find<UICommonMessageWindow>()!.IsOpened);
        Assert.Empty(Do(_ => Find<UICommonMessageWindow>()!.BackWindow()));
        Assert.Contains("/lobby/getContentsAlarm", Do(_ => Find<UIProfileWindow>()!.BackWindow()));
    }

    [Fact]
    public void An_interrupted_run_waits_for_a_full_squad()
    {
        KnowAll();
        Device.SaveLastBattleSceneId(2);
        Store.battleSquad.RemoveAt(0);
        Enter();
        Assert.DoesNotContain("/battle/startStageBattle", Do(_ => { }));
        Assert.Equal((true, 2), (Find<UICommonMessageWindow>()!.IsOpened, Device.GetLastBattleSceneId()));
    }

    [Fact]
    public void Windows_come_back_with_the_kind_of_duel_that_they_were_about()
    {
        Device.SelectedPvPType = PvPType.TotalWar;
        Device.SaveWindowTypeStack([nameof(UIPvPOtherFormationWindow), nameof(UIPvPRankingWindow)]);
        Enter();
        Assert.Equal(PvPType.TotalWar, Find<UIPvPOtherFormationWindow>()!.pvpType);
        Assert.Equal(PvPType.TotalWar, Find<UIPvPRankingWindow>()!.pvpType);
    }

    [Fact]
    public void Another_language_brings_its_font_to_all_windows_and_to_cells_made_later()
    {
        Device.LastSelectedServerType = "asia";
        Enter();
        Do(it => it.OnClick_ChangeLanguage(SystemLanguage.Thai));
        World.StepUntil(() => World.Scenes.FindComponent<LobbyMain>() is { } next && next != Lobby && PrefabFontHelper.Instance.preloaded);
        Do(_ => { });
        var labels = Find<UICommonConfirmWindow>()!.Object.GetComponentsInChildren<Label>(includeHidden: true);
        var cell = PrefabFontHelper.Instance.CreateSlotInstance("Assets/Prefabs/UI/Slot/UIRewardInfoSlot.prefab", labels[0].Object)!;
        Assert.All(labels.Concat(cell.GetComponentsInChildren<Label>(includeHidden: true)), label => Assert.Contains("Thai", label.Font!.Name));
    }

    [Fact]
    public void Announcements_open_by_themselves_once_a_day_after_the_first_battle()
    {
        var today = World.Clock.UtcNow.ToLocalTime().Date;
        Device.LastNoticeTime = today.AddMonths(-1);
        Enter();
        World.Step(0);
        Assert.NotEmpty(Store.GetServerNotices());
        Assert.NotEqual(today, Device.LastNoticeTime);

        Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = FirstTutorial });
        Lobby.ShowServerAnnouncement(forceShow: false);
        Assert.Equal(today, Device.LastNoticeTime);
    }

    [Fact]
    public void Nothing_of_an_account_is_left_after_a_logout()
    {
        Enter();
        Do(it => it.OnClick_LogoutBtn());
        Assert.Equal(("", "", false), (Store.accessToken, CommonObject.FindOrCreate().serverConnector.accessToken, Store.IsAlreadySignIn()));
    }

    [Fact]
    public void An_answer_may_come_when_the_lobby_is_gone()
    {
        Enter();
        World.Service<HttpService>().HoldsFrames = false;
        Server.Trials.Delay = TimeSpan.FromMilliseconds(500);
        var connector = CommonObject.FindOrCreate().serverConnector;
        connector.GetContentsAlarm();
        World.Scenes.Load(CodeHelper.EmptyScene);
        World.Step(0);
        World.Step(0);
        Assert.Equal((false, true), (Lobby.Exists(), connector.IsRequested));
        World.StepUntil(() => !connector.IsRequested);
        World.Step(0);
    }

    /// <summary>No lesson is due, and no news.</summary>
    private void KnowAll()
    {
        foreach (var row in ClientDataStore.Instance.GetTutorials()) Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = row.Id });
        Device.LastNoticeTime = World.Clock.UtcNow.ToLocalTime().Date;
    }

    private void CloseAll()
    {
        while (World.Scenes.FindComponents<UILobbyWindowBase>().Find(window => !window.isBaseWindow) is { } open) Do(_ => open.BackWindow());
    }

    private IEnumerable<UILobbyCampCharacter> Camp() => World.Scenes.FindComponents<UILobbyCampCharacter>();

    private void WaitForBattle(string scene)
    {
        for (var i = 0; i < 200 && World.Scenes.FindComponent<BattleMain>() == null; i++) World.Step(0);
        Assert.Equal(scene, World.Scenes.Active.Name);
    }

    private static ServerBattleSquad Place(int place, int hero) => new() { presetId = 1, formationId = place, characterId = hero };
}
