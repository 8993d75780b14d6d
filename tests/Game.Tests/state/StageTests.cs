/*
 * Checks how the store tracks cleared stages and what it derives from them: the next stage, open
 * difficulties and newly unlocked modes. ChangeBattleScene takes each result, and a stage counts
 * as cleared only when clearedRound reaches the MaxRoundCount of its table row. The same stage in
 * another mode has its own record. The last tests cover the battleground ranking and changes to
 * modes without stored data.
 */
using Engine;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.State;

public class StageTests : StoreTests
{
    /// <summary>
    /// The highest difficulty decides first, then the stage: 12 at difficulty 3 beats 30 at
    /// difficulty 2. A stage without a successor leads to stage 1 of the next difficulty, but at
    /// difficulty 8 the result stays put. The tutorial, 500, leads to stage 1.
    /// </summary>
    [Theory]
    [InlineData("500:1", 1, 1)]
    [InlineData("1:1", 2, 1)]
    [InlineData("2:1", 1, 2)]
    [InlineData("12:3 7:3 30:2", 1, 4)]
    [InlineData("2:8", 2, 8)]
    public void The_next_stage_is_the_one_after_the_highest_cleared_stage(string cleared, int sceneId, int difficulty)
    {
        foreach (var scene in cleared.Split(' ').Select(one => one.Split(':')))
            Store.ChangeBattleScene(Scene(int.Parse(scene[0]), int.Parse(scene[1]), 20));
        // This result and the next two must not affect the outcome: the first lacks a round, the
        // second is in another mode and the third is a dungeon, not a stage.
        Store.ChangeBattleScene(Scene(30, 8, 19));
        Store.ChangeBattleScene(new() { sceneId = 12, worldDifficulty = 7, mode = (int)StageBattleMode.TwoXMode, clearedRound = 20 });
        Store.ChangeBattleScene(new() { sceneId = 60, worldDifficulty = 1, mode = Normal, clearDifficulty = 5 });

        var next = Store.GetNextBattleStageSceneId();
        Assert.Equal((sceneId, difficulty), (next.sceneId, next.worldDifficulty));
    }

    [Fact]
    public void Clearing_the_last_round_of_a_stage_announces_unlocked_game_modes_only_once()
    {
        Store.ChangeBattleScene(Scene(1, 1, 19));
        Assert.Empty(Store.OpenedContents);
        Store.ChangeBattleScene(Scene(1, 1, 20));
        // OfflineMode has the same stage in the table but needs Hard, so it stays locked.
        Assert.Equal([ContentsOpenType.PvP, ContentsOpenType.BattleGround], Store.OpenedContents.Select(row => row.EContentsOpenType));
        Store.RemoveOpenedContentsOpen(ContentsOpenType.PvP);
        Store.ChangeBattleScene(Scene(1, 1, 20));
        Assert.Equal([ContentsOpenType.BattleGround], Store.OpenedContents.Select(row => row.EContentsOpenType));
        Store.ChangeBattleScene(Scene(2, 1, 20)); // Unlocks nothing, but forgets what was unlocked before.
        Assert.Empty(Store.OpenedContents);

        Store.ChangeBattleScene(new() { sceneId = 1, worldDifficulty = 1, mode = (int)StageBattleMode.TwoXMode, clearedRound = 20 });
        // No scene has id 0, so this result is neither stored nor reported.
        Store.ChangeBattleScene(new());
        Assert.Empty(Store.OpenedContents);
        Assert.Equal([1, 2, 1], Store.battleScenes.Select(scene => scene.sceneId));
        // The events are for stages 1 and 2 in normal mode and stage 1 in TwoXMode. Stopping at
        // round 19 and clearing a stage again send none.
        Assert.Equal(["ClearNewStage", "ClearNewStage", "ClearNewStage"], World.Service<Analytics>().App.Events.Select(one => one.Name));
        Assert.Equal(["Mode", "Difficulty", "SceneId"], World.Service<Analytics>().App.Events.First().Properties.Keys);
    }

    [Fact]
    public void A_difficulty_unlocks_when_the_last_stage_of_the_previous_one_is_cleared()
    {
        Assert.Equal((true, false), (Store.IsOpenStageDifficulty(Normal, 1), Store.IsOpenStageDifficulty(Normal, 2)));
        Store.ChangeBattleScene(Scene(2, 1, 20));
        Assert.Equal((true, false), (Store.IsOpenStageDifficulty(Normal, 2), Store.IsOpenStageDifficulty((int)StageBattleMode.TwoXMode, 2)));
        Assert.Equal((true, false), (Store.IsClearStageScene(Normal, 1, 2), Store.IsClearStageScene(Normal, 1, 1)));
    }

    [Fact]
    public void Players_in_the_battleground_ranking_are_numbered_in_order()
    {
        // No ranking is stored yet, so this must do nothing.
        Store.SetBattleGroundRankingReward();
        Store.ChangeBattleGroundScore(1, 2, 3);
        Assert.Equal(2, Store.GetBattleGround()!.bestScore);
        Store.SetBattleGround(new(), new() { topRankers = [new() { ranking = 9 }, new()] }, new());
        Store.SetBattleGroundRankingReward();
        // The numbers come from the position in the list, so 9 becomes 1 and the missing one
        // becomes 2.
        Assert.Equal([1, 2], Store.GetBattleGroundRankingInfo()!.topRankers.Select(one => one.ranking));
        Assert.True(Store.GetPrevBattleGroundRanking()!.reward);
    }

    [Fact]
    public void A_change_to_a_game_mode_is_ignored_if_the_mode_has_no_stored_data()
    {
        // No dungeon is stored yet, so there is nothing to lower. Once 3 entries are stored below,
        // the same call gives 2.
        Store.ChangeDailyDungeonEntranceCount(DailyDungeonType.BattleGround, -1);
        Store.ChangeDailyDungeon(new() { entranceType = (int)DailyDungeonType.BattleGround, entranceCount = 3 });
        Store.ChangeDailyDungeonEntranceCount(DailyDungeonType.BattleGround, -1);
        Store.ChangeAlchemistDungeonFormation(new() { presetId = 200 });
        Assert.Equal((2, null), (Store.GetDailyDungeon(DailyDungeonType.BattleGround)!.entranceCount, Store.GetAlchemistDungeonFormation(200)));
        Assert.Equal((999999, 0), (Store.GetMyPrevPvpRank(PvPType.Normal), Store.GetInfiniteTowerNextFloor()));
    }

    private static ServerBattleScene Scene(int id, int difficulty, int rounds) =>
        new() { sceneId = id, worldDifficulty = difficulty, mode = Normal, clearedRound = rounds };
}
