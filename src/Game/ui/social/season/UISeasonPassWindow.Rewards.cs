/*
 * Fills the reward page of the season pass: the steps, the claim and premium buttons, and the
 * exchange of surplus points for gold. ShowRewards gets the evaluated steps from the data store
 * once and passes them to ShowStep and ShowGold, so the whole page reflects the same state.
 * ShowGold also stores the two flags that decide how a later tap on the gold button is answered.
 * ShowNextStep only moves the scroll position and is called when the window opens.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UISeasonPassWindow
{
    public Scroll stepScroll = null!;
    public SceneObject stepGrid = null!;
    public Button receiveAllBtn = null!;
    public Button buyGoldBtn = null!;
    public Label buyGoldText = null!;
    public SceneObject goldPivot = null!;

    /// <summary>The button that opens the window for buying the premium rewards. Hidden after the purchase.</summary>
    public Button buyPremiumBtn = null!;

    /// <summary>The lock icon beside the premium rewards. Hidden once the player has bought them.</summary>
    public SceneObject premiumLock = null!;

    private readonly List<UISeasonPassRewardSlot> stepSlots = [];
    /// <summary>
    /// Created in OnCreate and filled by ShowGold on each refresh of the reward page.
    /// </summary>
    private UIRewardInfoSlot? goldSlot;
    /// <summary>
    /// This flag and the next hold the result of the last ShowGold call. Both start as false, so a
    /// tap before that only shows a message.
    /// </summary>
    private bool isAllCompleted;
    private bool isCanBuyGold;

    /// <summary>
    /// Step 0 and false only fill the places of the step and the premium flag, because the last
    /// argument asks for all rewards.
    /// </summary>
    public void OnClickRewardAll() => eventHandler.OnClick_SeasonPassStepReward(SeasonPassType.Season, 0, false, true);

    public void OnClick_BuyPremium()
    {
        if (Pass is { } pass) eventHandler.OnClick_BuyPremiumPass(pass.seasonId);
    }

    public void OnClick_BuyGoldSeasonPassPoint()
    {
        // Unclaimed steps are checked first, so a player who also lacks points is told about the
        // steps.
        if (!isAllCompleted) eventHandler.OnShowToastMessage(GetText("BuyGoldSeasonPassPointFailDesc"));
        else if (!isCanBuyGold) eventHandler.OnShowToastMessage(GetText("NotEnoughPoint"));
        else eventHandler.OnClick_RewardSeasonPassGold(SeasonPassType.Season);
    }

    private void OnClickReward(bool isPremium, int step) => eventHandler.OnClick_SeasonPassStepReward(SeasonPassType.Season, step, isPremium, false);

    private void ShowRewards(ServerSeasonPassReward pass)
    {
        var steps = dataStore.GetSeasonPassSteps(pass);
        var free = steps.Free;
        UIHelper.CreateSlot(nameof(UISeasonPassRewardSlot), stepSlots, stepGrid, 1, free.Count);
        // Combine free and premium steps by their position, because both lists have the same order.
        UIHelper.ShowSlots(stepSlots, [.. free.Zip(steps.Premium)], (slot, rows) => ShowStep(slot, rows.First, rows.Second, steps));
        // Each gauge starts at the points of the previous step, and the first at 0. With steps at
        // 100 and 250 points and 175 points earned, the first gauge gets 1.75 and the second 0.5.
        for (var i = 0; i < free.Count; i++) ShowProgress(stepSlots[i], i == 0 ? 0 : free[i - 1].NeedPoint, free[i].NeedPoint, pass.questPoint);
        receiveAllBtn.SetEnable(steps.IsAnyWaiting);
        buyPremiumBtn.Object.IsActive = premiumLock.IsActive = !pass.IsBuyPremium;
        buyPremiumBtn.SetGold(!steps.IsAnyWaiting);
        ShowGold(steps);
    }

    /// <summary>
    /// Both rows must belong to the same step, because the slot takes its step number from the free
    /// one and reports it for either reward.
    /// </summary>
    private void ShowStep(UISeasonPassRewardSlot slot, ClientSeasonPassReward free, ClientSeasonPassReward premium, SeasonPassSteps steps)
    {
        (slot.step, slot.onClickReward) = (free.Step, OnClickReward);
        slot.free.Show(RewardOf(free), eventHandler, steps.IsClaimed(free), steps.IsWaiting(free));
        slot.premium.Show(RewardOf(premium), eventHandler, steps.IsClaimed(premium), steps.IsWaiting(premium));
    }

    private UIRewardInfo RewardOf(ClientSeasonPassReward row) => UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore);

    private static void ShowProgress(UISeasonPassRewardSlot slot, int from, int to, int points)
    {
        slot.progressText.Text = CodeHelper.GetCommaDigit(to);
        // The cast prevents integer division. The value is negative before the previous step is
        // reached and above 1 once this step is passed. The two limits must differ, as their
        // difference is the divisor.
        slot.progressGauge.FillAmount = (points - from) / (float)(to - from);
    }

    private void ShowGold(SeasonPassSteps steps)
    {
        (isAllCompleted, isCanBuyGold) = (steps.AreAllClaimed, steps.CanExchange);
        buyGoldText.Text = $"{CodeHelper.GetCommaDigit(steps.Surplus)} / {CodeHelper.GetCommaDigit(steps.SurplusPrice)}";
        // Only make the button grey instead of disabling it, because a tap on it shows the reason.
        buyGoldBtn.SetGrayScale(!isCanBuyGold);
        // Shows at least GoldForSurplus, so the slot still presents an amount when the surplus is
        // too small for an exchange.
        var gold = Math.Max(SeasonPassSteps.GoldForSurplus, steps.SurplusGold);
        goldSlot?.SetSlot(UIHelper.GetUIRewardInfo(RewardType.Gold, 0, gold, dataStore), eventHandler);
    }

    /// <summary>Scrolls to the first step that hasn't been claimed yet.</summary>
    private void ShowNextStep(ServerSeasonPassReward pass)
    {
        var steps = dataStore.GetSeasonPassSteps(pass).Free;
        // With the premium pass, a step counts only when both of its rewards are claimed. With
        // normalStep 5 and premiumStep 3, the result is 3.
        var lastClaimed = pass.IsBuyPremium ? Math.Min(pass.normalStep, pass.premiumStep) : pass.normalStep;
        var claimed = steps.Count(row => row.Step <= lastClaimed);
        // Turns the number of claimed steps into a fraction of the scroll range. With 5 of 11
        // steps claimed, the position is 5 / 10 = 0.5. The lower limit of 1 avoids a division by
        // zero when there is only one step.
        stepScroll.HorizontalPosition = claimed / Math.Max(1, steps.Count - 1f);
    }
}
