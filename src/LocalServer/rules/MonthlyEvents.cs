using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Events without an end begin anew with each month. What was won in them stays.</summary>
internal static class MonthlyEvents
{
    /// <summary>Their dungeons, from the first step.</summary>
    /// <param name="last">When the player was here before.</param>
    public static void Renew(Call call, long last) =>
        call.Player.Modes.eventDungeons.RemoveAll(record => HasBegunAnew(call, record.eventId, last));

    public static bool HasBegunAnew(Call call, int dungeonId, long since) =>
        call.Data.GetEventData().Exists(row => row.SubId == dungeonId && HasBegunAnew(call, row, since));

    /// <summary>Whether that moment belongs to a month of the event that is over.</summary>
    public static bool HasBegunAnew(Call call, ClientEventData row, long since) =>
        EventMonths.BeginsAnew(row) && ServerCalendar.MonthOf(since) != ServerCalendar.MonthOf(call.Time);
}
