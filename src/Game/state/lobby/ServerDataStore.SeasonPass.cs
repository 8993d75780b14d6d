/*
 * Stores the quests and the claimed reward steps of season passes, told apart by pass type. The
 * setters replace whole lists, while recording a claim edits the records already stored, so the
 * lists must be loaded before a claim can have an effect.
 */
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerSeasonPassQuest> GetSeasonPassQuest(SeasonPassType type) =>
        seasonPassQuests.FindAll(quest => quest.SeasonPassType == type);

    public void SetSeasonPassQuest(List<ServerSeasonPassQuest> quests) => seasonPassQuests = quests;

    public void RewardSeasonPassQuest(List<int> questIds)
    {
        // Matches by id alone, across the quests of all pass types. Ids without a stored quest are
        // skipped.
        foreach (var quest in seasonPassQuests)
            if (questIds.Contains(quest.id)) quest.rewarded = 1;
    }

    public ServerSeasonPassReward? GetSeasonPassReward(SeasonPassType type) => seasonPassRewards.Find(pass => pass.SeasonPassType == type);

    public void SetSeasonPassReward(List<ServerSeasonPassReward> passes) => seasonPassRewards = passes;

    /// <summary>Sets the last claimed steps of the free track and the premium track.</summary>
    public void SetSeasonPassRewardStep(SeasonPassType type, int normalStep, int premiumStep)
    {
        if (GetSeasonPassReward(type) is not { } pass) return;
        pass.normalStep = normalStep;
        pass.premiumStep = premiumStep;
    }

    public void SetSeasonPassRewardStep(SeasonPassType type, int normalStep)
    {
        // Leaves premiumStep as it was, unlike the overload with two steps.
        if (GetSeasonPassReward(type) is { } pass) pass.normalStep = normalStep;
    }
}
