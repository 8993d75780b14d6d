/*
 * Plays modes by clicking through the lobby, closing banners, fighting, and then comparing the
 * client's store with the expected outcome. Most tests follow one order: prepare the player, save
 * or place the heroes, call `Start`, close the opening banner and fight, often through `WinAll`.
 * `WinAll` begins with a fight, so a mode that waits for the player needs `Prepare` and
 * `PressStart` before it. Other tests end a fight at a chosen moment by removing a team, or hold
 * it up with huge shields. The shared steps come from the base class.
 */
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Plays each mode except stages, from its start to the server's reaction to its result.</summary>
public sealed class ModeRunTests : ModeTests
{
    [Theory]
    [MemberData(nameof(Formations))]
    public void A_formation_can_be_set_up_and_saved_on_the_board(SavedFormationBattleMode mode, Action<LobbyMain> begin)
    {
        // The raid formation is the one case that needs a guild, and founding it also moves the
        // time on by a day.
        if (mode == SavedFormationBattleMode.GuildRaid1) FoundGuild();
        // A known state to start from, so that the check at the end can tell whether saving has
        // changed it.
        Store.SetPvPState([new() { type = PvPType.Normal, state = PvPState.SetFormation }]);
        ClientLocalDataStore.Instance.SelectedPvPType = PvPType.Normal;
        Start(begin);
        CloseBanner(BattleUIState.StartStageRound);
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_SetPvPFormationBtn();
        // The bought heroes were not moved by hand, and the question warns that those on the bench
        // will be left out.
        Assert.EndsWith(TextManagerExtension.GetText("BenchIsNotSaved"), Find<UICommonConfirmWindow>()!.messageText.Text);
        SayYes();
        // Counts the entries of this mode alone, so formations of other modes in the list don't
        // matter.
        Assert.Equal(3, Store.savedFormation.savedFormation.Count(hero => hero.battleMode == (int)mode));
        // Must hold in both directions: saving the duel formation moves the state on to Progress,
        // while saving any of the others leaves it at SetFormation.
        Assert.Equal(mode == SavedFormationBattleMode.PvP_Normal, Store.GetPvPStates()[0].state == PvPState.Progress);
        Assert.NotNull(Client.World.Scenes.FindComponent<LobbyMain>());
    }

    [Fact]
    public void Setting_up_a_formation_does_not_discard_an_interrupted_battle()
    {
        // Leaves a stage battle interrupted, then goes in and out of the formation screen without
        // saving. The run must be the same afterwards as before.
        EnterStage(1);
        ForgetBattle();
        Start(it => it.OnClick_StartPvPSetFormation(PvPType.Normal));
        Battle.OnClick_BattleReturn(isRetreat: false);
        Wait(1);
        Assert.NotNull(Client.World.Scenes.FindComponent<LobbyMain>());
        // Compared as a pair, because the state that the client shows and the run itself must both
        // have survived.
        Assert.Equal((InterruptedRunState.UnderWay, true), (InterruptedRun.State, HasRun));
    }

    /// <summary>The run must end without a response from the server, because the client doesn't report the defeat.</summary>
    [Fact]
    public void A_battle_run_ends_immediately_when_its_last_life_is_lost()
    {
        Arrange(SceneType.AlchemistDungeon);
        Begin(SceneType.AlchemistDungeon);
        CloseBanner(BattleUIState.StartStageRound);
        Prepare();
        PressStart();
        // Makes sure that this is the last life. With more than one left, losing the team would
        // not have to end the run.
        Assert.Equal((InterruptedRunState.UnderWay, 1), (InterruptedRun.State, Run.gameLifeCount));
        // No time passes between this call and the assertion, so the run has to end within the
        // call itself. Waiting here would hide a delay.
        Board.RemoveAllPlayers(TeamType.Blue);
        Assert.Equal(InterruptedRunState.None, InterruptedRun.State);
    }

    [Fact]
    public void Two_formations_are_saved_for_the_total_war_mode()
    {
        ArrangeTotalWar();
        CloseBanner(BattleUIState.StartStageRound);
        // Heroes are bought once per formation, since saving formation A is followed by setting up
        // formation B from the start.
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_TotalWarPvPAFormationBtn();
        SayYes();
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_TotalWarPvPBFormationBtn();
        SayYes();
        // Compares the whole list: three heroes of the first formation, then three of the second,
        // and nothing else. A second save that replaced the first would leave three entries.
        Assert.Equal([20, 20, 20, 21, 21, 21], Store.savedFormation.savedFormation.Select(hero => hero.battleMode));
        Assert.Equal(PvPState.Progress, Store.GetPvPStates()[1].state);
    }

