/*
 * Exercises the chapter, stage, dungeon and sweep windows against server data that each test makes
 * up. A test writes progress, points or items through Store and, where the window needs one, a
 * choice of scene, mode or difficulty into Device; then it opens the window, because the data has
 * to be there when the window fills itself in. It then reads buttons, marks and texts, or clicks
 * and looks in Calls for the events that were sent. OpenStage and OpenDungeon prepare the same
 * window type for its two uses, and Cleared builds the progress records.
 */
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class StageScreenTests : ModeScreenTests
{
    /// <summary>
    /// Runs before each test case, because xUnit creates a new instance for each one. Preset 1 gets
    /// characters 1 to 8, each in the place with the same number, so the windows have a full squad
    /// to work with.
    /// </summary>
    public StageScreenTests() => Store.SetBattleFormation([.. Enumerable.Range(1, 8).Select(
        static place => new ServerBattleSquad { presetId = 1, formationId = place, characterId = place })]);

    /// <summary>
    /// Holds the selections that the windows read and write, so a test uses it both to prepare a
    /// window and to check what a click has changed.
    /// </summary>
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    [Theory]
    [InlineData(StageBattleMode.NormalMode, true, false)]
    [InlineData(StageBattleMode.TwoXMode, false, true)]
    public void Stages_unlock_one_by_one_and_cleared_stages_are_marked(StageBattleMode mode, bool hasStars, bool isRewarded)
    {
        Device.StageBattleMode = mode;
        // Distinct keeps the normal mode from being added twice: the first case stores one record,
        // the second case one for each mode. Scene 1 is cleared in both cases, which opens chapter
        // 2 but not chapter 3.
        Store.SetBattleScenes([.. new[] { StageBattleMode.NormalMode, mode }.Distinct().Select(
            one => new ServerBattleScene { sceneId = 1, worldDifficulty = 1, mode = (int)one, clearedRound = 20, rewarded = isRewarded })]);
        var chapters = CellsOf<UIChapterSelectSlot>(Open<UIChapterSelectWindow>());
        Assert.Equal(Enumerable.Range(1, 10), chapters.Select(chapter => chapter.sceneId));
        // The contentsOpen object covers a locked chapter, so true means locked here.
        Assert.Equal([false, false, true], chapters.Take(3).Select(chapter => chapter.contentsOpen.Object.IsActive));
        Assert.Equal((hasStars, isRewarded), (chapters[0].starGrid.IsActive, chapters[0].clearImage.Object.IsActive));
        // Only the normal mode has unclaimed rewards for rounds.
        Assert.Equal(mode == StageBattleMode.NormalMode, chapters[0].alarmImage.Object.IsActive);
        // The list counts from 0, so this is chapter 3, the first locked one. Its button still
        // accepts the click, but no event for the chapter may follow.
        chapters[2].Object.GetComponentsInChildren<Button>()[0].Submit();
        Assert.DoesNotContain("OnClick_BattleChapter(3)", Calls);
        chapters[1].Object.GetComponentsInChildren<Button>()[0].Submit();
        Assert.Contains("OnClick_BattleChapter(2)", Calls);
    }

    [Fact]
    public void Switching_the_stage_mode_selects_a_difficulty_that_is_unlocked_in_the_new_mode()
    {
        // All ten scenes are cleared at difficulty 1, but in the normal mode alone. Difficulty 2
        // is therefore unlocked there and still locked in 2x mode, so the switch has to fall back
        // from 2 to 1.
        Store.SetBattleScenes([.. Enumerable.Range(1, 10).Select(id => Cleared(id, 20))]);
        Device.SelectedWorldDifficulty = 2;
        var window = Open<UIChapterSelectWindow>();
        CellsOf<UIChapterSelectModeSlot>(window).Find(slot => slot.stageBattleMode == StageBattleMode.TwoXMode)!.toggle.Submit();
        Assert.Equal(1, Device.SelectedWorldDifficulty);
    }

    [Fact]
    public void Choosing_a_locked_difficulty_explains_how_to_unlock_it_and_keeps_the_previous_one()
    {
        var window = OpenStage();
        // Setting the index acts like a choice by the player. The index counts from 0 and the
        // difficulty from 1, so index 1 asks for difficulty 2, which is locked while no scene is
        // cleared.
        window.dropDown.Index = 1;
        Assert.Contains(Calls, call => call.StartsWith("OnShowToastMessage(Clear "));
        Assert.Equal((0, 1), (window.dropDown.Index, Device.SelectedWorldDifficulty));
        // The window stays open and is not refreshed, so the next choice succeeds only if the lock
        // is checked against the store at that moment.
        Store.SetBattleScenes([.. Enumerable.Range(1, 10).Select(id => Cleared(id, 20))]);
        window.dropDown.Index = 1;
        Assert.Equal((1, 2), (window.dropDown.Index, Device.SelectedWorldDifficulty));
    }

    [Theory]
    [InlineData(0, 1, false, false)]
    [InlineData(3, 4, true, false)]
    [InlineData(8, 8, true, false)]
    public void The_dungeon_window_preselects_the_highest_unlocked_difficulty(int cleared, int chosen, bool canGoDown, bool canGoUp)
    {
        // The expected choice is one above the highest cleared difficulty, up to 8: 0 gives 1, 3
        // gives 4, and 8 stays at 8. Nothing higher can be chosen in any of the cases, so the plus
        // button is never lit.
        Store.SetBattleScenes([new() { sceneId = 101, worldDifficulty = 1, mode = 1, clearDifficulty = cleared }]);
        var window = OpenDungeon(entries: 2);
        Assert.Equal((chosen.ToString(), canGoDown, canGoUp),
            (window.difficultyText.Text, window.minusBtn.IsLit(), window.plusBtn.IsLit()));
        // Calls the handler directly, past the unlit button, so the handler itself has to refuse
        // to go higher.
        window.OnClick_Plus();
        Assert.Equal(chosen, ClientDataStore.Instance.SelectedStageDifficulty);
        window.OnClick_Minus();
        Assert.Equal(Math.Max(1, chosen - 1), ClientDataStore.Instance.SelectedStageDifficulty);
        // The step down just before matters here. With 3 cleared, it moves the choice from 4,
        // which is not cleared yet, to 3, which can be swept. With 0 cleared, the choice stays at
        // 1 and a message appears instead.
        window.sweepBtn.OnClick.Invoke();
        Assert.Contains(Calls, call => call.StartsWith(cleared > 0 ? "OnClick_SweepDailyDungeon" : "OnShowToastMessage(Clear this"));
    }

    [Theory]
    [InlineData(1, 0, true, false, false)]
    [InlineData(0, 0, false, true, true)]
    [InlineData(0, 99, false, true, false)]
    public void Players_with_no_dungeon_attempts_left_can_watch_an_advert_to_get_another_one(
        int entries, int taken, bool canStart, bool offersMore, bool canTake)
    {
        var advert = DataStore.GetAdvertisementRewardData(DailyDungeonType.GoldDungeon)!;
        // The 99 in the test data means that all adverts are used up; it is cut down to the limit
        // from the table, so the test still holds if that limit changes.
        Store.SetAdvertisementReward([new() { id = advert.Id, count = Math.Min(taken, advert.MaxRewardCount) }]);
        var window = OpenDungeon(entries);
        // While attempts are left, the advert button is hidden and its lit state does not matter.
        // The && leaves it out of the comparison in that case.
        Assert.Equal((canStart, offersMore, canTake),
            (window.startBtn.Object.IsActive, window.adsBtn.Object.IsActive, offersMore && window.adsBtn.IsLit()));
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void A_stage_can_be_started_only_if_the_player_has_enough_entrance_points(int provisions, bool canStart)
    {
        // The two cases lie on either side of the price of scene 1: 4 points are too few, and 5
        // are just enough.
        Store.SetAccount(new() { entrancePoint = provisions });
        Assert.Equal(canStart, OpenStage().startBtn.IsLit());
    }

    [Fact]
    public void Rewards_for_reached_rounds_can_be_claimed_only_once()
    {
        // Round 12 is reached and the reward for round 5 is already claimed. Of the four slots,
        // the first is therefore checked, the second (round 10) is waiting, and the last two are
        // still out of reach.
        Store.SetBattleScenes([Cleared(1, 12)]);
        Store.SetStageRoundReward(new() { sceneId = 1, difficulty = 1, round = 5 });
        var rewards = CellsOf<UIStageRoundClearRewardSlot>(OpenStage());
        Assert.Equal([(true, false), (false, true), (false, false), (false, false)],
            rewards.Select(reward => (reward.checkImage.Object.IsActive, reward.alarmImage.Object.IsActive)));
        // All four slots are clicked, but only the waiting one may send a claim. The other three
        // send OnClick_SceneDropSlot instead, which the last line counts.
        foreach (var reward in rewards) reward.OnClick_Slot();
        Assert.Equal(["OnClick_BattleRoundReward(1, 1, 10)"], Calls.Where(call => call.StartsWith("OnClick_BattleRound")));
        Assert.Equal(3, Calls.Count(call => call.StartsWith("OnClick_SceneDropSlot")));
    }

    [Fact]
    public void Rewards_for_the_first_clear_are_marked_in_the_list_and_in_their_tooltip()
    {
        List<(bool IsMarked, bool IsTold)> taps = [];
        foreach (var drop in CellsOf<UISceneDropSlot>(OpenStage()))
        {
            // Replaces the slot's own callback to compare the mark on the slot with the flag that
            // is handed on to the tooltip.
            drop.onClickSlot = (_, told) => taps.Add((drop.isFirstRewardObj.IsActive, told.isFirstReward));
            drop.OnClick_Slot();
        }

        // Distinct leaves one entry per combination. A slot whose mark and flag disagree would add
        // a third pair, and a list without first-clear rewards would lack the second one.
        Assert.Equal([(false, false), (true, true)], taps.Distinct());
    }

    [Fact]
    public void A_stage_cannot_be_played_again_in_2x_mode_once_its_reward_has_been_claimed()
    {
        Store.SetBattleScenes([new() { sceneId = 1, worldDifficulty = 1, mode = 2, rewarded = true }]);
        // Provides enough points for a start, so that the claimed reward is the reason for the
        // unlit button.
        Store.SetAccount(new() { entrancePoint = 5 });
        Device.SelectedSceneId = 1;
        var window = Open<UIStageInfoTwoXWindow>();
        Assert.False(window.startBtn.IsLit());
        Assert.All(CellsOf<UIRewardInfoSlot>(window), reward => Assert.True(reward.rewardedImage.Object.IsActive));
        // The claimed record belongs to difficulty 1. Difficulty 2 has none, so the start button
        // has to light up again after the refresh.
        Device.SelectedWorldDifficulty = 2;
        window.Refresh();
        Assert.True(window.startBtn.IsLit());
    }

    [Fact]
    public void The_stage_window_shows_each_enemy_once_and_the_boss_separately()
    {
        var info = Make<UIStageMonsterInfo>("Slot/UIStageMonsterInfo");
        var events = CallRecorder.Of<IUILobbyEventHandler>().Handler;
        // Scene 9 comes first on purpose: the same object is then refreshed with fewer enemies, so
        // two of its four slots have to disappear.
        foreach (var (sceneId, monsters) in new[] { (9, 4), (1, 2) })
        {
            info.Refresh(sceneId, DataStore, events);
            var scene = DataStore.GetBattleScene(sceneId)!;
            Assert.Equal(DataStore.GetCharacterData(scene.BossId)!.NameKey, NameKeyOf(info.bossNameText.Text));
            Assert.Equal(monsters, Shown(info.monsterSlotGrid.GetComponentsInChildren<UIStageInfoMonsterSlot>()).Count());
        }

        // Finds the key for a displayed name by searching the boss rows for one with the same
        // translated text. Without a match the result is null, and the comparison fails.
        string? NameKeyOf(string name) =>
            DataStore.GetCharacterDataAll().Find(row => row.IsBoss == 1 && TextManagerExtension.GetText(row.NameKey) == name)?.NameKey;
    }

    [Theory]
    [InlineData(50, 1000, 10)]
    [InlineData(50, 14, 2)]
    [InlineData(3, 1000, 3)]
    [InlineData(0, 1000, 1)]
    public void The_number_of_sweeps_is_limited_by_tickets_and_entrance_points(int tickets, int provisions, int most)
    {
        // The smallest limit wins. With plenty of both, 10 is the most; 14 points pay for 2 sweeps
        // at 5 points each; 3 tickets allow 3. Without tickets the count still shows 1, but the
        // button for the sweep is not lit.
        Store.SetAccount(new() { entrancePoint = provisions });
        Store.SetItems([new() { itemDid = 13, stackCount = tickets }]);
        var window = Open<UIStageSweepSettingWindow>(it => it.sceneId = 1);
        window.maxBtn.OnClick.Invoke();
        Assert.Equal(most.ToString(), window.countText.Text);
        Assert.Equal((most > 1, false), (window.minusBtn.IsLit(), window.plusBtn.IsLit()));
        Assert.Equal(tickets > 0, window.needMaterialGroup.GetComponent<Button>()!.IsLit());
    }

    /// <summary>
    /// Builds a record for difficulty 1 in the normal mode. The tests use round 20 for a scene that
    /// is cleared and a lower one for a scene that is partly done.
    /// </summary>
    private static ServerBattleScene Cleared(int sceneId, int round) =>
        new() { sceneId = sceneId, worldDifficulty = 1, mode = 1, clearedRound = round };

    /// <summary>
    /// Leaves the world difficulty as it is, so a test can choose one before the call.
    /// </summary>
    private UIStageInfoWindow OpenStage()
    {
        (Device.SelectedSceneId, Device.SelectedSceneType) = (1, SceneType.Stage);
        return Open<UIStageInfoWindow>();
    }

    /// <summary>
    /// The entries are the attempts that are left, out of 3, not those already used.
    /// </summary>
    private UIStageInfoWindow OpenDungeon(int entries)
    {
        (Device.SelectedSceneType, Device.SelectedDailyDungeonType) = (SceneType.DailyDungeon, DailyDungeonType.GoldDungeon);
        Store.SetDailyDungeon([new() { entranceType = 1, entranceCount = entries, entranceCountMax = 3 }]);
        return Open<UIStageInfoWindow>();
    }
}
