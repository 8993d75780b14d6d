using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Restarts events without an end date every month, and other events when they return with new dates. Players keep all rewards.</summary>
internal static class MonthlyEvents
{
    /// <summary>Resets the player's progress in the dungeons of events that have restarted.</summary>
    /// <param name="last">The time of the player's previous visit.</param>
    public static void Renew(Call call, long last) =>
        call.Player.Modes.eventDungeons.RemoveAll(record => HasRestarted(call, record.eventId, last));

    public static bool HasRestarted(Call call, int dungeonId, long since) =>
        call.Data.GetEventData().Exists(row => row.SubId == dungeonId && HasRestarted(call, row, since));

    /// <summary>Whether the event has restarted since the given time.</summary>
    public static bool HasRestarted(Call call, ClientEventData row, long since)
    {
        if (EventMonths.RestartsMonthly(row)) return ServerCalendar.MonthOf(since) != ServerCalendar.MonthOf(call.Time);
        // Compare days, because the server checks this only once a day, possibly a few hours before the event starts.
        var start = row.StartDateTime.Date;
        return ServerCalendar.DayOf(since) < start && start <= ServerCalendar.DayOf(call.Time);
    }
}
