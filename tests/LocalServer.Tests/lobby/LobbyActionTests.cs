/*
 * Sends the clicks of a whole lobby to a local server and checks the requests they cause, the
 * windows they open and the data they leave in the store. Do performs one click and returns the
 * paths of the requests that it sent, and DoAll takes a list of expected paths with their clicks.
 * Calls to Events skip that step, for tests in which an answer must still be pending. State that a
 * test needs is written to the server's player, the store or the local settings, mostly before the
 * lobby is entered, and the visiting player has id 1.
 */
using Engine;
using Engine.Tests;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that the server accepts the requests that clicks in the lobby send, and that the lobby shows the right windows. In long lists of clicks, the
/// order matters, because some clicks are only possible after others.
/// </summary>
public sealed class LobbyActionTests : LobbyVisit
{
    /// <summary>
    /// Hero and Other are ids of heroes, and Preset is the squad that these tests edit. The two
    /// heroes differ so that a mix-up would show.
    /// </summary>
    private const int Hero = 1, Other = 3, Preset = 2;

    [Fact]
    public void The_server_accepts_the_lobby_requests_about_heroes_and_squads()
    {
        Enter();
        // The artifact must be drawn before it can be equipped, and the lambdas read
        // Store.artifacts[0] when their click runs, not when the list is built. Likewise, a
        // mastery is learned before the masteries are reset, and both heroes join the squad before
        // one is released.
        DoAll(
            ("/character/getHeroScore", it => it.OnClick_CharacterSlot(Hero)),
            ("/character/levelup", it => it.OnClick_CharacterLevelUp(Hero)),
            ("/character/promotion", it => it.OnClick_CharacterPromotion(Hero, 0)),
            ("/character/resetCharacterExp", it => it.OnClick_ResetCharacterExp(Hero)),
            ("/character/diceCharacterStatus", it => it.OnClick_DiceCharacterStatus(Hero)),
            ("/character/toggleLockCharacterStatus", it => it.OnClick_ToggleLockCharacterDiceStatus(Hero, 1)),
            ("/character/enhanceExclusiveWeapon", it => it.OnClick_ExclusiveWeaponEnhanceBtn(Hero)),
            ("/character/setHeroScore", it => it.OnClick_SetCharacterScore(Hero, 5)),
            ("/character/updateSquadMember", it => it.OnClick_SquadEngageBtn(Preset, Hero)),
            ("/character/updateSquadMember", it => it.OnClick_SquadEngageBtn(Preset, Other)),
            ("/character/releaseSquadMember", it => it.OnClick_CharacterReleaseCharacterIdBtn(Preset, Hero)),
            ("/lobby/changePresetName", it => it.OnChangePresetName(Preset, "Owls")),
            ("/lobby/draw/artifact", it => it.OnClick_ArtifactSummonBtn()),
            ("/artifact/equipFormationArtifact", it => it.OnClick_ArtifactEquipBtn(Preset, Store.artifacts[0].did)),
            ("/artifact/unEquipFormationArtifact", it => it.OnClick_UnEquipArtifact(Preset, Store.artifacts[0].did)),
            ("/lobby/mastery/levelUp",
                it => it.OnClick_LevelUpMastery(Preset, ClientDataStore.Instance.GetMasteryCategoryAll((MasteryCategory)1)[0].Id)),
            ("/lobby/mastery/init", it => it.OnClick_InitMastery(Preset, (MasteryCategory)1)));
        // Hero took place 1 and Other took place 2. Releasing Hero empties place 1 without moving
        // Other up, so (2, 3) remains. Empty places have the character id 0 and are filtered out.
        Assert.Equal([(2, Other)],
            Store.GetBattleSquadPresetId(Preset).Where(slot => slot.characterId != 0).Select(slot => (slot.formationId, slot.characterId)));
    }

    [Fact]
    public void Clicking_an_empty_slot_in_the_second_total_war_squad_opens_the_editor_for_that_squad()
    {
        // The presets for total war are numbered consecutively, so the second squad follows
        // directly after the start id.
        const int RearGuard = GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID + 1;
        Enter();
        Do(it => it.OnClick_EmptySquadPlace(PresetBattleMode.PvPTotalWar, RearGuard, UICharacterListTabType.Hero));
        Assert.Equal(RearGuard, PageOf<UIEditSquadWindow>().selectedPresetId);
    }