    [Fact]
    public void The_heroes_in_a_daily_dungeon_come_from_its_saved_formation()
    {
        // Puts a scarecrow into squad preset 1 but not into the saved formation, which `Squad`
        // builds from characters alone. If the dungeon took its heroes from the preset, the
        // scarecrow would turn up in the fight.
        TakeScarecrow();
        Train();
        Save(SavedFormationBattleMode.GoldDungeon);
        Start(it => it.OnClick_StartDailyDungeon(DailyDungeonType.GoldDungeon, 1));
        CloseBanner(BattleUIState.StartDailyDungeon);
        // The scene stays noted as unsaved while the battle is under way, and is back to 0 once
        // the last victory has been handled.
        Assert.Equal(101, ClientLocalDataStore.Instance.UnsavedBattleSceneId);
        Assert.Equal(3, WinAll());
        Assert.Equal(0, ClientLocalDataStore.Instance.UnsavedBattleSceneId);
        // The cleared difficulty is the one passed to the start button, 1.
        Assert.Equal(1, Store.battleScenes.Find(scene => scene.sceneId == 101)!.clearDifficulty);
        // A scarecrow only fights if it was saved with the formation.
        Assert.DoesNotContain(Client.World.Scenes.FindComponents<BattlePlayer>(), static unit => unit.IsArtifactScarecrow);
    }

    private void TakeScarecrow()
    {
        const int Artifact = 3;
        // The artifact has to be added twice: to what the player owns, and to position 1 of the
        // preset.
        Server.Change(1, static player =>
        {
            player.Roster.artifacts.Add(new() { did = Artifact });
            player.Squads.artifacts.Add(new() { presetId = 1, position = 1, did = Artifact });
        });
        // The change was made on the server, so the client signs in again to load it.
        Client.SignIn("fighter");
    }

    [Fact]
    public void The_heroes_in_the_infinite_tower_come_from_its_saved_formation()
    {
        Train();
        Save(SavedFormationBattleMode.InfiniteTower);
        Start(it => it.OnClick_StartBattle(SceneOf(SceneType.InfiniteTower)));
        CloseBanner(BattleUIState.StartInfiniteTower);
        // A floor is a single round, so one victory raises the floor to 1.
        Assert.Equal(1, WinAll());
        Assert.Equal(1, Store.infiniteTower.floor);
    }

    /// <summary>Two heroes of the squad belong to the Moon Parade, a synergy that weakens enemies.</summary>
    [Fact]
    public void Some_synergies_lower_the_stats_of_enemies()
    {
        Save(SavedFormationBattleMode.InfiniteTower);
        Start(it => it.OnClick_StartBattle(SceneOf(SceneType.InfiniteTower)));
        var foe = Board.GetAlivePlayersSameTeam(TeamType.Red)[0];
        // The reference value: the same enemy at the same level, calculated from the data without
        // a battle and therefore without the synergies of the other side.
        var alone = CodeHelper.GetBaseCharacterStatus(foe.GetCharacterId(), foe.CreateInfo.level, 0, CharacterGrowthTargetType.Monster);
        Assert.True(foe.GetActualStatusValue(CharacterStatusType.PhysicalDefencePower) < alone.PhysicalDefencePower);
    }

