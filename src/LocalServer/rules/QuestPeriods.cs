using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Resets quests that restart every day, week or month. Players still get the unclaimed rewards of finished quests.</summary>
internal static class QuestPeriods
{
    public static void Renew(Call call, bool isNewWeek, bool isNewMonth)
    {
        RenewQuests(call, type => type switch
        {
            QuestInitType.Daily => true,
            QuestInitType.Weekly => isNewWeek,
            QuestInitType.Monthly => isNewMonth,
            _ => false,
        });
        RenewPassQuests(call, type => type == QuestType.Daily || (type == QuestType.Weekly && isNewWeek));
    }

    private static void RenewQuests(Call call, Predicate<QuestInitType> ends)
    {
        var ended = call.Player.Tasks.quests.FindAll(quest => ends(quest.QuestInitType));
        // Find all finished quests before resetting the first one, because some quests require other finished quests.
        var unpaid = call.Data.GetQuestData().FindAll(row => ended.Exists(quest => quest.id == row.Id) && call.Quests.IsWaiting(row));
        Mailbox.SendUncollected(call, "Mail_Quest", unpaid);
        ended.ForEach(static quest => (quest.progressCount, quest.rewarded, quest.adRewarded, quest.passRewarded) = (0, 0, 0, 0));
    }

    private static void RenewPassQuests(Call call, Predicate<QuestType> ends)
    {
        var ended = call.Data.GetSeasonPassQuest(SeasonPassType.Season).FindAll(row => ends(row.EQuestType));
        SeasonPasses.Collect(call, ended);
        foreach (var row in ended)
            if (call.Player.Tasks.passQuests.Find(one => one.id == row.Id) is { } quest) (quest.progressCount, quest.rewarded) = (0, 0);
    }
}
