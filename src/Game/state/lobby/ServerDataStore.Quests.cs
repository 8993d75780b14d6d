/*
 * Keeps the quests, the periodic quests and the achievements in three separate lists. Setters
 * replace a whole list, and lookups by id return null when nothing matches. Searching for the
 * guide quest also needs the client's quest table, because the quest type is read from there.
 */
using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerQuestData> GetQuests() => quests;

    public ServerQuestData? GetQuest(int questId) => quests.Find(quest => quest.id == questId);

    public void SetQuests(List<ServerQuestData> quests) => this.quests = quests;

    /// <summary>Returns the guide quest with the lowest id whose reward hasn't been claimed yet.</summary>
    public ServerQuestData? GetLastGuideQuest()
    {
        var guides = ClientDataStore.Instance.GetQuestData()
            .Where(row => row.EQuestType == QuestType.Guide).Select(row => row.Id).ToHashSet();
        // With guide quests 12, 14 and 17, of which only 12 is rewarded, this returns 14. The
        // order of the list doesn't matter, and the result is null once no unclaimed guide quest
        // is left.
        return quests.Where(quest => !quest.IsRewarded && guides.Contains(quest.id)).MinBy(quest => quest.id);
    }

    public List<ServerQuestData> GetPeriodicDailyQuest() => periodicQuests;

    public void SetPeriodicDailyQuest(List<ServerQuestData> quests) => periodicQuests = quests;

    public List<ServerAchievement> GetAchievements() => achievements;

    public ServerAchievement? GetAchievement(int id) => achievements.Find(achievement => achievement.id == id);

    public void SetAchievements(List<ServerAchievement> achievements) => this.achievements = achievements;

    /// <summary>Records that the player has claimed the next step of an achievement.</summary>
    public void ChangeAchievementRewardStep(int id)
    {
        // Raises the step in the stored record itself; an unknown id changes nothing.
        if (GetAchievement(id) is { } achievement) achievement.rewardStep++;
    }
}
