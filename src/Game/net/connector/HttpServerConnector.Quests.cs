/*
 * Loads quests and claims the rewards of quests, achievements and periodic daily quests. Quests
 * and periodic quests use a flag to claim everything at once, while achievements have a separate
 * method for it.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetQuest() =>
        Send("/quest/getQuest", new GetQuestRequest(), GetQuestResponseHandler.Instance);

    /// <summary>
    /// The quest id is sent even if isAllReceive is set. The reset type goes along as an integer.
    /// </summary>
    public void RewardQuest(int questId, bool isAllReceive, QuestInitType initType) =>
        Send("/quest/rewardQuest",
            new RewardQuestRequest { questId = questId, isAllReceive = isAllReceive, rewardInitType = (int)initType },
            RewardQuestResponseHandler.Instance);

    /// <summary>
    /// The quest id is sent in the field id, not questId as in RewardQuest.
    /// </summary>
    public void RewardAchievement(int questId) =>
        Send("/quest/rewardAchievement",
            new RewardAchievementRequest { id = questId },
            RewardAchievementResponseHandler.Instance);

    public void RewardAllAchievements() =>
        Send("/quest/rewardAllAchievements", new RewardAllAchievementsRequest(), RewardAllAchievementsResponseHandler.Instance);

    public void GetPeriodicDailyQuest() =>
        Send("/quest/getPeriodicQuest", new GetPeriodicDailyQuestRequest(), GetPeriodicDailyQuestResponseHandler.Instance);

    /// <summary>
    /// Also needs the day, because the quest id alone isn't all that the request uses to choose the
    /// reward.
    /// </summary>
    public void RewardPeriodicDailyQuest(int questId, bool isAllReceive, int day) =>
        Send("/quest/rewardPeriodicDailyQuest",
            new RewardPeriodicDailyQuestRequest { questId = questId, isAllReceive = isAllReceive, day = day },
            RewardPeriodicDailyQuestResponseHandler.Instance);
}
