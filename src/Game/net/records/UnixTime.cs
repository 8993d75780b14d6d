namespace Karvex.Server.Data;

/// <summary>Time stamps of the server are Unix times in milliseconds.</summary>
internal static class UnixTime
{
    private const int ServerHoursAheadOfUtc = 9;

    public static DateTime ToUtc(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static DateTime ToServerTime(long milliseconds) => ToUtc(milliseconds).AddHours(ServerHoursAheadOfUtc);
}
