/*
 * Lists and rewards three kinds of tasks: quests, achievements and the periodic quests of a timed
 * event. Claims follow one pattern: select what is finished but unclaimed, refuse if that is
 * nothing, record the claim and give the reward. Quests and periodic quests record it in a
 * rewarded flag, whereas achievements advance step by step through Achievements.NextDone and
 * Achievements.Claim. Quest replies are built with call.Quests.ToTell() after the changes, so they
 * already show the claims.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class QuestPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetQuestRequest, GetQuestResponse>(
            "/quest/getQuest", (call, _) => new() { quests = call.Quests.ToTell().quests, achievements = call.Player.Tasks.achievements });
        routes.Add<RewardQuestRequest, RewardQuestResponse>("/quest/rewardQuest", RewardQuest);
        routes.Add<RewardAchievementRequest, RewardAchievementResponse>("/quest/rewardAchievement", RewardAchievement);
        routes.Add<RewardAllAchievementsRequest, RewardAllAchievementsResponse>("/quest/rewardAllAchievements", RewardAchievements);
        routes.Add<GetPeriodicDailyQuestRequest, GetPeriodicDailyQuestResponse>("/quest/getPeriodicQuest", GetPeriodic);
        routes.Add<RewardPeriodicDailyQuestRequest, RewardPeriodicDailyQuestResponse>("/quest/rewardPeriodicDailyQuest", RewardPeriodic);
    }

    private static RewardQuestResponse RewardQuest(Call call, RewardQuestRequest request)
    {
        var quests = call.Player.Tasks.quests;
        // A request for everything selects by tab and ignores questId, and a single request does
        // the reverse. Either way, IsWaiting has to accept the quest. The list is complete before
        // the loop sets any flag, so marking one quest can't affect the selection.
        var done = call.Data.GetQuestData().FindAll(row =>
            (request.isAllReceive ? IsOnTab(row, (QuestInitType)request.rewardInitType) : row.Id == request.questId)
            && call.Quests.IsWaiting(row));
        Refusal.Unless(done.Count > 0);
        foreach (var row in done)
        {
            // Relies on the player's list holding an entry for each row that IsWaiting accepts. A
            // missing entry would end in a null reference here.
            quests.Find(one => one.id == row.Id)!.rewarded = 1;
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        }

        return new RewardQuestResponse { quests = call.Quests.ToTell().quests };
    }

    /// <summary>
    /// Whether a quest is on the given tab of the quest window. <c>None</c> stands for all quests that are neither daily nor weekly.
    /// </summary>
    private static bool IsOnTab(ClientQuestData row, QuestInitType tab) => tab switch
    {
        QuestInitType.Daily => row.EQuestType == QuestType.Daily,
        QuestInitType.Weekly => row.EQuestType == QuestType.Weekly,
        QuestInitType.None => row.EQuestType is not (QuestType.Daily or QuestType.Weekly),
        _ => false,
    };

    private static RewardAchievementResponse RewardAchievement(Call call, RewardAchievementRequest request)
    {
        var achievement = call.Player.Tasks.achievements.Find(one => one.id == request.id) ?? throw new Refusal();
        // Claims a single step per request. The refusal for having no finished step happens while
        // the arguments are evaluated, so Claim doesn't run in that case. The reply reads
        // rewardStep afterwards and thus reports the step reached.
        Achievements.Claim(call, achievement, Achievements.NextDone(call, achievement) ?? throw new Refusal());
        return new RewardAchievementResponse { id = achievement.id, step = achievement.rewardStep };
    }

    private static RewardAllAchievementsResponse RewardAchievements(Call call, RewardAllAchievementsRequest request)
    {
        var achievements = call.Player.Tasks.achievements;
        Refusal.Unless(achievements.Exists(one => Achievements.NextDone(call, one) != null));
        // One achievement can have several finished steps. With three of them waiting, the inner
        // loop claims three times, and then NextDone returns null. The loop ends only because
        // Claim moves the achievement forward, so keep that true when changing Claim.
        foreach (var achievement in achievements)
            while (Achievements.NextDone(call, achievement) is { } step) Achievements.Claim(call, achievement, step);
        return new RewardAllAchievementsResponse { achievements = achievements };
    }

    private static GetPeriodicDailyQuestResponse GetPeriodic(Call call, GetPeriodicDailyQuestRequest request)
    {
        // Having no event is a normal answer when listing, so the reply is just empty. Claiming
        // without an event is refused with EVENT_PERIOD_ENDED instead.
        if (PeriodicQuests.Running(call) == null) return new GetPeriodicDailyQuestResponse();
        return new GetPeriodicDailyQuestResponse
        {
            quests = call.Quests.ToTell().periodicQuests,
            passedDay = PeriodicQuests.PassedDay(call),
            isProgressEvent = true,
        };
    }

    private static RewardPeriodicDailyQuestResponse RewardPeriodic(Call call, RewardPeriodicDailyQuestRequest request)
    {
        Refusal.Unless(PeriodicQuests.Running(call) != null, ServerErrorCode.EVENT_PERIOD_ENDED);
        // Claiming everything means everything of one day: a request for day 3 leaves the waiting
        // quests of day 2 alone. ToList fixes the selection before the loop changes the rewarded
        // flags.
        var claimed = PeriodicQuests.Waiting(call)
            .Where(one => request.isAllReceive ? one.Row.Day == request.day : one.Row.Id == request.questId).ToList();
        Refusal.Unless(claimed.Count > 0);
        foreach (var (row, quest) in claimed)
        {
            quest.rewarded = 1;
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        }

        return new RewardPeriodicDailyQuestResponse { quests = call.Quests.ToTell().periodicQuests };
    }
}
