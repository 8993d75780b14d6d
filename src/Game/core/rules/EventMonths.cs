using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>An event for which its table sets no end begins anew with each month of the server.</summary>
public static class EventMonths
{
    public static bool BeginsAnew(ClientEventData row) => CodeHelper.IsEndless(row.EndDateTime);

    /// <summary>The first day of the next month, in server time like the argument.</summary>
    public static DateTime EndOf(DateTime serverTime) => serverTime.Date.AddDays(1 - serverTime.Day).AddMonths(1);
}
