using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>What begins anew with a day, a week or a month of the server, on the player's first request in it.</summary>
internal static class DayStart
{
    public static void Check(Call call)
    {
        var profile = call.Player.Profile;
        var last = profile.dailyReset;
        if (ServerCalendar.DayOf(last) == ServerCalendar.DayOf(call.Time)) return;
        profile.dailyReset = call.Time;
        var isNewWeek = ServerCalendar.WeekOf(last) != ServerCalendar.WeekOf(call.Time);
        var isNewMonth = ServerCalendar.MonthOf(last) != ServerCalendar.MonthOf(call.Time);

        Friendship.RenewDay(call.Player, call.Time);
        DailyEntries.Renew(call.Player);
        SeasonPasses.Renew(call);
        RenewQuests(call, isNewWeek, isNewMonth);
        ShopLimits.Renew(call, isNewWeek, isNewMonth);
        call.Player.Trade.adverts.Clear();
        DailyParcels.Send(call, last);
        Duels.Renew(call);
        Pickups.EndPast(call);
        MonthlyEvents.Renew(call, last);
        PeriodicQuests.Begin(call);
        call.Quests.Count(QuestEventType.LoginGame);
    }

    private static void RenewQuests(Call call, bool isNewWeek, bool isNewMonth)
    {
        var tasks = call.Player.Tasks;
        foreach (var quest in tasks.quests)
        {
            if (!Ends(quest.QuestInitType)) continue;
            (quest.progressCount, quest.rewarded, quest.adRewarded, quest.passRewarded) = (0, 0, 0, 0);
        }

        foreach (var row in call.Data.GetSeasonPassQuest(SeasonPassType.Season))
        {
            if (row.EQuestType != QuestType.Daily && (row.EQuestType != QuestType.Weekly || !isNewWeek)) continue;
            if (tasks.passQuests.Find(one => one.id == row.Id) is { } quest) (quest.progressCount, quest.rewarded) = (0, 0);
        }

        bool Ends(QuestInitType type) => type switch
        {
            QuestInitType.Daily => true,
            QuestInitType.Weekly => isNewWeek,
            QuestInitType.Monthly => isNewMonth,
            _ => false,
        };
    }
}
