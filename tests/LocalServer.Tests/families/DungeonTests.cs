/*
 * Plays the dungeon modes from the player's side: a request goes from the client's connector to a
 * local server, and the tests check the response, the client's store or the error code. Get stands
 * for a request that must succeed, Refused for one that must fail with the given code. Time passes
 * only when a test moves Now, and Server.Change edits a player's saved state directly where
 * playing up to that state would take too long. A squad must be placed before a trial battle, and
 * both placed and confirmed before an alchemist dungeon battle; PlaceAll and BeginAlchemistDungeon
 * do this and also select the squad that the client will use.
 */
using Karvex.Battle;

namespace Karvex.LocalServer.Tests;

public sealed class DungeonTests : RichPlayer
{
    [Fact]
    public void A_daily_dungeon_unlocks_its_difficulties_one_by_one_and_closes_when_no_attempt_is_left()
    {
        const DailyDungeonType Type = DailyDungeonType.GoldDungeon;
        // Difficulty 2 is refused because difficulty 1 has not been cleared yet.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartDailyDungeon(Type, 2));
        var battle = Get<StartDailyDungeonResponse>(it => it.StartDailyDungeon(Type, 1)).stageBattle!;
        var gold = Store.account.gold;
        var cleared = Get<ClearDailyDungeonResponse>(it => it.ClearDailyDungeon(battle, 1));
        Assert.True(cleared.isClearNewDifficulty && Store.account.gold > gold);
        // Reports the same victory a second time, with the same battle and difficulty.
        ReportsAgain(it => it.ClearDailyDungeon(battle, 1));

        // The count comes from the response to the victory, so the attempt for that battle is
        // already gone. The loop sweeps until nothing is left, which makes the next refusal a
        // matter of attempts and not of difficulty.
        var left = cleared.dailyDungeon!.entranceCount;
        for (; left > 0; left--) Get<SweepDailyDungeonResponse>(it => it.SweepDailyDungeon(battle.sceneId, 1));
        Client.SignIn("rich"); // Signing in again doesn't refill the attempts.
        Refused(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT, it => it.SweepDailyDungeon(battle.sceneId, 1));
        Now += TimeSpan.FromDays(1);
        Get<SweepDailyDungeonResponse>(it => it.SweepDailyDungeon(battle.sceneId, 1));
    }

    /// <summary>The day may end during the battle. Meanwhile the player may sweep the dungeon or watch adverts on another device.</summary>
    /// <param name="left">The number of attempts left when the battle starts, including the one for this battle.</param>
    [Theory]
    [InlineData(2, 0, 0, 0, 1)]
    [InlineData(1, 0, 1, 0, 0)]
    [InlineData(1, 1, 0, 0, 3)]
    [InlineData(1, -1, 0, 0, 3)]
    [InlineData(1, 1, 0, 2, 5)]
    [InlineData(5, 1, 0, 0, 4)]
    [InlineData(5, 1, 2, 0, 2)]
    [InlineData(1, 1, 0, 0, 2, true)]
    public void Winning_a_daily_dungeon_uses_one_attempt_even_if_the_day_changes_during_the_battle(
        int left, int days, int sweeps, int adverts, int leftThen, bool isBegunAgain = false)
    {
        // The expected counts follow one rule. The battle takes its attempt from the day on which
        // it began, but never below zero; then a change of day, forwards or backwards, raises the
        // count to 3 if it is lower. So 1 left becomes 0 and then 3, while 5 left becomes 4 and
        // stays 4. Sweeps and adverts come after that: 3 + 2 adverts = 5, and 4 - 2 sweeps = 2.
        const int MoreGoldDungeons = 1;
        // Opens difficulty 2 for the battle under test. The attempt used here doesn't matter,
        // because the next line overwrites the count.
        Win(Start(1), 1);
        Server.Change(1, player => player.Modes.dailyDungeons.ForEach(one => one.entranceCount = left));
        var battle = Start(2);
        Now += TimeSpan.FromDays(days);
        // Starting again on the new day replaces yesterday's battle, so the victory is paid from
        // the new day's attempts: 3 - 1 = 2, where the same row without a second start expects 3.
        if (isBegunAgain) battle = Start(2);
        // Sweeps use difficulty 1, the only one cleared so far. In the row with one attempt and
        // one sweep, the sweep takes the last attempt during the battle, and the victory must
        // still count.
        for (; sweeps > 0; sweeps--) Get<SweepDailyDungeonResponse>(it => it.SweepDailyDungeon(battle.sceneId, 1));
        for (; adverts > 0; adverts--) Get<RewardAdvertisementResponse>(it => it.RewardAdvertisementReward(MoreGoldDungeons));
        var won = Win(battle, 2);
        Assert.Equal((true, 2, leftThen), (won.isClearNewDifficulty, won.battleScene!.clearDifficulty, won.dailyDungeon!.entranceCount));

        ServerStageBattle Start(int difficulty) =>
            Get<StartDailyDungeonResponse>(it => it.StartDailyDungeon(DailyDungeonType.GoldDungeon, difficulty)).stageBattle!;
        ClearDailyDungeonResponse Win(ServerStageBattle begun, int difficulty) =>
            Get<ClearDailyDungeonResponse>(it => it.ClearDailyDungeon(begun, difficulty));
    }

