namespace Karvex.LocalServer.Tests;

public sealed class DungeonTests : RichPlayer
{
    [Fact]
    public void A_daily_dungeon_opens_step_by_step_and_closes_when_its_entries_are_used()
    {
        const DailyDungeonType Type = DailyDungeonType.GoldDungeon;
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartDailyDungeon(Type, 2));
        var battle = Get<StartDailyDungeonResponse>(it => it.StartDailyDungeon(Type, 1)).stageBattle!;
        var gold = Store.account.gold;
        var cleared = Get<ClearDailyDungeonResponse>(it => it.ClearDailyDungeon(battle, 1));
        Assert.True(cleared.isClearNewDifficulty && Store.account.gold > gold);
        ReportsAgain(it => it.ClearDailyDungeon(battle, 1));

        var left = cleared.dailyDungeon!.entranceCount;
        for (; left > 0; left--) Get<SweepDailyDungeonResponse>(it => it.SweepDailyDungeon(battle.sceneId, 1));
        Client.SignIn("rich"); // Which brings no new ones.
        Refused(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT, it => it.SweepDailyDungeon(battle.sceneId, 1));
        Now += TimeSpan.FromDays(1);
        Get<SweepDailyDungeonResponse>(it => it.SweepDailyDungeon(battle.sceneId, 1));
    }

    [Fact]
    public void The_tower_goes_up_a_floor_for_every_battle_won()
    {
        for (var floor = 1; floor <= 3; floor++)
        {
            Assert.Equal(floor, Get<StartInfiniteTowerResponse>(it => it.StartInfiniteTower()).battleFloor);
            Assert.Equal(floor, Get<FinishInfiniteTowerResponse>(it => it.FinishInfiniteTower()).infiniteTower!.floor);
            ReportsAgain(it => it.FinishInfiniteTower());
        }
    }

    [Theory]
    [InlineData(GameEventType.BossDungeon, 1)]
    [InlineData(GameEventType.HeroDungeon, 2)]
    [InlineData(GameEventType.ScarecrowDungeon, 3)]
    public void Every_step_of_an_event_is_cleared_once(GameEventType type, int subId)
    {
        var started = Get<StartEventBossDungeonResponse>(it => it.StartEventBossDungeon(1, type, subId));
        var finished = Get<FinishEventBossDungeonResponse>(it => it.FinishEventBossDungeon(started.stageBattle!, 1, type, subId));
        Assert.Equal(1, finished.eventBossDungeon!.clearDifficulty);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartEventBossDungeon(1, type, subId));
        Get<StartEventBossDungeonResponse>(it => it.StartEventBossDungeon(2, type, subId));
    }

    [Fact]
    public void The_battle_ground_keeps_the_best_score_and_pays_for_it_after_the_week()
    {
        Fight(score: 900);
        var second = Fight(score: 300);
        Assert.Equal((900, 300), (second.bestScore, second.lastScore));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardBattleGroundRanking());

        Now += TimeSpan.FromDays(7);
        Assert.Equal(900, Get<GetBattleGroundResponse>(it => it.GetBattleGround()).prevRanking!.score);
        Get<RewardBattleGroundRankingResponse>(it => it.RewardBattleGroundRanking());
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.RewardBattleGroundRanking());
    }

    [Fact]
    public void Places_of_a_week_hold_whoever_comes_first_in_the_next()
    {
        var peer = new Peer(Server.Address, "Marion");
        Server.MakeRich(peer.Id);
        const int Unbeaten = 9_000_000;
        Fight(Unbeaten);
        var battle = peer.Ask<StartBattleGroundResponse>("/battle/startBattleGround", new StartBattleGroundRequest { presetId = 1 }).stageBattle!;
        peer.Ask<FinishBattleGroundResponse>("/battle/finishBattleGround", new FinishBattleGroundRequest { score = Unbeaten - 1, token = battle.token });
        Now += TimeSpan.FromDays(7);
        Assert.Equal(1, Get<GetBattleGroundResponse>(it => it.GetBattleGround()).prevRanking!.rank);
        Assert.Equal(2, peer.Ask<GetBattleGroundResponse>("/battle/getBattleGround", new { }).prevRanking!.rank);
    }

    [Fact]
    public void The_trial_lends_heroes_but_not_those_it_bars()
    {
        var info = Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon());
        Store.battleSquad = info.battleFormations;
        var barred = info.trialInfos[0].limitedSynergies.Split('@').Select(Enum.Parse<SynergyType>).ToHashSet();
        var data = ClientDataStore.Instance;
        var heroes = data.GetCharacterDataAll().Where(row => row.Drawable == 1).ToLookup(row => data.GetCharacterSynergies(row.Id).Exists(barred.Contains));

        Place(heroes[true].Take(1).Concat(heroes[false]));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.StartTrialDungeon());
        Place(heroes[false]);
        var battle = Get<StartTrialDungeonDungeonResponse>(it => it.StartTrialDungeon()).stageBattle!;
        Assert.Equal(1, Get<FinishTrialDungeonResponse>(it => it.FinishTrialDungeon(Trial, battle.token)).trialDungeon!.clearedStageId);

        void Place(IEnumerable<ClientCharacterData> squad)
        {
            Get<ReleaseSquadMemberResponse>(it => it.ReleaseSquadMember(Trial, 0, true));
            PlaceAll(Trial, [.. squad.Select(row => row.Id).Take(8)]);
        }
    }

    [Fact]
    public void The_alchemist_wants_three_squads_and_pays_in_cards()
    {
        Refused(ServerErrorCode.NO_SET_ALCHEMIST_FULL_SQUAD_MEMBER, it => it.ConfirmAlchemistDungeonFormation());
        const int First = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
        var heroes = Store.characters.Select(one => one.characterId).Chunk(8).ToList();
        for (var squad = 0; squad < 3; squad++) PlaceAll(First + squad, heroes[squad]);
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.ReleaseSquadMember(First, 1, false));

        ClientLocalDataStore.Instance.LastSelectedPresetId = First;
        var battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        var finished = Get<FinishAlchemistDungeonResponse>(it => it.FinishAlchemistDungeon(First, 1, battle.token));
        Assert.Equal((1, 3), (finished.alchemistDungeon!.clearNodeId, finished.alchemistDungeonDrawnBuffs.Count));
        Assert.Single(Get<SelectAlchemistDungeonBuffResponse>(it => it.SelectAlchemistDungeonBuff(1)).alchemistDungeonBuffs);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SelectAlchemistDungeonBuff(2));
        battle = Get<StartAlchemistDungeonDungeonResponse>(it => it.StartAlchemistDungeon()).stageBattle!;
        Assert.Equal(0, Get<ResetAlchemistDungeonResponse>(it => it.ResetAlchemistDungeon()).alchemistDungeon!.clearNodeId);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.FinishAlchemistDungeon(First, 1, battle.token));
    }

    private const int Trial = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;

    private FinishBattleGroundResponse Fight(int score)
    {
        var battle = Get<StartBattleGroundResponse>(it => it.StartBattleGround(0)).stageBattle!;
        return Get<FinishBattleGroundResponse>(it => it.FinishBattleGround(battle, 3, score));
    }

    private void PlaceAll(int preset, int[] heroes)
    {
        if (preset == Trial) ClientLocalDataStore.Instance.LastSelectedPresetId = Trial;
        for (var i = 0; i < heroes.Length; i++)
            Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(preset, i + 1, heroes[i], FormationUpdateType.InventoryToFormation));
    }
}
