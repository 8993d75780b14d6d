using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Resets the player's daily, weekly and monthly data. Runs on the player's first request of a day in server time.</summary>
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
        SavedFormations.RemoveLostScarecrows(call); // Removes scarecrows whose artifact is gone, which earlier versions have left behind.
        QuestPeriods.Renew(call, isNewWeek, isNewMonth);
        SeasonPasses.Renew(call); // Must come after the quests, because their points still count for the old season.
        ShopLimits.Renew(call, isNewWeek, isNewMonth);
        call.Player.Trade.adverts.Clear();
        DailyParcels.Send(call, last);
        Duels.Renew(call);
        Pickups.EndPast(call);
        MonthlyEvents.Renew(call, last);
        call.Quests.Count(QuestEventType.LoginGame);
    }
}