    [Fact]
    public void Each_victory_in_the_infinite_tower_leads_to_the_next_floor()
    {
        for (var floor = 1; floor <= 3; floor++)
        {
            Assert.Equal(floor, Get<StartInfiniteTowerResponse>(it => it.StartInfiniteTower()).battleFloor);
            Assert.Equal(floor, Get<FinishInfiniteTowerResponse>(it => it.FinishInfiniteTower()).infiniteTower!.floor);
            // A repeated report must not climb another floor. If it did, the next round would
            // start one floor too high and fail its first assertion.
            ReportsAgain(it => it.FinishInfiniteTower());
        }
    }

    [Theory]
    [InlineData(GameEventType.BossDungeon, 1)]
    [InlineData(GameEventType.HeroDungeon, 2)]
    [InlineData(GameEventType.ScarecrowDungeon, 3)]
    public void Each_difficulty_of_an_event_dungeon_can_be_cleared_only_once(GameEventType type, int subId)
    {
        // The first number is the difficulty. Once it is cleared, the same difficulty is refused
        // and the next one opens.
        var started = Get<StartEventBossDungeonResponse>(it => it.StartEventBossDungeon(1, type, subId));
        var finished = Get<FinishEventBossDungeonResponse>(it => it.FinishEventBossDungeon(started.stageBattle!, 1, type, subId));
        Assert.Equal(1, finished.eventBossDungeon!.clearDifficulty);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartEventBossDungeon(1, type, subId));
        Get<StartEventBossDungeonResponse>(it => it.StartEventBossDungeon(2, type, subId));
    }

    [Fact]
    public void The_battleground_keeps_the_best_score_and_rewards_it_after_the_end_of_the_week()
    {
        Fight(score: 900);
        var second = Fight(score: 300);
        // The second, lower score replaces only the last score; the best one stays at 900.
        Assert.Equal((900, 300), (second.bestScore, second.lastScore));
        // The week is still running, so there is no finished ranking to reward yet.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardBattleGroundRanking());

        // Seven days lead into the following week whatever the weekday of the test clock, so the
        // scores above become the previous ranking.
        Now += TimeSpan.FromDays(7);
        Assert.Equal(900, Get<GetBattleGroundResponse>(it => it.GetBattleGround()).prevRanking!.score);
        Get<RewardBattleGroundRankingResponse>(it => it.RewardBattleGroundRanking());
        // The reward of a week is paid only once.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardBattleGroundRanking());
    }

    [Fact]
    public void Battleground_ranks_do_not_depend_on_which_player_opens_the_ranking_first()
    {
        // A second player who talks to the same server with plain requests, without the client's
        // connector and its store.
        var peer = new Peer(Server.Address, "Marion");
        Server.MakeRich(peer.Id);
        // Must be higher than any other score in the ranking, because the two players are expected
        // to take exactly the first and second place.
        const int Unbeaten = 9_000_000;
        Fight(Unbeaten);
        var battle = peer.Ask<StartBattleGroundResponse>("/battle/startBattleGround", new StartBattleGroundRequest { presetId = 1 }).stageBattle!;
        peer.Ask<FinishBattleGroundResponse>("/battle/finishBattleGround",
            new FinishBattleGroundRequest { score = Unbeaten - 1, token = battle.token });
        Now += TimeSpan.FromDays(7);
        // The winner opens the ranking first here, and the runner-up afterwards. Each must see the
        // place earned by score: 9,000,000 before 8,999,999.
        Assert.Equal(1, Get<GetBattleGroundResponse>(it => it.GetBattleGround()).prevRanking!.rank);
        Assert.Equal(2, peer.Ask<GetBattleGroundResponse>("/battle/getBattleGround", new { }).prevRanking!.rank);
    }

    [Fact]
    public void The_player_in_second_place_in_the_battleground_gets_the_reward_for_second_place()
    {
        const int Unbeaten = 9_000_000;
        var peer = new Peer(Server.Address, "Marion");
        Server.MakeRich(peer.Id);
        var battle = peer.Ask<StartBattleGroundResponse>("/battle/startBattleGround", new StartBattleGroundRequest { presetId = 1 }).stageBattle!;
        peer.Ask<FinishBattleGroundResponse>("/battle/finishBattleGround", new FinishBattleGroundRequest { score = Unbeaten, token = battle.token });
        // One point less than the peer, so this player comes second.
        Fight(Unbeaten - 1);
        Now += TimeSpan.FromDays(7);
        Get<GetBattleGroundResponse>(it => it.GetBattleGround());
        // A row counts for the ranks up to its Ranking, so the first row that reaches 2 holds the
        // reward for second place, even if the table has no row for exactly 2. This relies on rows
        // in ascending order.
        var row = ClientDataStore.Instance.GetBattleGroundRankingReward().First(static row => row.Ranking >= 2);
        // Both balances are read just before the claim, so the differences below contain nothing
        // but the reward.
        var (gems, items) = (Store.account.gem, Store.GetItemStackCount(row.RewardId2));
        Get<RewardBattleGroundRankingResponse>(it => it.RewardBattleGroundRanking());
        Assert.Equal((row.RewardCount1, row.RewardCount2), (Store.account.gem - gems, Store.GetItemStackCount(row.RewardId2) - items));
    }

    [Fact]
    public void The_alchemist_dungeon_offers_only_buff_cards_that_the_player_does_not_have()
    {
        // The IDs must be in ascending order in the table, since the last three are compared with
        // the sorted offer at the end.
        var cards = ClientDataStore.Instance.GetAlchemistDungeonBuffData().Select(static row => row.Id).ToList();
        BeginAlchemistDungeon();
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        // Leaves exactly three cards that the player lacks. A victory offers three, so only one
        // result is possible, however the cards are drawn. The change comes before the finish
        // because the cards are drawn there.
        Server.Change(1, player => player.Modes.alchemistBuffs = [.. cards.SkipLast(3).Select(static id => new ServerAlchemistDungeonBuff { buffId = id })]);
        var offered = Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(First, 1, battle.token)).alchemistDungeonDrawnBuffs;
        Assert.Equal(cards.TakeLast(3), offered.Select(static one => one.buffId).Order());
    }

    [Fact]
    public void The_trial_mode_lends_all_heroes_except_those_that_the_current_stage_excludes()
    {
        var info = Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon());
        Store.battleSquad = info.battleFormations;
        var heroes = LentFor(info.trialInfos[0]);
        // Eight heroes make a full squad, so the refusal below must come from the one excluded
        // hero in slot 1 and not from an empty slot.
        PlaceAll(Trial, [.. heroes[true].Take(1), .. heroes[false].Take(7)]);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartTrialDungeon());
        // The squad is emptied first because the next line moves the seven allowed heroes one slot
        // forward, from slots 2 to 8 into slots 1 to 7, and adds an eighth.
        Get<ReleaseSquadMemberResponse>(it => it.ReleaseSquadMember(Trial, 0, true));
        PlaceAll(Trial, [.. heroes[false].Take(8)]);
        var battle = Get<StartTrialDungeonDungeonResponse>(it => it.StartTrialDungeon()).stageBattle!;
        Assert.Equal(1, Get<FinishTrialDungeonResponse>(it => it.FinishTrialDungeon(Trial, battle.token)).trialDungeon!.clearedStageId);
    }

    /// <summary>
    /// After a battle, the map opens without a new request, so the pets and artifacts lent for the next trial stage must be available already.
    /// Artifacts that only help in shops aren't lent.
    /// </summary>
    [Fact]
    public void The_trial_mode_lends_pets_and_artifacts_that_the_player_does_not_own()
    {
        var trials = Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon()).trialInfos;
        var (pet, artifact) = (ClientDataStore.Instance.GetPetData()[^1].Id, ClientDataStore.Instance.GetArtifactAll()[^1].Id);
        var shopArtifact = ClientDataStore.Instance.GetArtifactAll().Find(static row => row.EArtifactEffectType == ArtifactEffectType.FreeRefreshChance)!.Id;
        // The refusals for the ordinary preset 1 show that the player doesn't own this pet and
        // artifact. The same IDs are accepted for the trial squad below, so there they must be
        // lent.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.EquipPet(1, pet));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.EquipFormationArtifact(1, 1, artifact));
        // Refused even for the trial squad, because this artifact only helps in shops.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.EquipFormationArtifact(Trial, 1, shopArtifact));
        // The stages are read once, before the loop. The second round therefore equips its loans
        // straight after the first victory, without asking for the trial dungeon again.
        foreach (var trial in trials.Take(2))
        {
            Get<EquipFormationPetResponse>(it => it.EquipPet(Trial, pet));
            Get<EquipFormationArtifactResponse>(it => it.EquipFormationArtifact(Trial, 0, artifact));
            PlaceAll(Trial, [.. LentFor(trial)[false].Take(8)]);
            var battle = Get<StartTrialDungeonDungeonResponse>(it => it.StartTrialDungeon()).stageBattle!;
            Get<FinishTrialDungeonResponse>(it => it.FinishTrialDungeon(Trial, battle.token));
        }

        // Earlier versions lent this artifact.
        Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon());
        // Writes the artifact into the saved squad directly, since a request to equip it would be
        // refused. The next sign-in must remove it and leave 0, an empty slot.
        Server.Change(1, player => player.Squads.artifacts.Find(static slot => slot.presetId == Trial)!.did = shopArtifact);
        Client.SignIn("rich");
        Assert.All(Store.GetFormationArtifactsPresetId(Trial), static slot => Assert.Equal(0, slot.did));
    }

    [Fact]
    public void Heroes_excluded_from_the_first_trial_stage_are_removed_from_the_squad_at_the_weekly_reset()
    {
        var trials = Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon()).trialInfos;
        // With stage 1 cleared, stage 2 is the current one, and its exclusions decide who may join
        // the squad.
        Server.Change(1, player => player.Modes.trial.clearedStageId = 1);
        var (first, second) = (LentFor(trials[0]), LentFor(trials[1]));
        // Both heroes are allowed in stage 2, but only the second is also allowed in stage 1.
        // First throws if the tables hold no such hero.
        var (barred, welcome) = (second[false].Except(first[false]).First(), second[false].Intersect(first[false]).First());
        PlaceAll(Trial, [barred, welcome]);
        Assert.Equal([barred, welcome], Squad());
        // The reset makes stage 1 the current stage again, so the hero whom it excludes has to
        // leave while the other one stays.
        Now += TimeSpan.FromDays(7);
        Assert.Equal([welcome], Squad());

        // Sends a new request on each call, so the result shows the squad at the current time of
        // the test clock. A characterId of 0 marks an empty slot.
        IEnumerable<int> Squad() => Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon()).battleFormations
            .Where(static slot => slot.presetId == Trial && slot.characterId != 0).Select(static slot => slot.characterId);
    }

    /// <summary>Returns all heroes, grouped by whether the trial stage excludes them.</summary>
    private static ILookup<bool, int> LentFor(ServerTrialInfo trial)
    {
        // The excluded synergies are written as one text, separated by '@'. There must be at least
        // one, since Enum.Parse throws on an empty text.
        var barred = trial.limitedSynergies.Split('@').Select(Enum.Parse<SynergyType>).ToList();
        // Only rows with Drawable 1 take part. The key true holds the excluded heroes and false
        // the allowed ones; a lookup returns an empty sequence for a key without heroes.
        return ClientDataStore.Instance.GetCharacterDataAll().Where(static row => row.Drawable == 1)
            .ToLookup(row => TrialLoans.IsBarred(ClientDataStore.Instance, row.Id, barred), static row => row.Id);
    }

    [Fact]
    public void Each_victory_in_the_alchemist_dungeon_earns_one_buff_card_but_a_reset_discards_all_progress()
    {
        // There is nothing to reset before the dungeon has begun.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.ResetAlchemistDungeon());
        BeginAlchemistDungeon();
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        var finished = Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(First, 1, battle.token));
        Assert.Equal((1, 3), (finished.alchemistDungeon!.clearNodeId, finished.alchemistDungeonDrawnBuffs.Count));
        Assert.Single(Get<SelectAlchemistDungeonBuffResponse>(it => it.SelectAlchemistDungeonBuff(1)).alchemistDungeonBuffs);
        // One victory allows one card, so a second choice from the same offer is refused.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SelectAlchemistDungeonBuff(2));
        // This battle is left open on purpose. The reset must make its token useless, or a victory
        // from before the reset could bring progress back.
        battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        Assert.Equal(0, Get<ResetAlchemistDungeonResponse>(it => it.ResetAlchemistDungeon()).alchemistDungeon!.clearNodeId);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.FinishAlchemistDungeon(First, 1, battle.token));
    }

    [Fact]
    public void The_last_room_of_the_alchemist_dungeon_offers_no_buff_cards()
    {
        BeginAlchemistDungeon();
        // Select is lazy, so the battles are fought one after another while Assert.Equal reads the
        // sequence. The single squad has eight attempts, enough for the six rooms, and the next
        // battle may start although no card has been chosen.
        Assert.Equal([true, true, true, true, true, false], Enumerable.Range(1, 6).Select(_ =>
        {
            var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
            return Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(First, 1, battle.token)).alchemistDungeon!.isSelectableBuff;
        }));
    }

    [Theory]
    [InlineData(8, 0, "8 0 0")]
    [InlineData(8, 2, "0 0 8")]
    [InlineData(16, 0, "4 4 0")]
    [InlineData(24, 0, "3 3 3")]
    public void The_alchemist_dungeon_requires_a_full_squad_and_splits_its_attempts_evenly_between_full_squads(
        int heroes, int emptySquads, string entries)
    {
        // Chunk cuts the heroes into squads of eight, so 24 heroes give three squads. The
        // parameter emptySquads moves them to later presets: with 2, the only squad lands in the
        // third one and the result is "0 0 8".
        var squads = Store.characters.Select(one => one.characterId).Take(heroes).Chunk(8).ToList();
        // Seven heroes are one too few, so the confirmation must fail.
        PlaceAll(First + emptySquads, squads[0][..7]);
        Refused(ServerErrorCode.NO_SET_ALCHEMIST_FULL_SQUAD_MEMBER, it => it.ConfirmAlchemistDungeonFormation());
        for (var squad = 0; squad < squads.Count; squad++) PlaceAll(First + emptySquads + squad, squads[squad]);
        var confirmed = Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation()).alchemistDungeonFormations;
        // Eight attempts are shared between the full squads and rounded up: 8 / 1 = 8, 8 / 2 = 4,
        // and 8 / 3 = 2.67 becomes 3. Empty squads get 0.
        Assert.Equal(entries, string.Join(' ', confirmed.Select(squad => squad.entranceCount)));
        // Confirming the squads again would refill their attempts.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.ConfirmAlchemistDungeonFormation());
    }

    [Fact]
    public void Heroes_and_equipment_cannot_be_moved_from_one_alchemist_dungeon_squad_to_another()
    {
        const int Second = First + 1;
        var (hero, artifact, pet) = (Store.characters[0].characterId, Store.artifacts[0].did, Store.pets[0].did);
        var mastery = ClientDataStore.Instance.GetMasteryCategoryAll((MasteryCategory)1)[0].Id;
        // The callback runs after the first squad is placed but before it is confirmed. The second
        // squad is still open then, so the refusals must come from the hero, artifact and pet
        // already being used by the first.
        BeginAlchemistDungeon(() =>
        {
            Get<EquipFormationArtifactResponse>(it => it.EquipFormationArtifact(First, 0, artifact));
            Get<EquipFormationPetResponse>(it => it.EquipPet(First, pet));
            foreach (var taken in new Action<HttpServerConnector>[]
            {
                it => it.UpdateSquadMember(Second, 1, hero, FormationUpdateType.InventoryToFormation),
                it => it.EquipFormationArtifact(Second, 0, artifact), it => it.EquipPet(Second, pet),
            }) Refused(ServerErrorCode.INVALID_REQUEST, taken);
        });
        // After the confirmation the first squad is locked: nothing can be taken out of it, and
        // its masteries can't be changed either.
        foreach (var change in new Action<HttpServerConnector>[]
        {
            it => it.ReleaseSquadMember(First, 1, false), it => it.UnEquipArtifact(First, artifact), it => it.ReleasePet(First, 0),
            it => it.LevelUpMastery(First, mastery), it => it.InitMastery(First, (MasteryCategory)1),
        }) Refused(ServerErrorCode.INVALID_REQUEST, change);
    }

    [Fact]
    public void An_interrupted_alchemist_dungeon_battle_can_be_continued_without_using_another_attempt()
    {
        BeginAlchemistDungeon();
        // Eight starts use up the eight attempts of the only squad. The response already contains
        // the reduced count, so the first one reports 7 and the last one 0.
        for (var left = 7; left >= 0; left--)
        {
            Assert.Equal(left, Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).alchemistDungeonFormation!.entranceCount);
            InterruptedRun.UseEntry();
        }

        Refused(ServerErrorCode.NO_ENOUGH_ALCHEMIST_SQUAD_ENTRANCE_COUNT, it => it.StartAlchemistDungeon());
        // Continuing works with no attempts left, because the last start has already paid for this
        // battle. Once it is finished, there is nothing to continue and the same error code comes
        // back.
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.ContinueAlchemistDungeon()).stageBattle!;
        Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(First, 1, battle.token));
        Refused(ServerErrorCode.NO_ENOUGH_ALCHEMIST_SQUAD_ENTRANCE_COUNT, it => it.ContinueAlchemistDungeon());
    }

    /// <summary>
    /// A battle that was started before the reset still gives its reward, but must not carry the old progress over into the new week.
    /// </summary>
    [Fact]
    public void The_trial_and_the_alchemist_dungeon_restart_when_their_countdown_ends()
    {
        var trials = ClientDataStore.Instance.GetTrialDungeonData().Count;
        // Marks each stage as cleared, so a weekly reset is clearly visible as a fall to 0.
        Server.Change(1, player => player.Modes.trial.clearedStageId = trials);
        BeginAlchemistDungeon();
        Get<ResetAlchemistDungeonResponse>(it => it.ResetAlchemistDungeon());
        // The reset unlocks the squad but leaves its heroes in place, so it is confirmed again
        // without being filled. One reset has now been counted, which State must report until the
        // countdown ends.
        BeginAlchemistDungeon(isEmpty: false);
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;

        // The helper works in server time and the test clock in UTC, so the offset is added before
        // the call and taken off the result.
        var end = CodeHelper.GetServerBattleModeAdjustTime(Now + CodeHelper.ServerTimeOffset) - CodeHelper.ServerTimeOffset;
        // One second before the end the old progress must still be there; at the end itself it
        // must be gone.
        Now = end - TimeSpan.FromSeconds(1);
        Assert.Equal((trials, 1, true), State());
        Now = end;
        Assert.Equal((0, 0, false), State());
        // The end opens a settling period in which the modes can be viewed, but no squad can be
        // confirmed and no battle started.
        Refused(ServerErrorCode.NOW_BATTLE_SETTLE_STATE, it => it.ConfirmAlchemistDungeonFormation());
        Refused(ServerErrorCode.NOW_BATTLE_SETTLE_STATE, it => it.StartAlchemistDungeon());
        // StartTrialDungeon has no preset parameter; the client takes the squad from this setting,
        // which still points to the alchemist's squad.
        ClientLocalDataStore.Instance.LastSelectedPresetId = Trial;
        Refused(ServerErrorCode.NOW_BATTLE_SETTLE_STATE, it => it.StartTrialDungeon());
        Assert.Equal(0, Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(First, 1, battle.token)).alchemistDungeon!.clearNodeId);
        // Sets new trial progress during the settling period. It must still be 1 two hours later,
        // which shows that the end of the period doesn't reset the mode a second time.
        Server.Change(1, player => player.Modes.trial.clearedStageId = 1);
        Now += TimeSpan.FromHours(2);
        Assert.Equal((1, 0, false), State());
        BeginAlchemistDungeon(isEmpty: false);
        Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon());

        (int Trial, int Resets, bool IsLocked) State()
        {
            var dungeon = Get<GetAlchemistDungeonResponse>(it => it.GetAlchemistDungeon());
            return (Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon()).trialDungeon!.clearedStageId,
                dungeon.alchemistDungeon!.resetCount, dungeon.alchemistDungeonFormations[0].locked);
        }
    }

    /// <summary>
    /// The preset of the first alchemist squad; the other squads have the IDs that follow it.
    /// </summary>
    private const int First = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;

    /// <summary>Starts the alchemist's dungeon with one squad.</summary>
    private void BeginAlchemistDungeon(Action? prepare = null, bool isEmpty = true)
    {
        // Pass isEmpty as false if the heroes are still in the squad from an earlier run, for
        // example after a reset.
        if (isEmpty) PlaceAll(First, [.. Store.characters.Take(8).Select(one => one.characterId)]);
        prepare?.Invoke();
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        // StartAlchemistDungeon has no preset parameter, so the squad must be selected here before
        // a battle starts.
        ClientLocalDataStore.Instance.LastSelectedPresetId = First;
    }

    private const int Trial = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;

    /// <summary>
    /// Plays a whole battle, from the start to the reported score, since the report needs the
    /// battle that the server has just handed out.
    /// </summary>
    private FinishBattleGroundResponse Fight(int score)
    {
        var battle = Get<StartBattleGroundResponse>(it => it.StartBattleGround(0)).stageBattle!;
        return Get<FinishBattleGroundResponse>(it => it.FinishBattleGround(battle, 3, score));
    }

    /// <summary>
    /// Slots count from 1, so heroes[0] goes to slot 1. Slots after the last given hero keep what
    /// they had. Each placement must succeed, or the test fails here.
    /// </summary>
    private void PlaceAll(int preset, int[] heroes)
    {
        if (preset == Trial) ClientLocalDataStore.Instance.LastSelectedPresetId = Trial;
        for (var i = 0; i < heroes.Length; i++)
            Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(preset, i + 1, heroes[i], FormationUpdateType.InventoryToFormation));
    }
}
