/*
 * Checks what open lobby windows do when time passes, by moving the clock that client and server
 * share. Most tests prepare the account on the server, sign in, enter the lobby and open a window.
 * They then add a time span to World.Options.FixedStart, run 150 frames so that the client can
 * notice the new time, and call Do with an empty click, which waits for the server's answers.
 * Changes to the account come before the sign-in, so that the client starts with them. The daily
 * reset test shares UseUp, CountPresents and Shown with the tests here.
 */
using System.Globalization;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that the lobby stays up to date for players who stay in it for days or weeks.</summary>
public sealed partial class LongVisitTests : LobbyVisit
{
    /// <summary>
    /// Each click is sent straight from the home screen, without the clicks that a player would
    /// need on the way. The name of the type identifies the entry in the theory below, so a type
    /// may occur just once.
    /// </summary>
    private static readonly (Type Window, Action<IUILobbyEventHandler> Open)[] places =
    [
        (typeof(UILobbyMainWindow), static _ => { }),
        (typeof(UIBattleModeWindow), static it => it.OnClick_CombatBtn()),
        (typeof(UIChapterSelectWindow), static it => it.OnClick_BattleModeBtn(BattleMode.Stage)),
        (typeof(UIStageInfoWindow), static it => it.OnClick_BattleChapter(1)),
        (typeof(UIDailyDungeonSelectWindow), static it => it.OnClick_BattleModeBtn(BattleMode.DailyDungeon)),
        (typeof(UIInfiniteTowerWindow), static it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower)),
        (typeof(UITrialMapWindow), static it => it.OnClick_BattleModeBtn(BattleMode.Trial)),
        (typeof(UIBattleGroundWindow), static it => it.OnClick_BattleModeBtn(BattleMode.BattleGround)),
        (typeof(UIAlchemistMapWindow), static it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon)),
        (typeof(UIPvPModeWindow), static it => it.OnClick_OpenPvPWindowBtn()),
        (typeof(UIPvPInfoWindow), static it => it.OnClick_PvPModeBtn(PvPType.Normal)),
        (typeof(UIDispatchWindow), static it => it.OnClick_DispatchWindow()),
        (typeof(UIOfflineModeWindow), static it => it.OnClick_OfflineModeBtn()),
        (typeof(UIEventBossDungeonWindow), static it => it.OnClick_EventBossDungeon(GameEventType.BossDungeon, 1)),
        (typeof(UIQuestWindow), static it => it.OnClick_QuestBtn()),
        (typeof(UISeasonPassWindow), static it => it.OnClick_OpenSeasonPassWindow()),
        (typeof(UIShopWindow), static it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods)),
        (typeof(UISummonWindow), static it => it.OnClick_SummonWindowBtn()),
        (typeof(UIFriendWindow), static it => it.OnClick_OpenFriendWindow()),
        (typeof(UIGuildWindow), static it => it.OnClick_GuildBtn()),
        (typeof(UIGuildMemberWindow), static it => it.OnClick_GuildMemberBtn()),
        (typeof(UIGuildRaidRankingWindow), static it => it.OnClick_GuildRaidRankingBtn(0)),
    ];

    /// <summary>Client and server share one clock.</summary>
    protected override DateTime Now => Client?.World.Clock.UtcNow ?? new WorldOptions().FixedStart;

    /// <summary>
    /// Passes names instead of types and delegates, so that the test runner can list each case by
    /// itself. The 22 windows with two accounts each make 44 cases.
    /// </summary>
    public static IEnumerable<object[]> Visits =>
        from place in places from isRich in new[] { true, false } select new object[] { place.Window.Name, isRich };

    /// <summary>
    /// Compares the text of a window that stayed open with the text of the same window after the
    /// account was downloaded again and the window reopened. Any difference means that the open
    /// window missed an update.
    /// </summary>
    [Theory]
    [MemberData(nameof(Visits))]
    public void A_lobby_window_that_stays_open_for_days_shows_the_current_state_of_the_account(string name, bool isRich)
    {
        // Single throws if the name is unknown or occurs twice, so a mistake in the table can't
        // pass unnoticed.
        var (type, open) = places.Single(place => place.Window.Name == name);
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        // Both accounts begin with their refillable things used up, as MakePoor calls UseUp too.
        // Otherwise a refill would change nothing that a window could show.
        Server.Change(1, isRich ? UseUp : MakePoor);
        Client.SignIn("rich");
        // Marks the tutorials as done in the client's store alone, whereas LearnAll changes the
        // player on the server and signs in.
        foreach (var row in ClientDataStore.Instance.GetTutorials()) Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = row.Id });
        Enter();
        GoHome();
        Do(open);
        // The loop must take the moments one at a time, because each time span is calculated from
        // the clock that the previous round has moved.
        foreach (var (moment, time) in Moments())
        {
            World.Options.FixedStart += time;
            for (var i = 0; i < 150; i++) World.Step(0);
            Do(_ => { });
            // Redraws the open windows before their text is read, so that the comparison is about
            // their data and not about when they were last drawn.
            for (var i = 0; i < 3; i++) World.Scenes.FindComponents<UILobbyWindowBase>().ForEach(window => window.Refresh());
            var seen = Shown(type);
            // Replaces the client's account data with the server's current answer, which makes the
            // reopened window the reference.
            Store.SetAccountResponse(Client.Post<GetAccountResponse>("/account/getAccount", "{}"));
            // The reopened window then stays open for the next round, which therefore starts from
            // data that has just been downloaded.
            GoHome();
            Do(open);
            Assert.True(seen == Shown(type), $"{moment}:\n{seen}\n\nFresh:\n{Shown(type)}");
        }
    }

    [Fact]
    public void Text_that_the_player_is_typing_is_kept_when_a_new_day_begins()
    {
        foreach (var row in ClientDataStore.Instance.GetTutorials()) Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = row.Id });
        Enter();
        GoHome();
        Do(it => it.OnClick_SummonWindowBtn());
        Do(it => it.OnClick_OpenFriendWindow());
        // The field is kept across the change of day, and the same object is read at the end.
        var field = Find<UIFriendWindow>()!.inputField;
        field.Text = "Hel";
        World.Options.FixedStart += TimeSpan.FromDays(1);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        // Find also returns hidden windows, so the text alone wouldn't prove that the window is
        // still open.
        Assert.Equal(("Hel", true), (field.Text, Find<UIFriendWindow>()!.IsOpened));
    }

    [Fact]
    public void The_client_removes_a_scarecrow_from_the_duel_formation_when_its_artifact_is_reset()
    {
        const int Artifact = 3, Scarecrow = 501;
        Server.Change(1, static player => player.Roster.artifacts = [new() { did = Artifact }]);
        // Saves a duel formation of two, hero 1 and the scarecrow, before the client signs in.
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal,
            [new() { characterId = 1, battleGrade = 1 }, new() { characterId = Scarecrow, battleGrade = 1, positionIndex = 1 }], 1));
        LearnAll();
        EnterAtRest();
        // The duel window is open while the artifact is reset, so its formation is in use at that
        // moment.
        Do(it => it.OnClick_PvPModeBtn(PvPType.Normal));
        Do(it => it.OnClick_ResetArtifactConfirmBtn());
        Windows.CloseWindow(Find<UIRewardInfoWindow>()!);
        // This wait is the check: the client's saved formation has to shrink from two entries to
        // one.
        World.StepUntil(static () => Store.savedFormation.savedFormation.Count == 1);
    }

    /// <summary>
    /// Lets the day change while the reward window is open, and expects the client to leave the
    /// reward and level-up windows alone until they are closed.
    /// </summary>
    [Fact]
    public void A_new_day_is_processed_only_after_the_reward_and_level_up_windows_are_closed()
    {
        OpenMailWithNewLevel();
        Do(it => it.OnClick_MailRewardBtn([1]));
        World.Options.FixedStart += TimeSpan.FromDays(1);
        World.StepUntil(() => Find<UIAccountLevelUpWindow>() is { IsOpened: true });
        Do(_ => { });
        Assert.Equal((true, true), (Find<UIRewardInfoWindow>()!.IsOpened, Find<UIAccountLevelUpWindow>()!.IsOpened));
        Windows.CloseAllWindow();
        // The flag is cleared once the client has dealt with the new day, which may happen now
        // that no window is in the way.
        World.StepUntil(() => !Store.AreWindowsOutdated);
    }

    /// <summary>
    /// Changes the day first and claims the mail afterwards, so that the level-up and the daily
    /// rewards come one after the other.
    /// </summary>
    [Fact]
    public void A_level_up_is_shown_only_once_even_if_daily_rewards_follow()
    {
        OpenMailWithNewLevel();
        World.Options.FixedStart += TimeSpan.FromDays(1);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        Do(it => it.OnClick_MailRewardBtn([1]));
        World.StepUntil(() => Find<UIAccountLevelUpWindow>() is { IsOpened: true });
        Windows.CloseAllWindow();
        // The active goOnText distinguishes the awaited reward window from one that is merely
        // open. By then the level-up window must not have come back.
        World.StepUntil(() => Find<UIRewardInfoWindow>() is { IsOpened: true, goOnText.IsActive: true });
        Assert.False(Find<UIAccountLevelUpWindow>()!.IsOpened);
    }

    /// <summary>
    /// Prepares a single mail with 5000 account experience for an account that has none, so that
    /// claiming it raises the level. The callers claim it by its id, 1. This signs in and enters
    /// the lobby, so it has to come first in a test.
    /// </summary>
    private void OpenMailWithNewLevel()
    {
        Server.Change(1, static player =>
        {
            player.Account.exp = 0;
            player.Trade.mails = [new() { id = 1, permanent = true, rewardType = (int)RewardType.AccountExp, rewardCount = 5000 }];
        });
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_MailBtn());
    }

    /// <summary>A mail whose content has no room in the inventory doesn't prevent claiming the others either.</summary>
    [Fact]
    public void Mail_that_expires_while_it_is_shown_does_not_prevent_the_player_from_claiming_other_mail()
    {
        Server.Change(1, player =>
        {
            // Sets the capacity to the number of runes already owned, which leaves no room for the
            // rune box in mail 2.
            player.Account.runeInventoryCount = player.Gear.runes.Count;
            player.Trade.mails =
            [
                new() { id = 1, expireTime = ServerCalendar.Stamp(Now.AddMinutes(1)), rewardType = (int)RewardType.Gem, rewardCount = 5 },
                new() { id = 2, permanent = true, rewardType = (int)RewardType.RuneRandomBox, rewardId = 1, rewardCount = 1 },
                new() { id = 3, expireTime = ServerCalendar.Stamp(Now.AddMinutes(3)), rewardType = (int)RewardType.Gem, rewardCount = 5 },
                new() { id = 4, expireTime = ServerCalendar.Stamp(Now.AddMinutes(3)), rewardType = (int)RewardType.Gem, rewardCount = 5 },
            ];
        });
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_MailBtn());
        var window = Find<UIMailWindow>()!;
        World.Options.FixedStart += TimeSpan.FromMinutes(2);
        // Two minutes have passed. Mail 1 expired after one minute, mail 2 doesn't fit, and mail 3
        // is valid for another minute and can be claimed. Mails 2 and 4 remain.
        Do(it => it.OnClick_MailRewardBtn([1, 2, 3]));
        Assert.Equal([2, 4], Store.mails.Select(static mail => mail.id));
        Assert.Equal("2", window.countText.Text);
        World.Options.FixedStart += TimeSpan.FromMinutes(2);
        // Four minutes have passed and mail 4 has expired too. As it is the only one requested,
        // the server refuses, and Do reports the path with the error code. The window must then
        // count mail 2 alone.
        Assert.Contains("/lobby/rewardMail NOT_EXIST_RECEIVE_MAIL", Do(it => it.OnClick_MailRewardBtn([4])));
        Assert.Equal("1", window.countText.Text);
    }

    [Fact]
    public void The_selected_floor_of_the_infinite_tower_stays_selected_when_a_new_day_begins()
    {
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower));
        var tower = Find<UIInfiniteTowerWindow>()!;
        var next = tower.floorText.Text;
        // Calls the list's callback directly, which has the effect of a click on floor 6.
        tower.scroller.onClickFloor!(6);
        var chosen = tower.floorText.Text;
        var list = tower.scroller.Object.GetComponentInChildren<Scroll>()!;
        list.VerticalPosition = 0.5f;
        World.Options.FixedStart += TimeSpan.FromDays(1);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        // Makes sure that the click chose another floor than the one shown at first. Otherwise the
        // next check would pass even if the selection had been reset.
        Assert.NotEqual(next, chosen);
        Assert.Equal((chosen, 0.5), (tower.floorText.Text, Math.Round(list.VerticalPosition, 2)));
    }

    [Fact]
    public void Clicking_a_button_right_after_the_daily_update_still_opens_its_window()
    {
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower));
        World.Options.FixedStart += TimeSpan.FromDays(1);
        var server = CommonObject.FindOrCreate().serverConnector;
        // Waits for the start and then the end of the daily request instead of running a fixed
        // number of frames, so that the click comes immediately after the update.
        World.StepUntil(() => server.IsBusy);
        World.StepUntil(() => !server.IsBusy);
        Do(it => it.OnClick_QuestBtn());
        Assert.True(Find<UIQuestWindow>()!.IsOpened);
    }

    [Fact]
    public void Tickets_are_not_sold_for_a_featured_summon_that_has_ended()
    {
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_SummonWindowBtn());
        var ticket = ClientDataStore.Instance.GetItemDataItemType(SummonTickets.Featured(CommonDrawType.Character, isCustom: false))!.Id;
        Do(it => it.OnShow_SummonTicketPurchaseWindow(ticket, 10, DrawCountType.Count10, Store.summonPickupRotation[0].id));
        // Confirms that the window was open, since the check at the end would also pass if it had
        // never opened.
        Assert.True(Find<UISummonTicketPurchaseWindow>()!.IsOpened);
        World.Options.FixedStart += TimeSpan.FromDays(14);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        Assert.False(Find<UISummonTicketPurchaseWindow>()!.IsOpened);
    }

    [Fact]
    public void The_season_pass_window_closes_with_a_message_when_the_season_ends()
    {
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_OpenSeasonPassWindow());
        Assert.True(Find<UISeasonPassWindow>()!.IsOpened);
        var season = Server.Realm.Data.GetSeasonPassReward();
        try
        {
            // Ends the season at the current moment in the server's game data, so that it is over
            // when the day changes.
            season.ForEach(row => row.EndDate = $"{Now:yyyy-MM-dd HH:mm:ss}");
            World.Options.FixedStart += TimeSpan.FromDays(1);
            for (var i = 0; i < 150; i++) World.Step(0);
            Do(_ => { });
        }
        finally
        {
            // The rows were changed in place, so the end date is set back to a distant day even if
            // a step above throws.
            season.ForEach(static row => row.EndDate = "2099-01-01 00:00:00");
        }

        Assert.False(Find<UISeasonPassWindow>()!.IsOpened);
        Assert.Equal((true, "No season is running at the moment. Uncollected rewards are in your mail."),
            (Find<UICommonMessageWindow>()!.IsOpened, Find<UICommonMessageWindow>()!.messageText.Text));
    }

    /// <summary>
    /// Here the season ends between two daily updates, so the client learns of it through the
    /// refused claim.
    /// </summary>
    [Fact]
    public void The_season_pass_window_closes_after_a_refused_claim_if_the_season_has_ended_during_the_day()
    {
        var end = Now.AddHours(1);
        var season = Server.Realm.Data.GetSeasonPassReward();
        try
        {
            // The game data holds the end as text in server time, hence the offset. The player's
            // own passes carry the same end as a stamp, and both must agree.
            season.ForEach(row => row.EndDate = $"{end + CodeHelper.ServerTimeOffset:yyyy-MM-dd HH:mm:ss}");
            Server.Change(1, player => player.Tasks.passRewards.ForEach(pass => pass.endDate = ServerCalendar.Stamp(end)));
            LearnAll();
            EnterAtRest();
            Do(it => it.OnClick_OpenSeasonPassWindow());
            // Two hours take the clock one hour past the end of the season.
            World.Options.FixedStart += TimeSpan.FromHours(2);
            Do(it => it.OnClick_SeasonPassStepReward(SeasonPassType.Season, 0, false, true));
            // The window remains open behind the message about the refusal. It closes after the
            // player has dismissed that message.
            Assert.True(Find<UISeasonPassWindow>()!.IsOpened);
            Find<UICommonMessageWindow>()!.BackWindow();
            for (var i = 0; i < 150; i++) World.Step(0);
            Do(_ => { });
        }
        finally
        {
            season.ForEach(static row => row.EndDate = "2099-01-01 00:00:00");
        }

        Assert.False(Find<UISeasonPassWindow>()!.IsOpened);
        Assert.Equal("No season is running at the moment. Uncollected rewards are in your mail.", Find<UICommonMessageWindow>()!.messageText.Text);
    }

    /// <summary>Until a formation is saved, the window of a total war shows one of the player's two squads.</summary>
    [Fact]
    public void The_squad_shown_in_a_duel_window_stays_selected_when_a_new_day_begins()
    {
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_BattleModeBtn(BattleMode.BattleGround));
        var contest = Find<UIBattleGroundWindow>()!.Object.GetComponentInChildren<UIEditSquadPage>()!;
        // Changes a setting in a second window as well, so that one change of day tests the state
        // of two squad pages.
        contest.OnClick_AllSynergies();
        Do(it => it.OnClick_PvPModeBtn(PvPType.TotalWar));
        var duels = Find<UIPvPInfoWindow>()!.Object.GetComponentInChildren<UIEditSquadPage>()!;
        // Selects the squad after the one shown at first, so that a return to the default would be
        // noticed.
        var rear = duels.selectedPresetId + 1;
        duels.OnClick_PresetNum(rear);
        World.Options.FixedStart += TimeSpan.FromDays(1);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        Assert.Equal((true, rear), (contest.allSynergyObject.IsActive, duels.selectedPresetId));
    }

    /// <summary>
    /// Each mode comes with the preset id that its editor is opened with and must still have after
    /// the reset.
    /// </summary>
    public static TheoryData<PresetBattleMode, int> Editors => new() { { PresetBattleMode.Trial, 300 }, { PresetBattleMode.AlchemistDungeon, 200 } };

    /// <summary>After the weekly reset, the window below the editor shows a room that isn't the next one any more.</summary>
    [Theory]
    [MemberData(nameof(Editors))]
    public void The_squad_editor_stays_open_with_the_same_squad_when_a_new_week_begins(PresetBattleMode mode, int presetId)
    {
        // With 1 cleared in both modes, node 2 is the next one, which the clicks below choose.
        // After the weekly reset it is node 1.
        Server.Change(1, player => player.Modes.trial.clearedStageId = player.Modes.alchemist.clearNodeId = 1);
        LearnAll();
        Enter();
        GoHome();
        Do(it => it.OnClick_BattleModeBtn(mode == PresetBattleMode.Trial ? BattleMode.Trial : BattleMode.AlchemistDungeon));
        if (mode == PresetBattleMode.Trial) Do(it => it.OnClick_TrialNode(2));
        else
        {
            Do(it => it.OnClick_AlchemistNode(2));
            Do(it => it.OnClick_AlchemistEntranceBtn());
        }

        Do(it => it.OnClick_EmptySquadPlace(mode, presetId, UICharacterListTabType.Hero));
        World.Options.FixedStart += TimeSpan.FromDays(7);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        var editor = Find<UIEditSquadWindow>()!;
        // Proves that the reset has reached the client. Without it, an unchanged editor would say
        // nothing.
        Assert.Equal(0, mode == PresetBattleMode.Trial ? Store.trialDungeon.clearedStageId : Store.alchemistDungeon.clearNodeId);
        Assert.Equal((true, presetId), (editor.IsOpened, editor.Object.GetComponentInChildren<UIEditSquadPage>()!.selectedPresetId));
        // With no stage cleared, the limits must be those of stage 1, although the editor was
        // opened for stage 2.
        if (mode == PresetBattleMode.Trial) Assert.Equal(Store.GetTrialLimitedSynergies(1), editor.limitedSynergyTypeList);
        GoHome();
        // The editor's preset, 300 or 200, must not remain as the last selected one after the
        // player has left.
        Assert.Equal(1, ClientLocalDataStore.Instance.LastSelectedPresetId);
    }

    /// <summary>An attendance calendar that is open at midnight gives the reward of the new day at once.</summary>
    [Fact]
    public void Each_daily_reward_is_shown_only_once()
    {
        LearnAll();
        // EnterAtRest would close the reward windows before they could be counted, so this test
        // enters with Enter.
        Enter();
        Assert.Equal([1, 1], CountPresents());
        Do(it => it.OnClick_OpenAttendanceWindow());
        World.Options.FixedStart += TimeSpan.FromDays(1);
        for (var i = 0; i < 150; i++) World.Step(0);
        Do(_ => { });
        // The calendar was open when the day changed, and the same two windows with one reward
        // each are expected as on the first day.
        Assert.Equal([1, 1], CountPresents());
        Enter(); // Enters again, as after a battle.
        Assert.Empty(CountPresents());
    }

    /// <summary>Closes all reward windows, and returns the number of rewards in each.</summary>
    private List<int> CountPresents()
    {
        List<int> seen = [];
        // Reward windows appear one after another, each when the previous one is closed. Each
        // round therefore waits, notes the open reward window and closes all windows, including
        // any that the caller had opened.
        for (var i = 0; i < 12; i++)
        {
            for (var step = 0; step < 10; step++) Rest();
            if (Find<UIRewardInfoWindow>() is { IsOpened: true } presents)
                seen.Add(presents.grid.Object.GetComponentsInChildren<UIRewardInfoSlot>().Count);
            Windows.CloseAllWindow();
        }

        return seen;
    }

    /// <summary>
    /// Each chest gives the amount shown for one of the rewards. If the window shows 100 for a
    /// reward and the player gains 300, three chests contained it. Over all rewards, these
    /// quotients must add up to 6 with no remainder.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    public void Opening_six_dispatch_chests_gives_the_rewards_that_the_dispatch_window_shows(int minutes)
    {
        var window = Travel(minutes);
        var rows = ClientDataStore.Instance.GetDispatchBoxRewards();
        // The slots of the grid and the rows of the game data are matched by position, so both
        // must have the same order. The possessions are noted before the chests are opened.
        var (shown, before) = (Counts(window.boxRewardGrid), rows.ConvertAll(Have));
        Do(it => it.OnClick_OpenDispatchRewardBox());
        var given = rows.Zip(before, (row, had) => Have(row) - had).ToList();
        Assert.Equal((6, 0), (given.Zip(shown, (sum, each) => sum / each).Sum(), given.Zip(shown, (sum, each) => sum % each).Sum()));
        Assert.False(window.openBoxBtn.IsInteractable);
    }

    /// <summary>
    /// Calling the heroes back pays out what they gathered and also opens the chests, so both parts
    /// have to be separated before they are compared with the window.
    /// </summary>
    [Fact]
    public void Heroes_called_back_from_a_dispatch_bring_the_rewards_that_the_dispatch_window_shows()
    {
        var window = Travel(600);
        var rows = ClientDataStore.Instance.GetDispatchBoxRewards();
        var (gathered, inChest, before) = (Counts(window.levelRewardGrid), Counts(window.boxRewardGrid), rows.ConvertAll(Have));
        Do(it => it.OnClick_DispatchCharacterSlot(0));
        // The first gathered count is the number of new chests, the second is gold. Adding that
        // gold to the earlier amount leaves just the gold from chests in the difference.
        before[rows.FindIndex(row => row.ERewardType == RewardType.Gold)] += gathered[1];
        var given = rows.Zip(before, (row, had) => Have(row) - had).ToList();
        // With 2 newly gathered chests, for example, the quotients must add up to 8.
        Assert.Equal(6 + gathered[0], given.Zip(inChest, (sum, each) => sum / each).Sum());
        Assert.All(given.Zip(inChest, (sum, each) => sum % each), static rest => Assert.Equal(0, rest));
        Assert.Equal((0, 0), (Store.GetItemStackCount(ItemType.DispatchTreasure), Store.GetDispatchCharacterPosition(0)!.characterId));
    }

    /// <summary>
    /// Opens the dispatch window after two heroes have been away for the given number of minutes. Six chests from earlier dispatches are still
    /// unopened.
    /// </summary>
    private UIDispatchWindow Travel(int minutes)
    {
        var chest = ClientDataStore.Instance.GetItemDataItemType(ItemType.DispatchTreasure)!.Id;
        Server.Change(1, player =>
        {
            player.Pack.items.Find(one => one.itemDid == chest)!.stackCount = 6;
            // Starts the dispatch at the current time, so that the minutes added below are exactly
            // the time away.
            player.Modes.dispatch.lastReceivedTime = new DateTimeOffset(Now).ToUnixTimeMilliseconds();
            player.Modes.dispatchCharacters = [new() { position = 0, characterId = 1 }, new() { position = 1, characterId = 3 }];
        });
        // Signs in after the change, so that the client knows the heroes and chests before the
        // lobby opens.
        Client.SignIn("rich");
        Enter();
        World.Options.FixedStart += TimeSpan.FromMinutes(minutes);
        Do(it => it.OnClick_DispatchWindow());
        return Find<UIDispatchWindow>()!;
    }

    /// <summary>
    /// Reads the amounts from the slots in their order in the grid. The text may have thousands
    /// separators: "1,200" becomes 1200.
    /// </summary>
    private static List<int> Counts(SceneObject grid) =>
    [
        .. grid.GetComponentsInChildren<UIRewardInfoSlot>()
            .Select(static slot => int.Parse(slot.countText.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture)),
    ];

    /// <summary>
    /// Gold, gems and hero experience are fields of the account, while other rewards are counted as
    /// stacks of the item with the row's reward id.
    /// </summary>
    private static int Have(ClientDispatchBoxReward row) => row.ERewardType switch
    {
        RewardType.Gold => Store.account.gold,
        RewardType.Gem => Store.account.gem,
        RewardType.CharacterExp => Store.account.characterExp,
        _ => Store.GetItemStackCount(row.RewardId),
    };

    /// <summary>Returns the times to wait between two comparisons. The first comparison is at noon on a Monday.</summary>
    private IEnumerable<(string Moment, TimeSpan Time)> Moments()
    {
        // The iterator calculates each time span when the loop asks for it, after the clock has
        // moved by the previous one. Collecting the spans in advance would measure them all from
        // the starting time.
        yield return ("at once", TimeSpan.Zero);
        yield return ("7 minutes later", TimeSpan.FromMinutes(7));
        yield return ("on the next day", CodeHelper.GetDailyServerInitTime() - CodeHelper.GetServerTime());
        yield return ("when the weekly count begins", CodeHelper.GetServerBattleModeAdjustTime() - CodeHelper.GetServerTime());
        yield return ("in the next week", CodeHelper.GetDailyServerInitTime() - CodeHelper.GetServerTime());
        // The clock jumps back by 100 days, so the windows must also cope with data from the
        // future.
        yield return ("after the clock was set right, which had been ahead", TimeSpan.FromDays(-100));
    }

    /// <summary>Uses up everything that is refilled over time.</summary>
    private static void UseUp(Player player)
    {
        player.Account.entrancePoint = 3;
        player.Account.entrancePointMax = 100;
        player.Modes.trial.clearedStageId = 10;
        (player.Modes.alchemist.clearNodeId, player.Modes.alchemist.resetCount) = (3, 3);
        player.Modes.dailyDungeons.ForEach(one => one.entranceCount = 0);
        player.Modes.pvp.ForEach(one => (one.entranceCount, one.setFormationCount) = (0, 0));
        // Sets the count of each product with a daily limit to that limit, so that all of them are
        // sold out until the next day.
        player.Trade.buyCounts = [.. ClientDataStore.Instance.GetShopData().Where(static row => row.EBuyLimitType == ShopBuyLimitType.Daily)
            .Select(static row => new ServerShopBuyCount { productId = row.Id, buyCount = row.BuyLimitCount })];
    }

    /// <summary>
    /// Takes away possessions and progress on top of UseUp, so that windows are also tested with
    /// next to nothing to show. Heroes with an id below 9 keep grade 1, and the others get grade 0:
    /// hero 8 has grade 1, hero 9 has grade 0.
    /// </summary>
    private static void MakePoor(Player player)
    {
        UseUp(player);
        (player.Account.gold, player.Account.gem, player.Account.characterExp, player.Account.exp) = (0, 0, 0, 0);
        player.Pack.items = [];
        player.Progress.scenes = [new() { sceneId = 1, worldDifficulty = 1, mode = 1, clearedRound = 20 }];
        player.Roster.characters.ForEach(hero => (hero.level, hero.grade, hero.card) = (1, hero.characterId < 9 ? 1 : 0, 0));
    }

    /// <summary>
    /// Goes back one window at a time until just base windows are left. Each step waits for the
    /// server and then searches anew, so windows that open in the meantime are closed too.
    /// </summary>
    private void GoHome()
    {
        while (World.Scenes.FindComponents<UILobbyWindowBase>().Find(window => !window.isBaseWindow) is { } window) Do(_ => window.BackWindow());
    }

    /// <summary>
    /// Compares the exact type, so a derived window isn't taken by mistake. The window must be
    /// visible, because this search leaves out hidden ones, unlike Find.
    /// </summary>
    private string Shown(Type type) => WindowText.Of(World.Scenes.FindComponents<UILobbyWindowBase>().Find(one => one.GetType() == type)!);
}