    [Theory]
    [InlineData(PvPType.Normal, 1)]
    [InlineData(PvPType.TotalWar, 2)]
    public void A_duel_lasts_until_one_side_has_no_squad_left(PvPType type, int squads)
    {
        Train();
        SaveDuel(type, squads);
        Start(BattleWays.ToDuel(type));
        Battle.OnStartPvP_Battle();
        // Covers all squads but the last. It doesn't run for a normal duel with one squad, and
        // runs once for two squads.
        for (var squad = 1; squad < squads; squad++)
        {
            Assert.Equal(BattleState.Clear, Fight());
            CloseBanner(BattleUIState.PvPTotalWarRoundWin);
            // The next enemy squad must already be complete before the banner for its round is
            // closed.
            Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Red).Count);
            CloseBanner(BattleUIState.PvPTotalWarRoundStart);
        }

        // The last squad is handled apart, because its defeat brings the final victory banner
        // instead of the one for a round.
        Assert.Equal(BattleState.Clear, Fight());
        CloseBanner(BattleUIState.Victory);
        Assert.True(Store.pvpStatus.Find(status => status.pvpType == (int)type)!.score > 1000);
    }

    /// <summary>The first fight ends just before it would be sped up, and the second one afterwards.</summary>
    [Theory]
    [InlineData(PvPType.Normal, 9)]
    [InlineData(PvPType.TotalWar, 11)]
    public void The_result_of_a_long_fight_is_shown_at_normal_speed(PvPType type, double seconds)
    {
        SaveDuel(type, squads: 2);
        Start(BattleWays.ToDuel(type));
        Battle.OnStartPvP_Battle();
        // The shields keep everyone alive until the chosen moment, so that the fight can't end by
        // itself earlier.
        foreach (var unit in Board.GetAlivePlayers()) unit.AddShield(ownerSkillId: 1, shieldHp: 1e9f);
        // The end is calculated once, before the first step. The loop then advances the world
        // until the game clock has moved on by the given seconds.
        for (var end = Client.World.Clock.Time + seconds; Client.World.Clock.Time < end;) Client.World.Step(0);
        // Ends the fight at exactly this moment, so the time scale can be checked on both sides of
        // the speed-up.
        Board.RemoveAllPlayers(TeamType.Red);
        Wait(1);
        Assert.Equal(GameFixedConfig.DEFAULT_BATTLE_TIME_SCALE, Client.World.Clock.TimeScale);
    }

    [Fact]
    public void A_battleground_run_continues_with_the_surviving_heroes_and_awards_points_for_defeated_enemies()
    {
        Start(it => it.OnClick_StartBattle(SceneOf(SceneType.BattleGround)));
        CloseBanner(BattleUIState.StartStageRound);
        Battle.OnClick_BuyAllCharacter();
        // Expanding after the purchase leaves places that no bought hero has taken, which the
        // first question needs.
        Battle.OnClick_ExpandFormation();
        Assert.False(Battle.OnClick_BattleStart());
        // The game asks about free places and unspent gold, because the player can't use them later.
        foreach (var question in new[] { "PlaceLeftToBattleStartDesc", "GoldLeftToBattleStartDesc" })
        {
            Assert.Equal(TextManagerExtension.GetText(question), Find<UICommonConfirmWindow>()!.messageText.Text);
            SayYes();
        }

        // The condition itself plays the next fight, and the first one that isn't won ends the
        // loop. There is no `Prepare` or `PressStart` in the body, because the survivors go on
        // without a new formation.
        for (var round = 1; Fight() == BattleState.Clear; round++)
        {
            CloseBanner(BattleUIState.Victory);
            CloseBanner(BattleUIState.StartBattleGroundRound);
            // The wheel can't be opened any more, because its prizes would come too late to be used.
            Battle.OnClick_OpenRouletteBtn();
            // Passes if the window doesn't exist as well as if it exists but is closed.
            Assert.False(Find<UIBattleRouletteWindow>() is { IsOpened: true });
            // Holds up the second fight alone. Doing so in each round would add 90 seconds every
            // time.
            if (round == 1) Stall();
        }

        Assert.True(Store.battleGround!.bestScore > 0);
        // Points come in steps of 1000, so a remainder would mean that something other than
        // defeated enemies was counted.
        Assert.Equal(0, Store.battleGround.bestScore % 1000);
    }

    /// <summary>
    /// Prevents all damage for 90 seconds, and checks that the game then speeds up and raises the damage, so that no fight lasts for ever.
    /// </summary>
    private void Stall()
    {
        foreach (var unit in Board.GetAlivePlayers()) unit.AddShield(ownerSkillId: 1, shieldHp: 1e9f);
        Wait(90);
        Battle.OnChangeSpeedUp(); // Doesn't slow down a fight that is already accelerated.
        Assert.Equal(GameFixedConfig.SPEED_UP_BATTLE_TIME_SCALE, Client.World.Clock.TimeScale);
        Assert.True(Board.PvpDamageUpRate > 1);
        // Without this the shields of a billion points would stay, and the fight that the caller
        // is waiting for could hardly end.
        foreach (var unit in Board.GetAlivePlayers()) unit.RemoveAllShields();
    }

    [Fact]
    public void A_practice_raid_measures_the_damage_dealt_in_three_minutes()
    {
        // Three minutes are 180 seconds, and the upper limit leaves ten more for the end of the
        // fight. The lower limit fails if no fight took place.
        Assert.InRange(Raid(it => it.OnClick_GuildRaidPracticeBtn(1)), 1, 190);
        Assert.True(Store.LastGuildRaidDamage > 0);
        // The practice flag must be cleared after the fight, or it would still be set for a later
        // raid.
        Assert.False(ClientLocalDataStore.Instance.IsGuildRaidPractice);
    }

    [Fact]
    public void The_damage_dealt_in_a_guild_raid_counts_for_the_guild()
    {
        FoundGuild();
        Raid(it => it.OnClick_StartGuildRaid(1));
        Assert.True(Store.LastGuildRaidDamage > 0);
        // Compares two records of the same raid: the damage of the last fight, and the member's
        // entry for boss 1.
        Assert.Equal(Store.LastGuildRaidDamage, Store.guildMemberRaids.Find(raid => raid.bossId == 1)!.damage);
    }

    [Theory]
    [InlineData(SceneType.EventBossDungeon, 1)]
    [InlineData(SceneType.EventHeroDungeon, 2)]
    [InlineData(SceneType.EventScarecrowDungeon, 3)]
    public void An_event_dungeon_can_be_won_round_by_round(SceneType type, int eventId)
    {
        Train();
        Start(it => it.OnClick_EventBossDungeonChallenge(SceneOf(type), 1));
        CloseBanner(BattleUIState.StartStageRound);
        // `WinAll` starts with a fight, so the first of the ten rounds has to be started here.
        Prepare();
        PressStart();
        Assert.Equal(10, WinAll());
        Assert.Equal((eventId, 1), (Store.eventBossDungeon!.eventId, Store.eventBossDungeon.clearDifficulty));
    }

    [Fact]
    public void Winning_a_room_of_the_alchemist_dungeon_opens_the_next_one_and_offers_three_buff_cards()
    {
        const int First = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
        Train();
        // Fills three squads of eight. Place 17, for example, goes to preset First + 2, since 17 /
        // 8 is 2, and there to slot 2, since 17 % 8 + 1 is 2.
        for (var place = 0; place < 24; place++) Place(First + place / 8, place);
        // Confirms the three squads, so it has to follow the placing.
        Client.Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        Start(
            it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon),
            it => it.OnClick_AlchemistNode(1),
            it => it.OnClick_SquadPresetNum(PresetBattleMode.AlchemistDungeon, First),
            it => it.OnClick_StartAlchemistBattle());
        CloseBanner(BattleUIState.StartStageRound);
        Prepare();
        PressStart();
        Assert.Equal(5, WinAll());
        // Room 1 counts as cleared, and a choice of buff is pending. The cards drawn for that
        // choice are counted next.
        Assert.Equal((1, true), (Store.alchemistDungeon!.clearNodeId, Store.alchemistDungeon.isSelectableBuff));
        Assert.Equal(3, Store.alchemistDungeonDrawnBuffs.Count);
    }

    [Theory]
    [InlineData(SceneType.DailyDungeon)]
    [InlineData(SceneType.AlchemistDungeon)]
    [InlineData(SceneType.TrialDungeon)]
    public void Each_difficulty_or_room_has_stronger_enemies_than_the_one_before(SceneType mode)
    {
        // Enters the mode four times and notes the health of the enemies. `ToList` makes this
        // happen once, as a lazy sequence would enter the battles again whenever it is read.
        var waves = Enumerable.Range(1, 4).Select(choice =>
        {
            ForgetBattle();
            // Difficulty, room and trial stage are separate selections. All three are set before
            // entering, so that one loop serves the three modes.
            ClientDataStore.Instance.SelectedStageDifficulty = choice;
            (ClientLocalDataStore.Instance.SelectedAlchemistNodeId, ClientLocalDataStore.Instance.SelectedTrialStageId) = (choice, choice);
            Enter(ClientDataStore.Instance.GetBattleSceneType(mode)!.SceneName);
            return Board.GetAlivePlayersSameTeam(TeamType.Red).ConvertAll(static enemy => enemy.GetStatusValue(CharacterStatusType.MaxHp));
        }).ToList();
        var weakest = waves.ConvertAll(static wave => wave.Min());
        // Requires a strict rise. With 100, 100, 120, 150 the left side would have three values
        // and the comparison would fail, as it would with values out of order.
        Assert.Equal(weakest.Distinct().Order(), weakest);
        // Compares the first and last choice alone; those between may have equally many enemies.
        Assert.True(waves[0].Count < waves[^1].Count);
    }

    [Fact]
    public void The_trial_mode_can_be_played_with_borrowed_heroes()
    {
        Train();
        // Has to come before the start, because the squad preset chosen on the way is the one
        // filled here.
        BorrowSquad();
        Start(
            it => it.OnClick_BattleModeBtn(BattleMode.Trial),
            it => it.OnClick_SquadPresetNum(PresetBattleMode.Trial, Trial),
            it => it.OnClick_StartTrialBattle(1));
        CloseBanner(BattleUIState.StartStageRound);
        // Goes through the eight slots one by one, and the next check makes sure that all eight
        // heroes stand on the board.
        for (var slot = 0; slot < 8; slot++) Battle.OnDragged_BattleGroundSlot(slot, slot);
        Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
        Battle.OnClick_BattleStart();
        Assert.Equal(3, WinAll());
        Assert.Equal(1, Store.trialDungeon.clearedStageId);
    }
}
