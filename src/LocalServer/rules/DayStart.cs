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
        DailyEntries.Renew(call);
        SavedFormations.SendHome(call); // Earlier versions have left scarecrows without their artifact.
        QuestPeriods.Renew(call, isNewWeek, isNewMonth);
        SeasonPasses.Renew(call); // After the quests, whose points still count for a season that has ended.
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
