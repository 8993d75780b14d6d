using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>Rules for events without an end date. Such events restart at the beginning of each month, in server time.</summary>
public static class EventMonths
{
    public static bool RestartsMonthly(ClientEventData row) => CodeHelper.IsEndless(row.EndDateTime);

    /// <summary>Returns the first day of the next month. Argument and result are in server time.</summary>
    public static DateTime EndOf(DateTime serverTime) => serverTime.Date.AddDays(1 - serverTime.Day).AddMonths(1);
}
