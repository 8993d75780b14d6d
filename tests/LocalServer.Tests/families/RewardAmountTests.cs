/*
 * Compares what the client gains from rewards with the rows of the game tables. Most claims go
 * through Brings, which notes the balances, claims twice and expects the rows to be paid exactly
 * once. Battle rewards are random or mixed with other income, so those tests play through Play or
 * their own requests and check ranges, thresholds or differences. Preparation is done on the
 * server with Server.Change, and the results are read from Store on the client.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Claiming a reward must give exactly what its table row says.</summary>
public sealed class RewardAmountTests : RichPlayer
{
    private const int Stage = 1, Rounds = 20;

    private static ClientDataStore Data => ClientDataStore.Instance;

    [Fact]
    public void Claimed_rewards_match_the_amounts_in_the_game_tables()
    {
        const int Hero = 5, Title = 6, Round = 5;
        // Missions and pass points are set directly, so that their rewards can be claimed without
        // playing for them.
        Server.Change(1, static player =>
        {
            player.Progress.missions = [.. Data.GetStageBattleMissions(1, 1).Select(static row => new ServerStageBattleMission
            {
                sceneId = 1, worldDifficulty = 1, order = row.Order, succeed = true,
            })];
            player.Tasks.passRewards.ForEach(static pass => pass.questPoint += 100_000);
        });
        // The player has reached two steps of this achievement, and each claim gives the next one.
        var levels = Data.GetAchievement().FindAll(static row => row is { EEventType: QuestEventType.ReachAccountLevel, Step: <= 2 });
        var story = Data.GetCharacterStoryInfo(Hero, 1)!;
        var page = Data.GetCollectionReward(CollectionCategory.Character, CollectionType.Promotion)[0];
        Brings([Data.GetStageRoundRewardData().Find(static row => (row.SceneId, row.Difficulty, row.Round) == (1, 1, Round))!], it => it.RewardStageRound(1, 1, Round));
        Brings(Data.GetStageBattleMissions(1, 1), it => it.RewardStageBattleMission(1, 1));
        Brings([story], it => it.RewardCharacterStory(Hero, story.Grade));
        Brings([page], it => it.RewardCollection(Hero, CollectionCategory.Character, CollectionType.Promotion, page.NeedValue));
        Get<GetAccountTitleResponse>(it => it.GetAccountTitle());
        Brings([Data.GetAccountTitleData(AccountTitleCategory.None).Find(static row => row.Id == Title)!], it => it.RewardAccountTitle(Title));
        Brings(levels, it => it.RewardAchievement(levels[0].Id));
        Brings([Data.GetSeasonPassReward().Find(static row => row is { Step: 1, IsPremium: 0 })!], it => it.RewardSeasonPassStep(SeasonPassType.Season, 1, false, false));
        Get<SetTutorialProgressResponse>(it => it.SetTutorialProgress(1, 1, false));
        // These rewards need no claim of their own. One request for the alarms pays the first day
        // of every attendance type, so all these rows are expected together.
        Brings([.. Enum.GetValues<AttendanceType>().SelectMany(Data.GetDailyAttendanceData).Where(static row => row.Day == 1)], it => it.GetContentsAlarm());
        Get<StartInfiniteTowerResponse>(it => it.StartInfiniteTower());
        Brings([Data.GetInfiniteTowerData(1)!], it => it.FinishInfiniteTower());
    }

    [Fact]
    public void A_daily_dungeon_gives_the_amount_of_gold_defined_in_its_drop_table()
    {
        const DailyDungeonType Type = DailyDungeonType.GoldDungeon;
        var battle = Get<StartDailyDungeonResponse>(it => it.StartDailyDungeon(Type, 1)).stageBattle!;
        var drops = Data.GetSceneDrop(battle.sceneId).FindAll(static row => row is { Difficulty: 1, Rate: 10000 } && row.GetRewardType() == RewardType.Gold);
        var gold = Store.account.gold;
        Get<ClearDailyDungeonResponse>(it => it.ClearDailyDungeon(battle, 1));
        // A row with a fixed Count adds the same amount to both bounds, and one without adds
        // MinCount to the lower and MaxCount to the upper. Rows of 100 fixed and 50 to 80 varying
        // allow 150 to 180 gold.
        Assert.InRange(Store.account.gold - gold, drops.Sum(static row => row.Count >= 1 ? row.Count : row.MinCount),
            drops.Sum(static row => row.Count >= 1 ? row.Count : row.MaxCount));
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(0, true, true)]
    [InlineData(2, false, false)]
    public void A_stage_battle_that_begins_before_the_end_of_an_event_still_earns_its_items(int hoursBefore, bool isInterrupted, bool isRewarded)
    {
        var drops = Server.Realm.Data.GetEventData().Find(static row => row.EGameEventType == GameEventType.StageItemDrop)!;
        try
        {
            // The event ends one hour from now. Table dates are text in server time, so the offset
            // is added to the UTC clock.
            drops.EndDate = $"{Now.AddHours(1) + CodeHelper.ServerTimeOffset:yyyy-MM-dd HH:mm:ss}";
            // With 0 the battle starts one hour before the end and finishes one hour after it,
            // which still pays. With 2 it starts one hour after the end and pays nothing.
            Now += TimeSpan.FromHours(hoursBefore);
            var battle = Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, false)).stageBattle!;
            var before = Store.GetItemStackCount(ItemType.EventItem);
            Now += TimeSpan.FromHours(2);
            if (isInterrupted) battle = Get<StartStageBattleResponse>(it => it.StartStageBattle(1, true, false)).stageBattle!;
            Get<ClearStageBattleResponse>(it => it.ClearStageBattle(battle, StageBattleMode.NormalMode, true, 1, 20, 0, [], 1));
            Assert.Equal(isRewarded, Store.GetItemStackCount(ItemType.EventItem) > before);
        }
        finally
        {
            drops.EndDate = "2099-01-01 00:00:00";
        }
    }

    [Fact]
    public void The_reward_for_the_first_clear_of_a_stage_is_given_only_once()
    {
        // The player must have no cleared scenes, or the first clear would already be behind them.
        Server.Change(1, static player => player.Progress.scenes.Clear());
        var first = Data.GetSceneDrop(Stage).Find(static row => row is { IsFirstReward: 1, Difficulty: 1 })!;
        Assert.Equal(RewardType.CharacterExp, first.GetRewardType());
        // Round 19 is an incomplete clear, the first 20 earns the reward, and the second 20 comes
        // too late. The battles run in this order while the sequence is read.
        Assert.Equal([false, true, false], new[] { Rounds - 1, Rounds, Rounds }.Select(clearedRound =>
        {
            var before = Store.account.characterExp;
            Play(StageBattleMode.NormalMode, clearedRound);
            // The battle may give other experience too, so the gain is compared with a threshold
            // and not for equality.
            return Store.account.characterExp - before >= first.Count;
        }));
    }

    [Fact]
    public void Items_that_a_stage_drops_in_varying_numbers_are_given_in_these_numbers()
    {
        const int Clears = 10;
        // Ten battles in a row need more entrance points than a single one.
        Server.Change(1, static player => player.Account.entrancePoint = 1000);
        var drops = Data.GetSceneDrop(Stage).FindAll(static row => row is { Difficulty: 1, Count: 0, EventId: 0 });
        var before = drops.ConvertAll(static row => Store.GetItemStackCount(row.DropId));
        for (var i = 0; i < Clears; i++) Play(StageBattleMode.NormalMode, Rounds);
        // Assert.All passes on an empty list, so without this check the test could succeed without
        // testing a drop.
        Assert.NotEmpty(drops);
        // An item has to drop at least once in ten clears and at most once in each. With 1 to 3
        // pieces, that allows 1 to 30.
        Assert.All(drops, (row, i) => Assert.InRange(Store.GetItemStackCount(row.DropId) - before[i], row.MinCount, Clears * row.MaxCount));
    }

    [Theory]
    [InlineData(StageBattleMode.TwoXMode)]
    [InlineData(StageBattleMode.TotalWarMode)]
    public void A_special_stage_mode_pays_its_reward_for_the_first_complete_clear(StageBattleMode mode)
    {
        var reward = Data.GetStageTwoXReward(mode, Stage, (int)WorldDifficulty.Normal)!;
        // Types and counts are parallel lists, so the position of the gems in one gives their
        // amount in the other.
        var gems = reward.RewardCounts[reward.RewardTypes.IndexOf(RewardType.Gem)];
        Assert.Equal([0, gems, 0], new[] { Rounds - 1, Rounds, Rounds }.Select(clearedRound =>
        {
            var before = Store.account.gem;
            Play(mode, clearedRound);
            return Store.account.gem - before;
        }));
    }

    private void Play(StageBattleMode mode, int clearedRound)
    {
        var battle = Get<StartStageBattleResponse>(it => it.StartStageBattle(Stage, false, false)).stageBattle!;
        // A battle counts as won only if all 20 rounds were cleared.
        Get<ClearStageBattleResponse>(it => it.ClearStageBattle(battle, mode, clearedRound == Rounds, 1, clearedRound, 0, [], 1));
    }

    /// <summary>Claims rewards twice, and checks that the second attempt gives nothing.</summary>
    private void Brings(IReadOnlyCollection<RewardRow> rows, Action<HttpServerConnector> claim)
    {
        var before = rows.Select(Held).ToList();
        Assert.Equal(default, Client.Ask(claim));
        Client.Ask(claim);
        // Rows that pay into the same balance are added up before comparing. For two gold rows of
        // 100 and 200, each is expected to show the old balance plus 300.
        Assert.Equal(
            rows.Select((row, i) => (row.GetType().Name, row.ERewardType, before[i] + rows.Where(one => IsAlike(one, row)).Sum(static one => (long)one.RewardCount))),
            rows.Select(static row => (row.GetType().Name, row.ERewardType, Held(row))));
    }

    private static bool IsAlike(RewardRow one, RewardRow other) => (one.ERewardType, one.RewardId) == (other.ERewardType, other.RewardId);

    /// <summary>
    /// Reads the balance that a row pays into. An item the player doesn't own counts as 0, while a
    /// card needs a character the player already has. Other reward types throw, so a row of a new
    /// kind can't pass unchecked.
    /// </summary>
    private static long Held(RewardRow row) => row.ERewardType switch
    {
        RewardType.Gold => Store.account.gold,
        RewardType.Gem => Store.account.gem,
        RewardType.CharacterExp => Store.account.characterExp,
        RewardType.FriendshipPoint => Store.account.friendshipPoint,
        RewardType.Item => Store.GetItem(row.RewardId)?.stackCount ?? 0,
        RewardType.CharacterCard => Store.GetCharacter(row.RewardId)!.card,
        _ => throw new NotSupportedException($"{row.ERewardType}"),
    };
}
