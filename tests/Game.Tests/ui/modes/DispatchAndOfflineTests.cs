/*
 * Checks the dispatch window and the offline mode window against server state that each test makes
 * up. A test first writes accounts, heroes and start times into Store, then opens the window, and
 * finally reads its texts, images and buttons or the handler calls recorded in Calls. The state
 * has to be in Store before Open, since the tests don't refresh a window afterwards. Elapsed time
 * is simulated by start times in the past, not by waiting.
 */
using Karvex.Misc;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class DispatchAndOfflineTests : ModeScreenTests
{
    /// <summary>
    /// Reads the same clock helper as the other tests, in Unix milliseconds. The long literal makes
    /// the product 64-bit, so large minute counts don't overflow.
    /// </summary>
    private static long MinutesAgo(int minutes) => new DateTimeOffset(CodeHelper.UtcNow).ToUnixTimeMilliseconds() - minutes * 60000L;

    /// <summary>
    /// Level 1 yields 5 gold a minute: 90 minutes give 450. The last case is capped at 24 hours, so
    /// 3000 minutes count as 1440 and give 7200.
    /// </summary>
    [Theory]
    [InlineData(90, "1h 30min", 450)]
    [InlineData(59, "59min", 295)]
    [InlineData(3000, "24h 0min", 7200)]
    public void The_rewards_of_dispatched_heroes_increase_for_up_to_one_day(int minutes, string time, int gold)
    {
        Store.SetDispatch(new() { level = 1, lastReceivedTime = MinutesAgo(minutes) });
        var window = Open<UIDispatchWindow>();
        Assert.Equal(time, window.timeText.Text);
        Assert.Equal(CodeHelper.GetCommaDigit(gold), window.levelRewardGrid.GetComponentsInChildren<UIRewardInfoSlot>()[1].countText.Text);
        Assert.True(window.rewardBtn.IsInteractable);
    }

    [Fact]
    public void Only_unlocked_dispatch_slots_accept_heroes()
    {
        Store.SetCharacters([new() { characterId = 3, grade = 2, level = 7 }]);
        Store.SetDispatch(new() { level = 1, lastReceivedTime = MinutesAgo(0) });
        // Positions count from zero, so the hero takes the middle one of the three places checked.
        // The record holds only the hero's id; level 7 comes from the character list.
        Store.SetDispatchCharacter([new() { position = 1, characterId = 3 }]);
        var window = Open<UIDispatchWindow>();
        var places = CellsOf<UIDispatchCharacterSlot>(window);
        Assert.Equal([true, false, false], places.Take(3).Select(place => place.plusImage.Object.IsActive));
        Assert.Equal([false, false, true], places.Take(3).Select(place => place.lockImage.Object.IsActive));
        Assert.Equal((true, "Lv. 7"), (places[1].levelObj.IsActive, places[1].levelText.Text));
        Assert.False(window.rewardBtn.IsInteractable);
        // Clicks the locked places too, to show that their clicks never reach the handler.
        foreach (var place in places) place.onClickSlot!(place.position);
        Assert.Equal(["OnClick_DispatchCharacterSlot(0)", "OnClick_DispatchCharacterSlot(1)"], Calls.Where(call => call.Contains("Slot(")));
    }

    /// <summary>
    /// The first case fails on account level alone and the second on gold alone. The third meets
    /// both, and level 5 has no next level to buy.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 1000000, false, true)]
    [InlineData(1, 5, 1, false, true)]
    [InlineData(1, 5, 10000, true, true)]
    [InlineData(5, 60, 1000000, false, false)]
    public void Upgrading_the_dispatch_level_requires_gold_and_a_minimum_account_level(int level, int playerLevel, int gold, bool canLevelUp, bool hasNext)
    {
        // The account level isn't stored but follows from the experience, so the test looks up the
        // experience at which the wanted level begins.
        Store.SetAccount(new() { gold = gold, exp = DataStore.GetAccountExpData().Find(row => row.Level == playerLevel)!.AccumulateExp });
        Store.SetDispatch(new() { level = level, lastReceivedTime = MinutesAgo(0) });
        var window = Open<UIDispatchWindow>();
        Assert.Equal((hasNext, !hasNext), (window.levelUpObj.IsActive, window.maxLevelObj.IsActive));
        // At the top level hasNext is false, so the state of the button is not read.
        Assert.Equal(canLevelUp, hasNext && window.levelUpBtn.IsInteractable);
    }

    /// <summary>
    /// One clear takes 120 minutes, so 119 give none. Time is capped at 12 hours, which makes 6
    /// clears. Ten hours would allow 5, but 14 points pay for only 2 and 4 points for none.
    /// </summary>
    [Theory]
    [InlineData(120, 1000, "2h 0min", 1)]
    [InlineData(119, 1000, "1h 59min", 0)]
    [InlineData(9999, 1000, "12h 0min", 6)]
    [InlineData(600, 14, "10h 0min", 2)]
    [InlineData(600, 4, "10h 0min", 0)]
    public void Offline_mode_clears_stages_until_the_entrance_points_run_out(int minutes, int provisions, string time, int clears)
    {
        Store.SetAccount(new() { entrancePoint = provisions, offlineModeStartTime = MinutesAgo(minutes) });
        Store.SetBattleScenes([new() { sceneId = 1, worldDifficulty = 1, mode = 1, clearedRound = 20 }]);
        var window = Open<UIOfflineModeWindow>();
        World.Step(0);
        Assert.EndsWith(time, window.timeText.Text);
        Assert.Contains(clears.ToString(), window.clearCountText.Text);
        Assert.Equal(clears > 0, window.rewardBtn.IsInteractable);
    }

    [Fact]
    public void Offline_mode_is_available_only_after_a_stage_has_been_cleared()
    {
        // No battle scene is stored, so the window asks to be closed while it is being opened,
        // without a World.Step.
        Open<UIOfflineModeWindow>();
        Assert.Contains(Calls, call => call.StartsWith("BackWindow"));
    }
}
