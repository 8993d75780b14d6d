using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetSeasonPass(GetSeasonPassResponse answer)
    {
        State.SetSeasonPassQuest(answer.quests);
        State.SetSeasonPassReward(answer.rewards);
        Show<UISeasonPassWindow>();
        AnalyticsManager.Instance.LogOpenShop("seasonpass");
    }

    /// <summary>Called when the player has claimed the reward of a season pass step. <see cref="OnResponse"/> has already shown the reward.</summary>
    public void OnRewardSeasonPassStep(RewardSeasonPassStepResponse answer)
    {
        State.SetSeasonPassRewardStep((SeasonPassType)answer.passType, answer.normalStep, answer.premiumStep);
        windowController.RefreshWindow<UISeasonPassWindow>();
    }

    public void OnRewardSeasonPassQuest(RewardSeasonPassQuestResponse answer)
    {
        State.RewardSeasonPassQuest(answer.rewardQuestIds);
        windowController.RefreshWindow<UISeasonPassWindow>();
    }

    public void OnRewardSeasonPassGold(RewardSeasonPassGoldResponse answer)
    {
        State.SetSeasonPassRewardStep((SeasonPassType)answer.passType, answer.normalStep);
        windowController.RefreshWindow<UISeasonPassWindow>();
    }
}
