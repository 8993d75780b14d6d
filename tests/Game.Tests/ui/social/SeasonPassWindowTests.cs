/*
 * Checks which season pass rewards can be claimed, how surplus points are exchanged for gold and
 * in which order season quests are listed. OpenWith puts one pass into the store and opens the
 * window on it. The window sends its clicks to a recording handler, and the last entry in calls
 * shows what was requested.
 */
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class SeasonPassWindowTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    public SeasonPassWindowTests() => (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();

    [Theory]
    [InlineData(false, 0, new int[0])]
    [InlineData(true, 0, new[] { 1, 2, 3 })]
    [InlineData(true, 2, new[] { 3 })]
    public void Free_season_rewards_need_only_season_points_but_premium_rewards_also_require_a_purchase(bool isBought, int premiumStep, int[] premium)
    {
        // 350 points reach steps 1 to 3, and normalStep 1 marks the first free reward as claimed,
        // which leaves 2 and 3.
        var window = OpenWith(new() { questPoint = 350, normalStep = 1, isBuyPremium = isBought ? 1 : 0, premiumStep = premiumStep });
        var steps = window.stepGrid.GetComponentsInChildren<UISeasonPassRewardSlot>();
        Assert.Equal([2, 3], steps.Where(step => step.free.claimBtn.Object.IsActive).Select(step => step.step));
        Assert.Equal(premium, steps.Where(step => step.premium.claimBtn.Object.IsActive).Select(step => step.step));
        Assert.Equal(!isBought, window.premiumLock.IsActive);
        // These are steps 3, 4 and 5: at 100 points a step, 350 points fill the third gauge, half
        // of the fourth and none of the fifth.
        Assert.Equal([1, 0.5f, 0], steps.Skip(2).Take(3).Select(step => step.progressGauge.FillAmount));
        steps[2].free.OnClick_Reward();
        Assert.Equal("OnClick_SeasonPassStepReward(Season, 3, False, False)", calls[^1]);
    }

    /// <summary>
    /// The 30 steps use up 3000 points and each exchange after them 15. With 39 claimed, nine
    /// exchanges have taken 135, so 3149 points leave 14. With 29 claimed the surplus reads 0 even
    /// though 150 points lie beyond the last step.
    /// </summary>
    [Theory]
    [InlineData(29, 3150, "0 / 15", "OnShowToastMessage(Collect all free rewards first.)")]
    [InlineData(30, 3150, "150 / 15", "OnClick_RewardSeasonPassGold(Season)")]
    [InlineData(39, 3149, "14 / 15", "OnShowToastMessage(Not enough points yet.)")]
    public void Season_points_beyond_the_last_step_can_be_exchanged_for_gold(int claimed, int points, string surplus, string call)
    {
        var window = OpenWith(new() { questPoint = points, normalStep = claimed });
        Assert.Equal(surplus, window.buyGoldText.Text);
        window.OnClick_BuyGoldSeasonPassPoint();
        Assert.Equal(call, calls[^1]);
    }

    [Fact]
    public void The_rewards_of_season_quests_are_claimed_on_a_separate_page()
    {
        Store.seasonPassQuests = [new() { id = 6001, passType = 1, progressCount = 1, rewarded = 1 },
            new() { id = 6002, passType = 1 }, new() { id = 6003, passType = 1, progressCount = 3 }];
        var window = OpenWith(new());
        window.tabGrid.Toggles[1].Submit();
        // Claimable quests come first, then unfinished ones, then those already rewarded.
        Assert.Equal([6003, 6002, 6001], window.questGrid.GetComponentsInChildren<UIQuestSlot>().Select(row => row.questId));
        window.OnClickQuestRewardAll();
        Assert.Equal("OnClick_SeasonPassQuestReward(Season, 0, True)", calls[^1]);
    }

    private UISeasonPassWindow OpenWith(ServerSeasonPassReward pass)
    {
        (pass.passType, pass.seasonId) = (1, 1);
        Store.seasonPassRewards = [pass];
        return Open<UISeasonPassWindow>(handler);
    }
}
