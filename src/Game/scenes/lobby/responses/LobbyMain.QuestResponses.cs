/*
 * Shows quests, achievements, the periodic daily quest event and mail, and records claimed
 * rewards. The callbacks that get data store it and show a window; those that claim a reward
 * update State and refresh. The rewards themselves are not added here, since OnResponse has
 * already applied them. Mail takes an extra step: pet cards are read from the claimed mails before
 * these are removed.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that concern quests, achievements and mail.</summary>
public sealed partial class LobbyMain
{
    public void OnGetQuest(GetQuestResponse response)
    {
        State.SetQuests(response.quests);
        State.SetAchievements(response.achievements);
        Show<UIQuestWindow>();
    }

    public void OnRewardQuest(RewardQuestResponse response)
    {
        State.SetQuests(response.quests);
        // Refreshes without naming a window, unlike the achievement callbacks, so views of quests
        // outside the quest window are updated as well.
        windowController.RefreshWindow();
    }

    public void OnRewardAchievement(RewardAchievementResponse response)
    {
        // The response names just the achievement, so its reward step is changed locally; claiming
        // all achievements returns the full list.
        State.ChangeAchievementRewardStep(response.id);
        windowController.RefreshWindow<UIQuestWindow>();
    }

    public void OnRewardAllAchievements(RewardAllAchievementsResponse response)
    {
        State.SetAchievements(response.achievements);
        windowController.RefreshWindow<UIQuestWindow>();
    }

    public void OnGetPeriodicDailyQuest(GetPeriodicDailyQuestResponse response)
    {
        State.SetPeriodicDailyQuest(response.quests);
        // The quests are stored even when the event is over, but the window stays closed and a
        // message explains why.
        if (!response.isProgressEvent)
        {
            Toast("EventPeriodEnded");
            return;
        }

        Show<UIPeriodicDailyQuestWindow>(window => window.passedDay = response.passedDay);
    }

    public void OnRewardPeriodicDailyQuest(RewardPeriodicDailyQuestResponse response)
    {
        State.SetPeriodicDailyQuest(response.quests);
        windowController.RefreshWindow<UIPeriodicDailyQuestWindow>();
    }

    public void OnGetMail(GetMailResponse response)
    {
        State.SetMail(response.mails);
        Show<UIMailWindow>();
    }

    public void OnRewardMail(RewardMailResponse response)
    {
        // Must come before RemoveMails, because the response has only ids and the reward type and
        // count are read from the stored mails.
        ShowPetCards(State.GetMails().FindAll(mail => response.mailIds.Contains(mail.id) && mail.rewardType == (int)RewardType.PetCard));
        State.RemoveMails(response.mailIds);
        ForgetExpiredMails();
    }

    /// <summary>Removes mail that has expired since the window was opened. The server gives no rewards for expired mail.</summary>
    private void ForgetExpiredMails()
    {
        State.ForgetExpiredMails();
        windowController.RefreshWindow<UIMailWindow>();
    }

    /// <summary>Shows the pet cards from claimed mail, because the reward window doesn't show them.</summary>
    private void ShowPetCards(List<ServerMailData> mails)
    {
        // Mails are grouped by pet, with one line for each group. Mails with rewardId 5 and counts
        // 2 and 3 plus one with rewardId 8 and count 1 give two lines, showing 5 and 1. The sum
        // uses long because adding int values with Sum throws an exception on overflow.
        if (mails.Count > 0) windowController.OpenMessagePopup(string.Join('\n', mails.GroupBy(static mail => mail.rewardId).Select(static same =>
            Format("GuardianCardsCame", Text(Data.GetPetData(same.Key)?.NameKey), same.Sum(static mail => (long)mail.rewardCount)))));
    }
}
