using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that concern quests, achievements and mail.</summary>
public sealed partial class LobbyMain
{
    public void OnGetQuest(GetQuestResponse answer)
    {
        State.SetQuests(answer.quests);
        State.SetAchievements(answer.achievements);
        Show<UIQuestWindow>();
    }

    public void OnRewardQuest(RewardQuestResponse answer)
    {
        State.SetQuests(answer.quests);
        windowController.RefreshWindow();
    }

    public void OnRewardAchievement(RewardAchievementResponse answer)
    {
        State.ChangeAchievementRewardStep(answer.id);
        windowController.RefreshWindow<UIQuestWindow>();
    }

    public void OnRewardAllAchievements(RewardAllAchievementsResponse answer)
    {
        State.SetAchievements(answer.achievements);
        windowController.RefreshWindow<UIQuestWindow>();
    }

    public void OnGetPeriodicDailyQuest(GetPeriodicDailyQuestResponse answer)
    {
        State.SetPeriodicDailyQuest(answer.quests);
        if (!answer.isProgressEvent)
        {
            Toast("EventPeriodEnded");
            return;
        }

        Show<UIPeriodicDailyQuestWindow>(window => window.passedDay = answer.passedDay);
    }

    public void OnRewardPeriodicDailyQuest(RewardPeriodicDailyQuestResponse answer)
    {
        State.SetPeriodicDailyQuest(answer.quests);
        windowController.RefreshWindow<UIPeriodicDailyQuestWindow>();
    }

    public void OnGetMail(GetMailResponse answer)
    {
        State.SetMail(answer.mails);
        Show<UIMailWindow>();
    }

    public void OnRewardMail(RewardMailResponse answer)
    {
        ShowPetCards(State.GetMails().FindAll(mail => answer.mailIds.Contains(mail.id) && mail.rewardType == (int)RewardType.PetCard));
        State.RemoveMails(answer.mailIds);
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
        if (mails.Count > 0) windowController.OpenMessagePopup(string.Join('\n', mails.GroupBy(static mail => mail.rewardId).Select(static same =>
            Format("GuardianCardsCame", Text(Data.GetPetData(same.Key)?.NameKey), same.Sum(static mail => (long)mail.rewardCount)))));
    }
}
