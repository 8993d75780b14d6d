/*
 * Checks when the store reports that something awaits the player, such as a notification dot, a
 * claimable reward, an unlocked mode or an affordable artifact. Each test puts server data into
 * the store and then asks one or more of its Check or Can queries. Many cases come in pairs that
 * differ in one condition, such as a reward that is already claimed, to pin down what switches the
 * result. The thresholds come from game tables and not from the tests.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.State;

public class AlarmTests : StoreTests
{
    /// <summary>
    /// Changes of the player's data, each with all notification dots that must appear. The dots of the mastery point and the free product are cleared
    /// first.
    /// </summary>
    public static TheoryData<string, Action, ContentsAlarmType[]> Dots => new()
    {
        { "achievement", () => Store.contentsAlarm.isAchievementAlarm = true, [ContentsAlarmType.Quest] },
        { "mail", () => Store.contentsAlarm.mailCount = 1, [ContentsAlarmType.Mail] },
        { "closed duel", () => Store.contentsAlarm.isPvpEntrance = true, [] },
        {
            "duel", () =>
            {
                Store.contentsAlarm.isPvpEntrance = true;
                // The duel flag alone shows no dot, as the case above proves. Finishing tutorial 4
                // unlocks the mode, and only then does the dot appear.
                Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = 4 });
            }, [ContentsAlarmType.PvP]
        },
        { "dungeon", () => Store.contentsAlarm.isDailyDungeon = true, [ContentsAlarmType.Battle, ContentsAlarmType.DailyDungeon] },
        {
            "used-up dungeon", () =>
            {
                Store.contentsAlarm.isDailyDungeon = true;
                // Once entries are known, they decide instead of the flag alone: type 1 has no
                // entrance left, so the daily dungeon dot disappears, while type 4 has one and
                // lights its own dot.
                Store.SetDailyDungeon([new() { entranceType = 1 }, new() { entranceType = 4, entranceCount = 1 }]);
            }, [ContentsAlarmType.Battle, ContentsAlarmType.BattleGroundEntrance]
        },
        {
            "total war", () => Store.SetPvPStatus([new() { pvpType = 1 }, new() { pvpType = 2, entranceCount = 1 }]),
            [ContentsAlarmType.PvPEntrance, ContentsAlarmType.PvPEntranceTotalWar]
        },
        { "stall", () => Store.contentsAlarm.isEventShop = true, [ContentsAlarmType.EventShop] },
        {
            "stall that was visited today", () =>
            {
                Store.contentsAlarm.isEventShop = true;
                // The flag is still set, but a visit on the current server day hides the dot.
                ClientLocalDataStore.Instance.LastEventShopDay = CodeHelper.GetServerTime().Date;
            }, []
        },
        { "raid", () => Store.contentsAlarm.isGuildRaid = true, [ContentsAlarmType.Guild, ContentsAlarmType.GuildRaid] },
        { "stage", () => Store.SetBattleScenes([new() { sceneId = 1, mode = Normal, clearedRound = 5 }]), [ContentsAlarmType.Battle, ContentsAlarmType.Stage] },
        { "tutorial stage", () => Store.SetBattleScenes([new() { sceneId = 500, clearedRound = 5 }]), [] },
        {
            "collection", () => Store.SetPets([new() { did = 1, grade = 1 }]),
            [ContentsAlarmType.CollectBook, ContentsAlarmType.CollectBookPet, ContentsAlarmType.SubMenu]
        },
        { "pass", () => Store.SetSeasonPassReward([new() { passType = 1, seasonId = 1, questPoint = 150 }]), [ContentsAlarmType.SeasonPass] },
        { "claimed pass", () => Store.SetSeasonPassReward([new() { passType = 1, seasonId = 1, questPoint = 150, normalStep = 1 }]), [] },
        {
            "paid pass", () => Store.SetSeasonPassReward([new() { passType = 1, seasonId = 1, questPoint = 150, normalStep = 1, isBuyPremium = 1 }]),
            [ContentsAlarmType.SeasonPass]
        },
    };

    /// <summary>
    /// The rows contain delegates, which the test runner can't serialise, so they are listed when
    /// the test runs and not during discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Dots), DisableDiscoveryEnumeration = true)]
    public void Notification_dots_appear_where_there_is_something_to_do(string what, Action happen, ContentsAlarmType[] expected)
    {
        // A new account has these two dots already. They must go before the change happens,
        // because the comparison below doesn't tolerate extra dots.
        Store.SetMastery([new() { presetId = 1, level = 1 }]);
        Store.ChangeBuyShopProduct(new() { productId = 2, buyCount = 1 });
        happen();
        // Queries all alarm types, so a dot that appears by mistake fails the test just like a
        // missing one. Both sides are sorted, which makes the order in the rows irrelevant.
        var shown = Enum.GetValues<ContentsAlarmType>().Where(Store.CheckContentsAlarm).Order();
        Assert.True(shown.SequenceEqual(expected.Order()), $"{what}: {string.Join(' ', shown)}");
    }

    [Theory]
    [InlineData(12, false)]
    [InlineData(15, true)]
    public void The_reward_for_a_stage_round_can_be_claimed_only_once(int clearedRound, bool canReward)
    {
        var scene = new ServerBattleScene { sceneId = 1, worldDifficulty = 2, mode = Normal, clearedRound = clearedRound };
        // This scene has more cleared rounds than the other, but in the double mode. It must not
        // make a reward claimable, so CanRewardStageRound(1) stays false in both cases.
        var doubled = new ServerBattleScene { sceneId = 1, worldDifficulty = 1, mode = (int)StageBattleMode.TwoXMode, clearedRound = 20 };
        Store.SetBattleScenes([scene, doubled]);
        // Rounds 5 and 10 are claimed. With 12 cleared rounds nothing is left, and with 15 the
        // next reward is due.
        Store.ChangeStageRoundReward([new() { sceneId = 1, difficulty = 2, round = 5 }, new() { sceneId = 1, difficulty = 2, round = 10 }]);
        Assert.Equal(canReward, Store.CanRewardStageRound(scene));
        Assert.Equal((canReward, false), (Store.CheckStageRoundReward(1, 2), Store.CanRewardStageRound(1)));
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 1, false)]
    [InlineData(3, 2, true)]
    [InlineData(3, 3, false)]
    public void The_reward_for_a_battle_mission_can_be_claimed_only_once(int succeeded, int rewarded, bool isShown)
    {
        Store.SetBattleScenes([new() { sceneId = 1, worldDifficulty = 1 }]);
        // Creates missions 0 to 2, the first ones succeeded or rewarded. With 3 and 2, mission 2
        // has succeeded but is unrewarded, so the alarm shows. With 0 and 1, a mission is marked
        // as rewarded without success, which must not raise it.
        Store.ChangeStageBattleMissions([.. Enumerable.Range(0, 3).Select(i => new ServerStageBattleMission
        {
            sceneId = 1, worldDifficulty = 1, order = i, succeed = i < succeeded, rewarded = i < rewarded,
        })]);
        Assert.Equal(isShown, Store.CheckStageBattleMissionAlarm());
        // The missions belong to difficulty 1, so difficulty 2 must stay quiet in every case.
        Assert.False(Store.CheckStageBattleMissionAlarmDifficulty(2));
    }

    [Theory]
    [InlineData(7, "1 5", false)]
    [InlineData(5, "1", true)]
    [InlineData(10, "1 5", true)]
    public void Collection_rewards_can_be_claimed_for_all_grades_that_a_hero_has_reached(int grade, string claimed, bool isShown)
    {
        // With 1 and 5 claimed, grade 7 leaves nothing to claim but grade 10 does, so the next
        // step lies between them. Grade 5 with only 1 claimed shows that reaching a step exactly
        // is enough.
        Store.SetCharacters([new() { characterId = 1, grade = grade }]);
        foreach (var needed in claimed.Split(' '))
            Store.AddCollectionReward(new() { collectionCategory = 1, collectionType = 1, characterId = 1, needValue = int.Parse(needed) });
        Assert.Equal(isShown, Store.CheckCollectionAlarmCharacter(1));
        // Hero 2 is not owned, so no reward may be offered for it.
        Assert.False(Store.CheckCollectionAlarmCharacter(2));
    }

    [Fact]
    public void A_game_mode_unlocks_when_its_stage_is_cleared_or_its_tutorial_is_done()
    {
        // This mode is open from the start, while the duel needs either a cleared stage or a
        // finished tutorial.
        Assert.True(Store.CheckContentsOpen(ContentsOpenType.AlchemistDungeon, out _));
        Assert.False(Store.CheckContentsOpen(ContentsOpenType.PvP, out _));
        Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = 4 });
        Assert.True(Store.CheckContentsOpen(ContentsOpenType.PvP, out var desc));
        // A mode that was opened by its tutorial still returns the description, so callers must go
        // by the return value and not by an empty text.
        Assert.NotEmpty(desc);

        // Clearing the stage itself opens the mode, and in that case the description is empty.
        Store.SetBattleScenes([new() { sceneId = 1, worldDifficulty = 1, mode = Normal, clearedRound = 20 }]);
        Assert.True(Store.CheckContentsOpen(ContentsOpenType.BattleGround, out desc));
        Assert.Empty(desc);
        Assert.False(Store.CheckContentsOpen(ContentsOpenType.OfflineMode, out _));
    }

    [Theory]
    [InlineData(0, 5, true)]
    [InlineData(1, 6, false)]
    [InlineData(1, 7, true)]
    [InlineData(2, 99, false)]
    public void Each_artifact_owned_makes_the_next_one_more_expensive(int owned, int items, bool canDraw)
    {
        // Owning 0 gives an empty list, for which 5 items are enough. With one artifact 6 items
        // are too few and 7 suffice, and with two even 99 do not.
        Store.SetArtifact([.. Enumerable.Range(1, owned).Select(did => new ServerArtifactData { did = did })]);
        Store.ChangeItem(new() { itemDid = 9, stackCount = items });
        Assert.Equal(canDraw, Store.CanDrawArtifact());
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(1, true, false)]
    [InlineData(5, true, true)]
    public void The_reward_for_a_hero_story_can_be_claimed_once_the_hero_has_the_required_grade(int grade, bool isFirstShown, bool isSecondShown)
    {
        Store.SetCharacters([new() { characterId = 1, grade = grade }]);
        // The hero has stories at grades 1 and 5. Grade 1 reaches only the first and grade 5
        // reaches both.
        Assert.Equal((isFirstShown, isSecondShown), (Store.CheckCharacterStoryAlarm(1, 1), Store.CheckCharacterStoryAlarm(1, 5)));
        Store.SetCharacterStoryReward(new() { characterId = 1, grade = 1 });
        // The same claim is stored twice on purpose: the list must still have a single entry
        // afterwards.
        Store.SetCharacterStoryReward(new() { characterId = 1, grade = 1 });
        // With the first story claimed, the alarm for the whole hero depends on the second one
        // alone.
        Assert.Equal(isSecondShown, Store.CheckCharacterStoryAlarm(1));
        Assert.Single(Store.characterStoryRewards);
        // Hero 2 is not owned, and hero 1 has no story at grade 3, even when its own grade is
        // higher.
        Assert.False(Store.CheckCharacterStoryAlarm(2) || Store.CheckCharacterStoryAlarm(1, 3));
    }
}
