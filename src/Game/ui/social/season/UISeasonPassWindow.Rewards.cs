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
    /// <summary>What the server gives for points that no step needs any more.</summary>
    private const int GoldForPoints = 5000;

    public Scroll stepScroll = null!;
    public SceneObject stepGrid = null!;
    public Button receiveAllBtn = null!;
    public Button buyGoldBtn = null!;
    public Label buyGoldText = null!;
    public SceneObject goldPivot = null!;

    /// <summary>Leads to the purchase of the paid rewards, until they are bought.</summary>
    public Button buyPremiumBtn = null!;

    /// <summary>One for the whole row, until it is bought.</summary>
    public SceneObject premiumLock = null!;

    private readonly List<UISeasonPassRewardSlot> stepSlots = [];
    private UIRewardInfoSlot? goldSlot;
    private bool isAllCompleted;
    private bool isCanBuyGold;

    public void OnClickRewardAll() => eventHandler.OnClick_SeasonPassStepReward(SeasonPassType.Season, 0, false, true);

    public void OnClick_BuyPremium()
    {
        if (Pass is { } pass) eventHandler.OnClick_BuyPremiumPass(pass.seasonId);
    }

    public void OnClick_BuyGoldSeasonPassPoint()
    {
        if (!isAllCompleted) eventHandler.OnShowToastMessage(GetText("BuyGoldSeasonPassPointFailDesc"));
        else if (!isCanBuyGold) eventHandler.OnShowToastMessage(GetText("NotEnoughPoint"));
        else eventHandler.OnClick_RewardSeasonPassGold(SeasonPassType.Season);
    }

    private void OnClickReward(bool isPremium, int step) => eventHandler.OnClick_SeasonPassStepReward(SeasonPassType.Season, step, isPremium, false);

    private void ShowRewards(ServerSeasonPassReward pass)
    {
        var (free, premium) = (GetSteps(pass, isPremium: false), GetSteps(pass, isPremium: true));
        UIHelper.CreateSlot(nameof(UISeasonPassRewardSlot), stepSlots, stepGrid, 1, free.Count);
        AddSoundsToCell(stepGrid);
        // Rows of both tracks belong together by their order.
        UIHelper.ShowSlots(stepSlots, [.. free.Zip(premium)], (slot, rows) => ShowStep(slot, rows.First, rows.Second, pass));
        for (var i = 0; i < free.Count; i++) ShowProgress(stepSlots[i], i == 0 ? 0 : free[i - 1].NeedPoint, free[i].NeedPoint, pass.questPoint);
        var canClaim = free.Exists(row => IsClaimable(row, pass.normalStep, pass)) || CanClaimPremium(free, pass);
        receiveAllBtn.SetEnable(canClaim);
        buyPremiumBtn.Object.IsActive = premiumLock.IsActive = !pass.IsBuyPremium;
        buyPremiumBtn.SetGold(!canClaim);
        ShowGold(free, pass);
    }

    private static bool IsClaimable(ClientSeasonPassReward row, int claimed, ServerSeasonPassReward pass) =>
        row.Step > claimed && pass.questPoint >= row.NeedPoint;

    private static bool CanClaimPremium(List<ClientSeasonPassReward> steps, ServerSeasonPassReward pass) =>
        pass.IsBuyPremium && steps.Exists(row => IsClaimable(row, pass.premiumStep, pass));

    private void ShowStep(UISeasonPassRewardSlot slot, ClientSeasonPassReward free, ClientSeasonPassReward premium, ServerSeasonPassReward pass)
    {
        (slot.step, slot.onClickReward) = (free.Step, OnClickReward);
        slot.free.Show(RewardOf(free), eventHandler, free.Step <= pass.normalStep, IsClaimable(free, pass.normalStep, pass));
        slot.premium.Show(RewardOf(premium), eventHandler, free.Step <= pass.premiumStep,
            pass.IsBuyPremium && IsClaimable(free, pass.premiumStep, pass));
    }

    private UIRewardInfo RewardOf(ClientSeasonPassReward row) => UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore);

    private static void ShowProgress(UISeasonPassRewardSlot slot, int from, int to, int points)
    {
        slot.progressText.Text = CodeHelper.GetCommaDigit(to);
        slot.progressGauge.FillAmount = (points - from) / (float)(to - from);
    }

    /// <summary>Each exchange has counted as a further step.</summary>
    private void ShowGold(List<ClientSeasonPassReward> steps, ServerSeasonPassReward pass)
    {
        if (steps is not [.., var last]) return;
        var cost = dataStore.GetGameConfigInt("BuyGoldSeasonPassPointCost");
        isAllCompleted = pass.normalStep >= last.Step;
        var surplus = isAllCompleted ? pass.questPoint - last.NeedPoint - (pass.normalStep - last.Step) * cost : 0;
        isCanBuyGold = isAllCompleted && surplus >= cost;
        buyGoldText.Text = $"{surplus} / {cost}";
        // It stays open to taps, and tells why it is grey.
        buyGoldBtn.SetGrayScale(!isCanBuyGold);
        goldSlot?.SetSlot(UIHelper.GetUIRewardInfo(RewardType.Gold, 0, GoldForPoints, dataStore), eventHandler);
    }

    /// <summary>The first step that is still open comes into view.</summary>
    private void ShowNextStep(ServerSeasonPassReward pass)
    {
        var steps = GetSteps(pass, isPremium: false);
        var lastClaimed = pass.IsBuyPremium ? Math.Min(pass.normalStep, pass.premiumStep) : pass.normalStep;
        var claimed = steps.Count(row => row.Step <= lastClaimed);
        stepScroll.HorizontalPosition = claimed / Math.Max(1, steps.Count - 1f);
    }
}
