using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Restarts events without an end date every month. Players keep the rewards from earlier months.</summary>
internal static class MonthlyEvents
{
    /// <summary>Resets the player's progress in the dungeons of events that have restarted.</summary>
    /// <param name="last">The time of the player's previous visit.</param>
    public static void Renew(Call call, long last) =>
        call.Player.Modes.eventDungeons.RemoveAll(record => HasRestarted(call, record.eventId, last));

    public static bool HasRestarted(Call call, int dungeonId, long since) =>
        call.Data.GetEventData().Exists(row => row.SubId == dungeonId && HasRestarted(call, row, since));

    /// <summary>Whether the event has restarted since the given time.</summary>
    public static bool HasRestarted(Call call, ClientEventData row, long since) =>
        EventMonths.RestartsMonthly(row) && ServerCalendar.MonthOf(since) != ServerCalendar.MonthOf(call.Time);
}
