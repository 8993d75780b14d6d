using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class Achievements
{
    /// <summary>Returns the next step of the achievement if its reward can be claimed, otherwise null.</summary>
    public static ClientAchievement? NextDone(Call call, ServerAchievement achievement) =>
        call.Data.GetAchievement().Find(row => row.Id == achievement.id && row.Step == achievement.rewardStep + 1) is { } next
        && call.Quests.IsDone(next, achievement)
            ? next
            : null;

    public static void Claim(Call call, ServerAchievement achievement, ClientAchievement step)
    {
        achievement.rewardStep = step.Step;
        call.Goods.Give(step.ERewardType, step.RewardId, step.RewardCount);
    }
}