    [Fact]
    public void Clicking_an_empty_slot_in_one_half_of_a_total_war_squad_opens_the_editor_at_that_half()
    {
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_StageBattleMode(StageBattleMode.TotalWarMode));
        Do(it => it.OnClick_BattleChapter(1));
        var (war, editor) = (PageOf<UIStageInfoTotalWarWindow>(), Find<UIEditSquadWindow>()!);
        // Returns to the second half at the end, so that both directions of the switch are
        // covered.
        foreach (var half in new[] { 2, 1, 2 })
        {
            // Halves count from 1 but the toggles from 0, so half 2 is squadPageSlots[1].
            war.squadPageSlots[half - 1].toggle.IsOn = true;
            war.formationCharacterSlots.Find(static slot => slot.characterId == 0)!.OnClick_Slot();
            Rest();
            Assert.True(editor.IsOpened);
            Assert.Equal(half, PageOf<UIEditSquadWindow>().PageNumber);
            Do(_ => editor.BackWindow());
            // Closing the editor must lead back to the half from which it was opened, not to the
            // first one.
            Assert.Equal((false, half), (editor.IsOpened, war.PageNumber));
        }

        // The first free place is in the first half.
        war.formationCharacterSlots[0].OnClick_Slot();
        Do(it => it.OnClick_SquadEngageBtn(war.selectedPresetId, Hero));
        Do(_ => editor.BackWindow());
        // The hero was added in the editor, so the stage window behind it has to update its own
        // slots.
        Assert.Contains(war.formationCharacterSlots, static slot => slot.characterId == Hero);
    }

    [Fact]
    public void The_squad_chosen_for_one_stage_is_preselected_for_the_next()
    {
        LearnAll();
        EnterAtRest();
        var stage = Find<UIStageInfoWindow>()!;
        List<int> squads = [];
        // Each pass records the preselected squad before it changes it, so an entry shows what the
        // previous stage left behind. Stage 1 starts with squad 1 and picks index 1 of the
        // dropdown, which is squad 2. Stage 2 finds 2 and turns the editor to 3, and stage 3 finds
        // 3.
        foreach (var id in new[] { 1, 2, 3 })
        {
            Do(it => it.OnClick_BattleChapter(id));
            squads.Add(PageOf<UIStageInfoWindow>().selectedPresetId);
            if (id == 1) PageOf<UIStageInfoWindow>().presetDropDown.Index = 1;
            else
            {
                Do(it => it.OnClick_CharacterBtn());
                Find<UIEditSquadWindow>()!.TurnTo(3);
                Do(_ => Find<UIEditSquadWindow>()!.BackWindow());
            }

            Do(_ => stage.BackWindow());
        }

        Assert.Equal([1, 2, 3], squads);
    }

    /// <summary>The account contains only the presets of battles that have started.</summary>
    [Fact]
    public void Each_mode_offers_the_squad_last_chosen_for_it_even_after_the_account_is_loaded_again()
    {
        LearnAll();
        EnterAtRest();
        (int Squad, Func<UIEditSquadPage> Page, Action<IUILobbyEventHandler> Open)[] modes =
        [
            (2, PageOf<UIStageInfoWindow>, it => OpenStage(it, StageBattleMode.NormalMode)),
            (101, PageOf<UIStageInfoTotalWarWindow>, it => OpenStage(it, StageBattleMode.TotalWarMode)),
            (201, PageOf<UIEditSquadWindow>, it => it.OnClick_AlchemistEditSquad()),
            (3, PageOf<UIBattleGroundWindow>, it => it.OnClick_BattleModeBtn(BattleMode.BattleGround)),
            (4, PageOf<UIEventBossDungeonWindow>, it => it.OnClick_EventBossDungeon(GameEventType.BossDungeon, 1)),
            (5, PageOf<UISelectPresetFormationWindow>, it => it.OnClick_SetInfiniteTowerFormationBtn()),
            (1, PageOf<UISelectPresetFormationWindow>, it => it.OnClick_SetDailyDungeonFormationBtn(DailyDungeonType.GoldDungeon)),
        ];
        // The first visit chooses a squad in every mode, and the last one looks at all modes again
        // after the account was loaded. The seven numbers are all different, so a mode that took
        // over the choice of another would be noticed.
        Visit(static (page, squad) => page.OnClick_PresetNum(squad));
        Do(static _ => CommonObject.FindOrCreate().serverConnector.GetAccount());
        Visit(static (page, squad) => Assert.Equal(squad, page.selectedPresetId));

        static void OpenStage(IUILobbyEventHandler events, StageBattleMode mode)
        {
            events.OnClick_StageBattleMode(mode);
            events.OnClick_BattleChapter(1);
        }

        // Opens each mode, hands its page to the callback and closes everything again, so that the
        // next mode starts from the bare lobby. The page is looked up after the click, because it
        // belongs to the window that the click opens.
        void Visit(Action<UIEditSquadPage, int> look)
        {
            foreach (var (squad, page, open) in modes)
            {
                Do(open);
                look(page(), squad);
                Do(_ => Windows.CloseAllWindow());
            }
        }
    }

    /// <summary>
    /// Several windows embed the same kind of squad page, which holds the selected preset. The
    /// lookup fails the test if the window or its page doesn't exist.
    /// </summary>
    private UIEditSquadPage PageOf<T>() where T : UISquadWindowBase => Find<T>()!.Object.GetComponentInChildren<UIEditSquadPage>()!;

    [Fact]
    public void All_rewards_are_shown_when_they_are_claimed_from_the_mail_in_quick_succession()
    {
        // Mails 3 and 4 contain cards of the same pet, so that their counts have to be added up.
        Server.Change(1, static player => player.Trade.mails =
        [
            new() { id = 1, permanent = true, rewardType = (int)RewardType.Gem, rewardCount = 10 },
            new() { id = 2, permanent = true, rewardType = (int)RewardType.Gold, rewardCount = 500 },
            new() { id = 3, permanent = true, rewardType = (int)RewardType.PetCard, rewardId = 1, rewardCount = 7 },
            new() { id = 4, permanent = true, rewardType = (int)RewardType.PetCard, rewardId = 1, rewardCount = 10 },
            new() { id = 5, permanent = true, rewardType = (int)RewardType.PetCard, rewardId = 2, rewardCount = 3 },
        ]);
        EnterAtRest();
        Do(it => it.OnClick_MailBtn());
        // Doesn't wait for the answer, so the second claim follows while the first is still
        // pending. The window must then show both rewards, not just the later one.
        Events.OnClick_MailRewardBtn([1]);
        Do(it => it.OnClick_MailRewardBtn([2]));
        Assert.Equal(["10", "500"], Find<UIRewardInfoWindow>()!.grid.Object.GetComponentsInChildren<UIRewardInfoSlot>().Select(slot => slot.countText.Text));
        // Closed so that the pet cards are claimed without the earlier rewards on screen. They are
        // reported in a message window instead.
        Windows.CloseWindow<UIRewardInfoWindow>(isCheckOnlyBaseWindow: true);
        Do(it => it.OnClick_MailRewardBtn([3, 4, 5]));
        // One line per pet is expected: 7 + 10 = 17 cards for pet 1, and 3 cards for pet 2.
        Assert.Collection(Find<UICommonMessageWindow>()!.messageText.Text.Split('\n'),
            static line => Assert.Contains("17", line), static line => Assert.Contains("3", line));
        // Compares the counts that the client has kept up to date with those of a fresh store,
        // which would reveal cards that were added twice or not at all.
        Assert.Equal(Cards(Client.FreshStore()), Cards(Store));

        // Sorted, because the two stores may list the pets in different orders.
        static IEnumerable<(int, int)> Cards(ServerDataStore store) => store.GetPets().Select(static pet => (pet.did, pet.card)).Order();
    }

    /// <summary>A click on the next level would be lost while a request is pending.</summary>
    [Fact]
    public void Learning_a_mastery_level_sends_only_one_request_even_if_another_window_is_open()
    {
        const int Attack = 11;
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower));
        Do(it => it.OnClick_CharacterBtn());
        // Comparing the whole list means that one extra request of any kind fails the test. Three
        // levels in a row show that each click is accepted after the previous one.
        for (var level = 1; level <= 3; level++) Assert.Equal(["/lobby/mastery/levelUp"], Do(it => it.OnClick_LevelUpMastery(1, Attack)));
    }

    [Fact]
    public void Hero_story_rewards_are_shown_even_if_the_hero_page_was_opened_from_the_summon_window()
    {
        const int Teller = 5;
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_SummonWindowBtn());
        // Opens the hero page on top of the summon window, which stays open beneath it.
        Do(it => it.OnClick_CharacterSlot(Teller));
        Do(it => it.OnReward_CharacterStory(Teller, 1));
        Assert.True(Find<UIRewardInfoWindow>()!.IsOpened);
    }

    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(1, 7, false)]
    [InlineData(6, 3, false)]
    [InlineData(6, 7, false)]
    [InlineData(6, 3, true)]
    public void Repeated_clicks_do_not_close_the_reward_window_until_all_rewards_have_been_shown(int presents, int framesBetween, bool usesEscape)
    {
        // Number of frames for which the rewards must be fully visible. The intervals between
        // clicks, at most 7 frames, are all shorter, so a window that closed on the first click
        // would be caught.
        const int LongEnough = 10;
        Server.Change(1, player => player.Trade.mails =
            [.. Enumerable.Range(1, presents).Select(static id => new ServerMailData
            {
                id = id, permanent = true, rewardType = (int)RewardType.Item, rewardId = id, rewardCount = 10,
            })]);
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_MailBtn());
        var (button, window, seen) = (Find<UIMailWindow>()!.receiveAllBtn, Find<UIRewardInfoWindow>()!, 0);
        Tap(button);
        World.StepUntil(() => window.IsOpened);
        // Steps until the window closes, which is the only way out of the loop, so the repeated
        // input must close it eventually. Frames count from 1: with an interval of 3, input comes
        // in frames 3, 6 and 9.
        for (var frame = 1; window.IsOpened; frame++)
        {
            // Counts a frame only when the content of all slots is visible, so the time in which
            // they appear one after another isn't included.
            if (window.grid.Object.GetComponentsInChildren<UIRewardInfoSlot>().TrueForAll(static slot => slot.inner.IsActive)) seen++;
            // Escape and a tap on the button that claimed the mail are two ways of being
            // impatient, and neither may cut the display short.
            if (frame % framesBetween == 0 && usesEscape) World.Service<Input>().Press(Key.Escape);
            else if (frame % framesBetween == 0) Tap(button);
            World.Step(0);
        }

        Assert.True(seen >= LongEnough, $"{seen} frames");
    }

    [Fact]
    public void All_featured_summons_are_shown_if_the_summon_window_opens_after_a_defeat()
    {
        // Set before the lobby is entered, because the summon window has to open on arrival,
        // without a click.
        ClientLocalDataStore.Instance.BattleFailHelpType = BattleFailHelpType.Summon;
        Enter();
        Rest();
        var window = Find<UISummonWindow>()!;
        Assert.True(window.IsOpened && Store.summonPickupRotation.Count > 0);
        // There is one tab per featured summon and two others, so three featured summons would
        // make five tabs.
        Assert.Equal(2 + Store.summonPickupRotation.Count, window.mainGrid.GetComponentsInChildren<UISummonWindowTab>().Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Switching_to_the_next_hero_loads_and_shows_the_rating_of_that_hero(bool hasSeenSquads)
    {
        Enter();
        // Moving on to the next hero must work whether or not the squad editor, with its list of
        // heroes, was opened before.
        if (hasSeenSquads) Do(it => it.OnClick_CharacterBtn());
        Do(it => it.OnClick_CharacterSlot(Hero));
        Do(it => it.OnClick_SetCharacterScore(Hero, 5));
        Assert.Equal(5, Store.myHeroScore.score);
        // The list must contain exactly one request, the one for the rating of the new hero.
        Assert.Equal(["/character/getHeroScore"], Do(it => it.OnClick_CharacterInfoChangeBtn(Hero, 1)));
        var shown = Find<UICharacterInfoWindow>()!;
        Assert.NotEqual(Hero, shown.selectedCharacterId);
        // The score of 5 belongs to the previous hero. The next one hasn't been rated, so the
        // store must hold the new id and a score of 0.
        Assert.Equal((shown.selectedCharacterId, 0), (Store.myHeroScore.characterId, Store.myHeroScore.score));
        Assert.Equal($"{Store.avgHeroScore:0.00}", shown.scoreText.Text);
    }

    /// <summary>Heroes who gain levels move up in the list, because heroes outside the squad are sorted by level.</summary>
    [Fact]
    public void Browsing_through_the_heroes_keeps_the_original_order_even_if_level_ups_reorder_the_list()
    {
        Enter();
        Do(it => it.OnClick_CharacterBtn());
        // This is the window's own list, not a copy, so it is read again below to get the new
        // order. The ConvertAll calls take the snapshots.
        var list = Find<UIEditSquadWindow>()!.characterInventorySlots;
        var info = Find<UICharacterInfoWindow>()!;
        var before = list.ConvertAll(static slot => slot.characterId);
        // Starts at the fourth hero from the end, which leaves three to move on to. With 20
        // heroes, place is 16 and next runs from 17 to 19.
        var place = before.Count - 4;
        Do(it => it.OnClick_CharacterSlot(before[place]));
        for (var next = place + 1; next < before.Count; next++)
        {
            // The level-up can move this hero up in the list. The step that follows must still
            // lead to the neighbour in the order from before.
            Do(it => it.OnClick_CharacterLevelUp(info.selectedCharacterId));
            // Refresh the windows, as new gear does.
            Windows.RefreshWindow();
            Do(it => it.OnClick_CharacterInfoChangeBtn(info.selectedCharacterId, 1));
            Assert.Equal(before[next], info.selectedCharacterId);
        }

        // The old order holds while the hero window is open. After it is closed, browsing must
        // follow the new order.
        Windows.CloseWindow(info);
        var after = list.ConvertAll(static slot => slot.characterId);
        // Makes sure that the level-ups have really reordered the list, as the checks above would
        // prove nothing otherwise.
        Assert.NotEqual(before, after);
        Do(it => it.OnClick_CharacterSlot(after[place]));
        Do(it => it.OnClick_CharacterInfoChangeBtn(after[place], 1));
        Assert.Equal(after[place + 1], info.selectedCharacterId);
    }

    [Fact]
    public void The_rating_of_the_previous_hero_is_not_shown_while_the_next_rating_is_loading()
    {
        Enter();
        Do(it => it.OnClick_CharacterBtn());
        Do(it => it.OnClick_CharacterSlot(Hero));
        // Puts a score into the store that could wrongly remain visible for the next hero.
        Do(it => it.OnClick_SetCharacterScore(Hero, 5));
        // The response hasn't arrived yet, and may never do so.
        Events.OnClick_CharacterInfoChangeBtn(Hero, 1);
        // The values of the previous hero must be gone as soon as the click is handled, not when
        // the answer arrives. The label then says that there is no score.
        Assert.Equal((0, 0), (Store.totalHeroScoreEntry, Store.myHeroScore.score));
        Assert.Equal(TextManagerExtension.GetText("NoScore"), Find<UICharacterInfoWindow>()!.scoreText.Text);
    }

    [Fact]
    public void Restarting_automatic_dice_rolls_never_sends_two_rolls_at_once()
    {
        Enter();
        Do(it => it.OnClick_CharacterDiceStatusBtn(Hero));
        var action = Find<UICharacterDiceStatusAutoWindow>()!;
        // No roll can give this stat, so automatic rolling never stops by itself.
        action.gradeEnableInfos[CharacterStatusType.None] = true;
        // Starts three times but cancels only twice, so one automatic run remains active at the
        // end.
        for (var start = 0; start < 3; start++)
        {
            Do(it => it.OnClick_DiceAutoConfirmBtn(Hero, action.selectedGrade, action.gradeEnableInfos));
            if (start < 2) Find<UICharacterDiceStatusWindow>()!.OnClick_CancelAuto();
        }

        // Within this step, the remaining run sends one roll. A cancelled run that was still alive
        // would add another to the list.
        Assert.Equal(["/character/diceCharacterStatus"], Do(_ => World.Step(0.6f)));
    }

    [Fact]
    public void A_guide_quest_opens_the_window_and_tab_in_which_it_can_be_completed()
    {
        Enter();
        Do(it => it.OnClick_GuideQuestShortcutBtn(QuestEventType.SummonPet));
        Assert.Equal((true, CommonDrawType.Pet), (Find<UISummonWindow>()!.IsOpened, Find<UISummonWindow>()!.selectedDrawType));
        // Contains is enough here, since the shortcut may send further requests while it opens the
        // window.
        Assert.Contains("/pvp/getPvPStatus", Do(it => it.OnClick_GuideQuestShortcutBtn(QuestEventType.PvPBattle)));
        // Selects the other mode first, so that the shortcut has to switch back to the normal one
        // by itself.
        ClientLocalDataStore.Instance.StageBattleMode = StageBattleMode.TotalWarMode;
        Do(it => it.OnClick_GuideQuestShortcutBtn(QuestEventType.StageClear));
        Assert.Equal(StageBattleMode.NormalMode, ClientLocalDataStore.Instance.StageBattleMode);
    }

    [Fact]
    public void Starting_a_guild_raid_without_a_saved_formation_opens_the_formation_selection()
    {
        // Replaces the saved formation before the lobby is entered, so that the raid has none to
        // start with.
        Store.savedFormation = new();
        Enter();
        Do(it => it.OnClick_StartGuildRaid(2));
        var choice = Find<UISelectPresetFormationWindow>()!;
        // The boss id has to be passed on to the selection, since the raid hasn't started yet and
        // the choice of boss would be lost.
        Assert.Equal((true, 2), (choice.IsOpened, choice.guildBossId));
    }

    [Fact]
    public void Changing_the_language_also_changes_the_greetings_of_recommended_guilds()
    {
        Enter();
        var before = Greetings();
        Do(it => it.OnClick_ChangeLanguage(SystemLanguage.Korean));
        Enter();
        // The intersection is empty only if no greeting has stayed the same, so a single one left
        // in the old language fails the test.
        Assert.Empty(Greetings().Intersect(before));

        // Opens the guild window before it reads the store, so the greetings come from the list as
        // it is after the click.
        List<string> Greetings()
        {
            Do(it => it.OnClick_GuildBtn());
            return Store.recommendGuilds.ConvertAll(guild => guild.greeting);
        }
    }

    [Fact]
    public void Changing_the_language_also_changes_the_name_of_the_players_guild()
    {
        var guild = Get<SearchGuildResponse>(it => it.SearchGuild("Attic Owls")).guilds[0];
        // Joins before the lobby is entered, so that the player already has a guild when the
        // language changes.
        Get<JoinGuildResponse>(it => it.JoinGuild(guild.id));
        LearnAll();
        EnterAtRest();
        Do(it => it.OnClick_ChangeLanguage(SystemLanguage.Korean));
        Follow();
        // Waits for the name, because it arrives some time after the click. The guild is the same
        // one that was found by its English name above.
        World.StepUntil(() => Store.GetGuild()!.name == "다락방 부엉이");
    }

    [Fact]
    public void Web_pages_open_only_when_the_player_requests_them()
    {
        ServerAddresses.Content += "/nothing";
        Enter();
        // Entering the lobby alone must not open a page. After the click, exactly one address is
        // expected.
        Assert.Empty(World.Service<Browser>().Opened);
        Do(it => it.OnClick_ShowAnnouncements());
        Assert.Equal([ServerAddresses.Community], World.Service<Browser>().Opened);
    }

    [Fact]
    public void Clicking_an_empty_artifact_slot_of_a_squad_opens_the_artifact_list()
    {
        Enter();
        Do(it => it.OnClick_CharacterBtn());
        Do(it => it.OnClick_FormationArtifactSlot(PresetBattleMode.EditSquad, Preset, 0));
        // An empty slot has no artifact whose details could be shown, so the details stay closed
        // and the editor displays its list instead.
        Assert.False(Find<UIArtifactInfoWindow>()!.IsOpened);
        Assert.True(Find<UIEditSquadWindow>()!.rune.IsActive);
    }

    [Fact]
    public void Runes_and_accessories_can_be_equipped_and_sold()
    {
        var accessory = ClientDataStore.Instance.GetAccessoryData()[0];
        // The gear is written to the server's player before signing in, so that the client
        // receives it with the account. The value of lastUid lies above the uids 1, 2 and 11 that
        // are used here.
        Server.Change(1, player =>
        {
            player.Gear.runes = [new() { uid = 1, runeDid = 101 }, new() { uid = 2, runeDid = 102 }];
            player.Gear.accessories = [new() { uid = 11, did = accessory.Id }];
            player.Gear.lastUid = 20;
        });
        Client.SignIn("rich");
        Enter();
        // Every item is equipped, released and then sold, in this order. Rune 2 is released on its
        // own and rune 1 by releasing everything from its hero, so both are free when they are
        // sold together.
        DoAll(
            ("/character/equipExclusiveWeaponRune", it => it.OnClick_ExclusiveWeaponEquipBtn(Hero, 1, 1)),
            ("/character/equipExclusiveWeaponRune", it => it.OnClick_ExclusiveWeaponEquipBtn(Other, 1, 2)),
            ("/character/releaseExclusiveWeaponRune", it => it.OnClick_ExclusiveWeaponReleaseBtn(Other, 2)),
            ("/character/releaseExclusiveWeaponRune", it => it.OnClick_ExclusiveWeaponReleaseAllBtn(Hero)),
            ("/character/sellExclusiveWeaponRune", it => it.OnClick_SellRuneBtn([1, 2])),
            ("/character/equipAccessory", it => it.OnClick_EquipAccessory(Hero, accessory.EAccessoryType, 11)),
            ("/character/releaseAccessory", it => it.OnClick_ReleaseAccessory(Hero, 11)),
            ("/character/sellAccessories", it => it.OnClick_SellAccessoryBtn([11])));
        // Both lists being empty shows that the client has removed the sold items from its own
        // store as well.
        Assert.Empty(Store.inventoryRune);
        Assert.Empty(Store.inventoryAccessories);
    }

    [Fact]
    public void The_server_accepts_lobby_requests_for_summons_and_the_shop()
    {
        Enter();
        var advert = ClientDataStore.Instance.GetAdvertisementRewardData(DailyDungeonType.GoldDungeon)!;
        DoAll(
            ("/lobby/draw/get", it => it.OnClick_SummonWindowBtn()),
            ("/lobby/draw/character", it => it.OnClick_CharacterSummonBtn(CommonDrawType.Character, DrawCountType.Count10, 0)),
            ("/lobby/draw/Pet", it => it.OnClick_PetSummonBtn(CommonDrawType.Pet, DrawCountType.Count1, 0)),
            ("/shop/getShop", it => it.OnClick_ShopBtn()),
            ("/shop/getShop", it => it.OnClick_EventShopBtn()),
            ("/shop/getShopOutbreakProduct", it => it.OnClick_ShopOutbreakListBtn()),
            ("/shop/buyProduct", it => it.OnClick_ConfirmBuyProductId(GoldForPoints, 1)),
            ("/shop/buyProduct", it => it.OnClick_BuyProductId(ProductOf(RewardType.RuneRandomBox))),
            ("/shop/buyProduct", it => it.OnClick_OpenStageTreasure(1)),
            ("/shop/getShop", it => it.OnClick_LobbyBanner(ClientDataStore.Instance.GetLobbyBanners()[0].Id)),
            ("/quest/getSeasonPass", it => it.OnClick_OpenSeasonPassWindow()),
            ("/quest/rewardSeasonPassQuest", it => it.OnClick_SeasonPassQuestReward(SeasonPassType.Season, 0, true)),
            ("/lobby/rewardAdvertisement", it => it.OnClick_DailyDungeonAdsBtn(DailyDungeonType.GoldDungeon)));

        // The list above has already claimed the reward once, so the count starts at 1. If three
        // were allowed, two more claims would follow here, and the next click must not send a
        // request.
        for (var taken = 1; taken < advert.MaxRewardCount; taken++) Do(it => it.OnClick_DailyDungeonAdsBtn(DailyDungeonType.GoldDungeon));
        Assert.Empty(Do(it => it.OnClick_DailyDungeonAdsBtn(DailyDungeonType.GoldDungeon)));
    }

    [Fact]
    public void Double_clicking_a_summon_button_summons_only_once()
    {
        foreach (var row in ClientDataStore.Instance.GetTutorials()) Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = row.Id });
        EnterAtRest();
        Do(it => it.OnClick_SummonWindowBtn());
        var button = Find<UISummonWindow>()!.Object.GetComponentsInChildren<UICommonDrawBtn>()[0].btn;
        // The first tap sends a single request, and a second one directly after it must send none.
        Assert.Equal(["/lobby/draw/character"], Do(_ => Tap(button)));
        Assert.Empty(Do(_ => Tap(button)));
        var result = Find<UICharacterDrawResultWindow>()!;
        World.StepUntil(() => result.IsOpened);
        result.OnBackKey();
        // The result can't be closed with the back key while cards are still face down.
        Assert.True(result.IsOpened);
        // Waits until the back of every card is hidden, which means that all have been turned
        // over.
        World.StepUntil(() => result.Object.GetComponentsInChildren<UICharacterDrawResultSlot>().TrueForAll(card => !card.back.IsActive));
        LetSecondPass();
        // Taps while the result is still open. The taps after closing show that a new summon needs
        // another second to pass.
        Do(_ => Tap(button));
        result.OnBackKey();
        Assert.False(result.IsOpened);
        // Directly after the result is closed, a tap is still ignored, so a hasty click doesn't
        // pay for another summon.
        Assert.Empty(Do(_ => Tap(button)));
        LetSecondPass();
        Assert.Contains("/lobby/draw/character", Do(_ => Tap(button)));

        void LetSecondPass()
        {
            // Uses unscaled time, so the speed of the game doesn't change the wait. The loop ends
            // because steps with 0 still advance this clock.
            for (var end = World.Clock.UnscaledTime + 1; World.Clock.UnscaledTime < end;) World.Step(0);
        }
    }

    [Fact]
    public void The_server_accepts_lobby_requests_for_the_player_account_and_social_features()
    {
        // Marion must exist on the server before the clicks, because they search for her and send
        // her a request.
        var peer = new Peer(Server.Address, "Marion");
        Enter();
        // Several clicks depend on earlier ones: a friend request is cancelled after it was sent,
        // and the member list, settings and leaving need the guild that was created before. The
        // mail is claimed after the mails were loaded, since its id is read from the store at that
        // moment.
        DoAll(
            ("/lobby/community/getFriendData", it => it.OnClick_OpenFriendWindow()),
            ("/lobby/community/getRecommendedFriendList", it => it.OnClick_FriendTab(FriendDisplayCategory.RecommendedFriends)),
            ("/lobby/community/findFriend", it => it.OnSubmit_FindFriendName("Marion")),
            ("/lobby/community/requestFriend", it => it.OnClick_RequestFriend("Marion", (ulong)peer.Id)),
            ("/lobby/community/cancelFriendRequest", it => it.OnClick_CancelRequestFriend("Marion", (ulong)peer.Id)),
            ("/lobby/community/changeGreeting", it => it.OnSubmit_ChangeFriendGreeting("Hello")),
            ("/guild/getGuild", it => it.OnClick_GuildBtn()),
            ("/guild/searchGuild", it => it.OnClick_SearchGuild("Owls")),
            ("/guild/refreshRecommendGuild", it => it.OnClick_RefreshRecommendGuild()),
            ("/guild/createGuild", it => it.OnClick_CreateGuild("Lantern", "Welcome", 1, "")),
            ("/guild/getGuildMember", it => it.OnClick_GuildMemberBtn()),
            ("/guild/ConfigGuild", it => it.OnClick_ConfigGuild("Come in", 1, "")),
            ("/guild/leaveGuild", it => it.OnClick_LeaveGuild()),
            ("/lobby/getChat", it => it.OnClick_OpenChatWindow()),
            ("/quest/getQuest", it => it.OnClick_QuestBtn()),
            ("/quest/rewardQuest", it => it.OnClick_ReceiveAllQuestBtn(QuestType.Daily)),
            ("/quest/rewardAllAchievements", it => it.OnClick_ReceiveAllQuestBtn(QuestType.Achievement)),
            ("/quest/getPeriodicQuest", it => it.OnClick_PeriodicDailyQuest()),
            ("/lobby/getMails", it => it.OnClick_MailBtn()),
            ("/lobby/rewardMail", it => it.OnClick_MailRewardBtn([(int)Store.mails[0].id])),
            ("/lobby/changeNickname", it => it.OnChangeNickNameSummit("Wren")),
            ("/lobby/getAccountTitle", it => it.OnClick_AccountTitleInfoBtn()),
            ("/lobby/getRankingInfo", it => it.OnClick_RankingInfoBtn()),
            ("/lobby/collection/get", it => it.OnClick_OpenCollectionBook()));
        // The new name has reached the store, and the guild created along the way is gone again.
        Assert.Equal(("Wren", false), (Store.account.nickName, Store.HasGuild()));
    }

    [Fact]
    public void The_server_accepts_lobby_requests_for_battle_modes_and_dispatched_heroes()
    {
        Enter();
        // The two clicks for dispatched heroes use the same path, and the second one is on the
        // place that the first has filled. Offline mode is started before it is cancelled.
        DoAll(
            ("/battle/getDailyDungeon", it => it.OnClick_BattleModeBtn(BattleMode.DailyDungeon)),
            ("/lobby/infiniteTower/get", it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower)),
            ("/battle/getTrialDungeon", it => it.OnClick_BattleModeBtn(BattleMode.Trial)),
            ("/battle/getBattleGround", it => it.OnClick_BattleModeBtn(BattleMode.BattleGround)),
            ("/battle/getAlchemistDungeon", it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon)),
            ("/battle/getDailyDungeonFormation", it => it.OnClick_DailyDungeonSlot(DailyDungeonType.GoldDungeon)),
            ("/lobby/getEventBossDungeon", it => it.OnClick_EventBossDungeon(GameEventType.BossDungeon, 1)),
            ("/pvp/getPvPStatus", it => it.OnClick_PvPModeBtn(PvPType.Normal)),
            ("/pvp/getTopRanking", it => it.OnClick_PvPRankingBtn(PvPType.Normal)),
            ("/battle/sweepStageBattle", it => it.OnClick_SweepStageCountBtn(1, 1, 1)),
            ("/lobby/rewardStageRound", it => it.OnClick_BattleRoundReward(1, 1, 5)),
            ("/lobby/dispatch/get", it => it.OnClick_DispatchWindow()),
            ("/lobby/dispatch/setCharacter", it => it.OnClick_SelectDispatchCharacter(0, Hero)),
            ("/lobby/dispatch/setCharacter", it => it.OnClick_DispatchCharacterSlot(0)),
            ("/lobby/startOfflineMode", it => it.OnClick_StartOfflineMode()),
            ("/lobby/cancelOfflineMode", it => it.OnClick_CancelOfflineMode()));
    }

    [Fact]
    public void The_lobby_shows_a_message_instead_of_sending_a_request_if_an_action_is_not_allowed()
    {
        // Heroes 1 to 8 fill places 1 to 8, so there is no room left for hero 9.
        Store.battleSquad =
            [.. Enumerable.Range(1, 8).Select(place => new ServerBattleSquad { presetId = Preset, formationId = place, characterId = place })];
        // Hero is already dispatched at position 1 and therefore can't be sent to position 2 as
        // well.
        Store.dispatchCharacters = [new() { position = 1, characterId = Hero }];
        // With node 3 as the last one cleared, entering node 3 again is refused, and node 5 is
        // refused because node 4 comes first.
        Store.alchemistDungeon = new() { clearNodeId = 3 };
        Enter();
        Refuses("CannotBeOrganizedAnymore", it => it.OnClick_SquadEngageBtn(Preset, 9));
        Refuses("Already_Set_Dispatch_Character", it => it.OnClick_SelectDispatchCharacter(2, Hero));
        ClientLocalDataStore.Instance.SelectedAlchemistNodeId = 3;
        Refuses("AlreadyClearAlchemistAreaDesc", it => it.OnClick_AlchemistEntranceBtn());
        ClientLocalDataStore.Instance.SelectedAlchemistNodeId = 5;
        Refuses("ClearPrevAlchemistAreaDesc", it => it.OnClick_AlchemistEntranceBtn());
    }

    /// <summary>
    /// Checks both halves of a refusal: the click sends nothing, and the toast shows the text for
    /// the given key. The toast isn't closed in between, so consecutive calls need different keys
    /// to prove anything.
    /// </summary>
    private void Refuses(string key, Action<IUILobbyEventHandler> action)
    {
        Assert.Empty(Do(action));
        Assert.Equal(TextManagerExtension.GetText(key), Find<UIToastMessageWindow>()!.messageText.Text);
    }

    private const int GoldForPoints = 1702;

    /// <summary>
    /// Looks up the first product with this reward, so the test doesn't depend on its id. A type
    /// without a product makes the test fail here.
    /// </summary>
    private static int ProductOf(RewardType type) => ClientDataStore.Instance.GetShopData().Find(row => row.ERewardType == type)!.Id;
}
