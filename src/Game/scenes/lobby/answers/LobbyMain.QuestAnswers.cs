/*
 * Stores the server's answers about quests, achievements and mail in State, and then updates the
 * window concerned. Answers to a request for a list open their window, unless the event for
 * periodic quests is over, while answers to a reward request only refresh. State is changed first,
 * so that the windows show the new data.
 */
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Quests, achievements and the mail.</summary>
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
        // Only the id is used, so State changes the step of this one achievement, whereas
        // OnRewardAllAchievements replaces the whole list.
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
        // Stored before the check, so State is up to date even if the event is over and the window
        // stays closed.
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
        // Removes just the mails that the answer names, so the list needn't be requested again.
        State.RemoveMails(answer.mailIds);
        windowController.RefreshWindow<UIMailWindow>();
    }
}
