/*
 * Checks the windows that end a battle: victory, defeat, battle ground, guild raid and duel. What
 * they show comes from three places, which a test fills before opening a window: the made-up run,
 * the data received from the server and the player's local choices. After opening, a test waits
 * for the timed reveal of rewards or stars, or cuts it short with clicks. It then reads the
 * visible objects and the calls that the window has reported.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class ResultWindowTests : BattleWindowTests
{
    /// <summary>
    /// Reported when the reveal is over, also when there was nothing to reveal.
    /// </summary>
    private const string End = "OnEnd_ClearResultDirection()";

    /// <summary>
    /// The test framework creates a new instance for each case, so these choices are set again even
    /// if the previous case has changed them.
    /// </summary>
    public ResultWindowTests()
    {
        ClientLocalDataStore.Instance.StageBattleMode = StageBattleMode.NormalMode;
        Run["GetBattleSceneId"] = 1;
        // Both kinds of dungeon have room 3 selected, which is the room that later tests expect in
        // the text.
        ClientLocalDataStore.Instance.SelectedTrialStageId = ClientLocalDataStore.Instance.SelectedAlchemistNodeId = 3;
    }

    [Fact]
    public void Rewards_appear_one_by_one_and_then_the_return_button_appears()
    {
        ((UICommonDataStore)DataStore).FinishedBattleResults =
            [new() { reason = (int)ChangeHavingReasonType.Normal, gold = [5], gem = [7], accountExp = 9 }];
        var window = Open<UIBattleStageClearResultWindow>();
        // Rewards that the server sends in the meantime don't belong to the battle's result.
        Store.UpdateHavingChange([]);
        // The first reward appears after the window's own delay, and the extra tenth puts the
        // check just behind that moment. Each further wait of 0.2 seconds brings one more of the
        // three rewards: gold, gem and experience.
        Wait(window.textEffectDelayTime + 0.1f);
        Assert.Equal((1, false), (Revealed(window), window.returnBtn.Object.IsActive));
        Assert.Empty(Reports);
        Wait(0.2f);
        Assert.Equal(2, Revealed(window));
        Wait(0.2f);
        Assert.Equal((3, true), (Revealed(window), window.returnBtn.Object.IsActive));
        Assert.Equal([End], Reports);
        // A refresh after the reveal must not hide the rewards again.
        window.Refresh();
        Assert.Equal(3, Revealed(window));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(10)]
    public void The_battle_result_shows_the_heroes_to_the_left_and_right_of_the_title(int heroes)
    {
        SendToFight(heroes);
        var places = PlacesOfFigures(Open<UIBattleStageClearResultWindow>());
        // One more hero sits on the bench. The count therefore also proves that only those on the
        // ground are shown, and that no two of them share a place.
        Assert.Equal(heroes, places.Distinct().Count());
        // Distances are measured from the middle of the window. The lower limit keeps the title
        // free, and the upper one stays within half the width of 1920, which is 960.
        Assert.All(places, place => Assert.InRange(Math.Abs(place), 400, 900));
        Assert.All(PlacesOfFigures(Open<UIBattleGroundClearWindow>()), besideScores => Assert.InRange(Math.Abs(besideScores), 580, 900));
    }

    [Fact]
    public void The_heroes_cheer_after_a_victory_and_are_sad_after_a_defeat()
    {
        SendToFight(2);
        Assert.Equal(["cheer", "cheer"], CellsOf<SkeletonPlayer>(Open<UIBattleStageClearResultWindow>()).Select(figure => figure.AnimationName));
        Assert.Equal(["sad", "sad"], CellsOf<SkeletonPlayer>(Open<UIBattleStageFailResultWindow>()).Select(figure => figure.AnimationName));
    }

    [Fact]
    public void Clicking_a_battle_result_reveals_all_rewards_and_clicking_it_again_leaves_the_battle()
    {
        ((UICommonDataStore)DataStore).FinishedBattleResults =
            [new() { reason = (int)ChangeHavingReasonType.Normal, gold = [5], gem = [7], accountExp = 9 }];
        var window = Open<UIBattleGroundClearWindow>();
        // This click comes before the delay is over and must neither reveal anything nor leave the
        // window.
        window.goOnBtn.Submit();
        Assert.Equal(0, Revealed(window));
        Assert.Empty(Reports);
        Wait(window.textEffectDelayTime + 0.1f);
        window.goOnBtn.Submit();
        Assert.Equal((3, true), (Revealed(window), window.returnBtn.Object.IsActive));
        window.goOnBtn.Submit();
        // Waiting on shows that the reveal, once cut short, doesn't report its end a second time.
        Wait(1);
        Assert.Equal([End, "OnClick_BattleReturn(False)"], Reports);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void The_tower_result_offers_the_next_floor_unless_the_top_has_been_reached(int floorsLeft, bool leadsOn)
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(SceneType.InfiniteTower)!.Id;
        // With one floor left, the player stands just below the highest floor in the data. With
        // none left, the player stands on it.
        Store.SetInfiniteTower(new() { floor = ClientDataStore.Instance.GetInfiniteTowerData().Max(row => row.Floor) - floorsLeft });
        // A formation for the tower is saved in both cases, so the floor alone decides about the
        // button.
        Store.SetSavedFormation(new() { savedFormationPreset = [new() { characterId = 1, battleMode = (int)SavedFormationBattleMode.InfiniteTower }] });
        var window = Open<UIBattleStageClearResultWindow>();
        Wait(window.textEffectDelayTime + 1);
        Assert.Equal(leadsOn, window.nextFloorBtn.Object.IsActive);
    }

    [Fact]
    public void The_return_button_of_the_battle_result_appears_immediately_if_there_are_no_rewards()
    {
        var window = Open<UIBattleStageFailResultWindow>();
        Wait(window.textEffectDelayTime + 0.1f);
        Assert.Equal([true, true, true],
            new[] { window.noReward, window.returnBtn.Object, window.enhanceGuideBtn.Object }.Select(it => it.IsActive));
        Assert.Equal([End], Reports);
    }

    [Fact]
    public void The_tips_button_after_a_defeat_responds_even_if_the_player_keeps_clicking()
    {
        // With these points the replay button can appear, which the test checks at the end.
        Store.SetAccount(new() { entrancePoint = 5 });
        var window = Open<UIBattleStageFailResultWindow>();
        // The taps hit the same spot every half second, from before the buttons exist until after
        // they have appeared. Early taps may shorten the reveal, but a later one has to reach the
        // tips button.
        for (var tap = 0; tap < 8; tap++)
        {
            World.Service<Input>().Tap(new(910, 114));
            Wait(0.5f);
        }

        Assert.True(window.replayBtn.Object.IsActive);
        Assert.Contains("OnClick_BattleHelpWindow()", Reports);
    }

    [Theory]
    [InlineData(false, "NoRewardDesc")]
    [InlineData(true, "PracticeEndDesc")]
    public void The_result_of_a_guild_raid_says_whether_it_was_a_practice_raid(bool isPractice, string expected)
    {
        // The flag is set after the window's initialisation but before it opens, because the text
        // is chosen on opening.
        var window = Open<UIGuildRaidClearResultWindow>(it => it.isPractice = isPractice);
        Assert.Equal(TextManagerExtension.GetText(expected), window.noReward.GetComponent<Label>()!.Text);
    }

    [Fact]
    public void After_a_lost_trial_the_player_is_not_advised_to_enhance_heroes()
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(SceneType.TrialDungeon)!.Id;
        var window = Open<UIBattleStageFailResultWindow>();
        Wait(window.textEffectDelayTime + 0.1f);
        // Other defeats show both buttons at this moment, so only the kind of scene makes the
        // difference.
        Assert.Equal((true, false), (window.returnBtn.Object.IsActive, window.enhanceGuideBtn.Object.IsActive));
        Assert.Equal("Room 3", window.roundText.Text);
    }

    [Theory]
    [InlineData(SystemLanguage.English, "Round 5")]
    [InlineData(SystemLanguage.Korean, "5라운드")]
    public void The_result_of_a_stage_names_the_round_in_the_word_order_of_the_language(SystemLanguage language, string expected)
    {
        ClientLocalDataStore.Instance.SystemLanguage = language;
        // The texts have to be loaded again after the change of language and before the window
        // opens. Otherwise the round would be named in the language loaded before.
        ClientDataStore.Instance.PreloadText();
        Run["GetCurrentBattleRound"] = 5;
        Assert.Equal(expected, Open<UIBattleStageClearResultWindow>().roundText.Text);
    }

    [Fact]
    public void The_result_of_the_alchemist_dungeon_shows_its_difficulty()
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(SceneType.AlchemistDungeon)!.Id;
        ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType = AlchemistDifficultyType.Hard;
        // Only the end is compared, so the name of the dungeon may change freely.
        Assert.EndsWith(" (Hard)", Open<UIBattleStageClearResultWindow>().chapterText.Text);
    }

    /// <summary>
    /// The player has just won room 3. A record that still says 0 means that the progress was reset
    /// during the battle, so the victory doesn't count for the new week.
    /// </summary>
    [Theory]
    [InlineData(SceneType.TrialDungeon, 3, false)]
    [InlineData(SceneType.TrialDungeon, 0, true)]
    [InlineData(SceneType.AlchemistDungeon, 3, false)]
    [InlineData(SceneType.AlchemistDungeon, 0, true)]
    public void The_battle_result_says_that_the_room_must_be_cleared_again_if_a_new_week_has_begun(SceneType type, int cleared, bool isOvertaken)
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(type)!.Id;
        // Both dungeons get the same record, which lets one test body serve both scenes.
        Store.SetTrialDungeon(new() { clearedStageId = cleared });
        Store.SetAlchemistDungeon(new() { clearNodeId = cleared });
        var text = Open<UIBattleStageClearResultWindow>().roundText.Text;
        Assert.Equal(isOvertaken ? $"Room 3 – {TextManagerExtension.GetText("RunIsOver")}" : "Room 3", text);
    }

    /// <summary>
    /// Five points are enough for scene 1 in normal mode, while four are not, and in TwoXMode five
    /// yield neither button. Scene 10 can be replayed but leads to no next stage, and scene 500
    /// offers neither even with 99 points.
    /// </summary>
    [Theory]
    [InlineData(1, 5, StageBattleMode.NormalMode, true, true)]
    [InlineData(1, 4, StageBattleMode.NormalMode, false, false)]
    [InlineData(1, 5, StageBattleMode.TwoXMode, false, false)]
    [InlineData(10, 99, StageBattleMode.NormalMode, true, false)]
    [InlineData(500, 99, StageBattleMode.NormalMode, false, false)]
    public void The_battle_result_offers_a_replay_and_the_next_stage_only_if_the_player_can_start_them(
        int scene, int owned, StageBattleMode mode, bool again, bool next)
    {
        Run["GetBattleSceneId"] = scene;
        ClientLocalDataStore.Instance.StageBattleMode = mode;
        Store.SetAccount(new() { entrancePoint = owned });
        // The scene is stored as cleared up to its last round, so an unfinished stage can't be the
        // reason for a missing button.
        var rounds = CodeHelper.GetMaxRoundCount(ClientDataStore.Instance.GetBattleScene(scene), 1);
        Store.ChangeBattleScene(new ServerBattleScene { sceneId = scene, worldDifficulty = 1, mode = 1, clearedRound = rounds });
        var window = Open<UIBattleStageClearResultWindow>();
        Wait(1);
        Assert.Equal((again, next), (window.replayBtn.Object.IsActive, window.nextBtn.Object.IsActive));
    }

    [Fact]
    public void Newly_earned_stage_stars_appear_one_by_one_after_the_existing_ones()
    {
        Store.ChangeStageBattleMissions([Mission(1)]);
        // The missions of the latest change count as newly earned, and the one sent before as
        // existing. The window therefore opens with one star and adds the other two in turn.
        Store.ChangeStageBattleMissions([Mission(2), Mission(3)]);
        var window = Open<UIBattleStageClearResultWindow>();
        Assert.Equal(1, Stars(window));
        Wait(0.6f);
        Assert.Equal(2, Stars(window));
        Wait(0.5f);
        Assert.Equal(3, Stars(window));
    }

    /// <summary>
    /// The score is the stored one and the change is not added to it: 1,000 stays 1,000 beside
    /// (+12). A draw has the colour of a loss and no sign, and shows neither the victory nor the
    /// defeat object.
    /// </summary>
    [Theory]
    [InlineData(12, PvPResult.Win, "1,000 <#87FF77>(+12)")]
    [InlineData(0, PvPResult.Draw, "1,000 <#FF9177>(0)")]
    [InlineData(-7, PvPResult.Lose, "1,000 <#FF9177>(-7)")]
    public void The_result_of_a_duel_shows_how_much_the_score_has_changed(int change, PvPResult result, string expected)
    {
        ClientLocalDataStore.Instance.SelectedPvPType = PvPType.Normal;
        Store.SetPvPStatus([new() { pvpType = 1, score = 1000 }]);
        Store.SetPvPResult(result, change);
        var window = Open<UIBattlePvPResultWindow>();
        Assert.Equal((expected, result == PvPResult.Win, result == PvPResult.Lose),
            (window.scoreText.Text, window.victoryObj.IsActive, window.loseObj.IsActive));
    }

    /// <summary>Places this many heroes on the ground, and another one on the bench.</summary>
    private void SendToFight(int heroes) => Run["GetBattleCharacters"] = Enumerable.Range(0, heroes + 1).Select(number => new BattleCharacterData
    {
        characterData = new() { characterId = number + 1 },
        place = number < heroes ? BattleCharacterPlace.BattleGround : BattleCharacterPlace.WaitingRoom,
    }).ToList();

    /// <summary>
    /// World positions are converted to the window's own coordinates, so a negative X lies left of
    /// its origin.
    /// </summary>
    private static List<float> PlacesOfFigures(UIWindowBase window) =>
        [.. CellsOf<UISkeletonGraphic>(window).Select(figure => window.Object.ToLocal(new(figure.Object.Position.X, figure.Object.Position.Y)).X)];

    /// <summary>
    /// A slot whose reward is still waiting has an inactive inner object and is not counted.
    /// </summary>
    private static int Revealed(UIBattleClearResultBaseWindow window) => CellsOf<UISceneDropSlot>(window).Count(slot => slot.inner.IsActive);

    private static int Stars(UIWindowBase window) => CellsOf<UICharacterStarSlot>(window).Count(star => star.grade > 0);

    private static ServerStageBattleMission Mission(int order) => new() { sceneId = 1, worldDifficulty = 1, order = order, succeed = true };
}
