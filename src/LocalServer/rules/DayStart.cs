using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Everything that restarts with a day, a week or a month of server time. Runs on the player's first request in it.</summary>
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
        DailyEntries.Renew(call);
        SavedFormations.SendHome(call); // Remove scarecrows whose artifact is gone, which earlier versions have left.
        QuestPeriods.Renew(call, isNewWeek, isNewMonth);
        SeasonPasses.Renew(call); // After the quests, whose points still count for the season that has ended.
        ShopLimits.Renew(call, isNewWeek, isNewMonth);
        call.Player.Trade.adverts.Clear();
        DailyParcels.Send(call, last);
        Duels.Renew(call);
        Pickups.EndPast(call);
        MonthlyEvents.Renew(call, last);
        PeriodicQuests.Begin(call);
        call.Quests.Count(QuestEventType.LoginGame);
    }
}
