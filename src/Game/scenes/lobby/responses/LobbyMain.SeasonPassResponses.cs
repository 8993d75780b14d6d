using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>Whether the season of the known season pass has ended. The server then refuses to give the rewards, because it mails them.</summary>
    private bool HasSeasonEnded =>
        State.GetSeasonPassReward(SeasonPassType.Season) is { seasonId: not 0 } pass && pass.EndDateServerTime <= CodeHelper.GetServerTime();

    public void OnGetSeasonPass(GetSeasonPassResponse response)
    {
        State.SetSeasonPassQuest(response.quests);
        State.SetSeasonPassReward(response.rewards);
        if (State.GetSeasonPassReward(SeasonPassType.Season) is not { seasonId: not 0 })
        {
            // Close the window, because the season may have ended while the player was looking at the rewards.
            windowController.CloseWindow<UISeasonPassWindow>(isCheckOnlyBaseWindow: true);
            windowController.OpenMessagePopup(Text("NoSeasonDesc"));
            return;
        }

        Show<UISeasonPassWindow>();
        AnalyticsManager.Instance.LogOpenShop("seasonpass");
    }

    /// <summary>Called when the player has claimed rewards of the season pass. <see cref="OnResponse"/> has already shown them.</summary>
    public void OnRewardSeasonPassStep(RewardSeasonPassStepResponse response)
    {
        State.SetSeasonPassRewardStep((SeasonPassType)response.passType, response.normalStep, response.premiumStep);
        windowController.RefreshWindow<UISeasonPassWindow>();
    }

    public void OnRewardSeasonPassQuest(RewardSeasonPassQuestResponse response)
    {
        State.RewardSeasonPassQuest(response.rewardQuestIds);
        windowController.RefreshWindow<UISeasonPassWindow>();
    }

    public void OnRewardSeasonPassGold(RewardSeasonPassGoldResponse response)
    {
        State.SetSeasonPassRewardStep((SeasonPassType)response.passType, response.normalStep);
        windowController.RefreshWindow<UISeasonPassWindow>();
    }
}
