using Engine;

namespace Karvex.Misc;

/// <summary>A server time is the wall clock of the servers; it is compared as it stands, never converted unasked.</summary>
public static partial class CodeHelper
{
    public static DateTime UtcNow => World.Current.Clock.UtcNow;

    public static DateTime GetServerTime() => UtcNow + ServerTimeOffset;

    /// <summary>Time stamps of the server are milliseconds since 1970 in UTC.</summary>
    public static DateTime ConvertUnixTimeStampToUTCTime(double unixTimeStamp) => DateTime.UnixEpoch.AddMilliseconds(unixTimeStamp);

    public static DateTime ConvertUnixTimeStampToServerDateTime(long unixTimeStamp) =>
        ConvertUnixTimeStampToUTCTime(unixTimeStamp) + ServerTimeOffset;

    public static DateTime ConvertUnixTimeStampToLocalDateTime(double unixTimeStamp) =>
        ConvertUnixTimeStampToUTCTime(unixTimeStamp).ToLocalTime();

    /// <summary>Whether the day of the server has changed since the stamp.</summary>
    public static bool CheckNextDailyInitTime(long lastInitTimeUnix) => IsOtherDay(lastInitTimeUnix, UtcNow);

    /// <summary>A later day counts too: a clock that was ahead has written it, and nobody should wait for it.</summary>
    public static bool IsOtherDay(long unixTimeStamp, DateTime utcNow) =>
        ConvertUnixTimeStampToServerDateTime(unixTimeStamp).Date != (utcNow + ServerTimeOffset).Date;

    /// <summary>The coming midnight, in server time.</summary>
    public static DateTime GetDailyServerInitTime() => GetServerTime().Date.AddDays(1);

    /// <summary>Weekly modes end on Sunday at 23:00 server time; in the hour after it that is already past.</summary>
    public static DateTime GetServerBattleModeAdjustTime() => GetServerBattleModeAdjustTime(GetServerTime());

    public static DateTime GetServerBattleModeAdjustTime(DateTime serverTime) =>
        CreateDayOfWeek(serverTime.Date, (int)DayOfWeek.Sunday).AddHours(23);

    /// <summary>From then to the end of the week nobody duels or raids, and the weekly modes are made ready.</summary>
    public static bool IsCounting(DateTime serverTime) => serverTime >= GetServerBattleModeAdjustTime(serverTime);

    /// <summary>When the next thing begins anew by itself, in server time.</summary>
    public static DateTime GetNextInitTime()
    {
        var (now, midnight, week) = (GetServerTime(), GetDailyServerInitTime(), GetServerBattleModeAdjustTime());
        return now < week && week < midnight ? week : midnight;
    }

    /// <summary>The next such day of the week, the given one included. Sunday is 0.</summary>
    public static DateTime CreateDayOfWeek(DateTime dt, int dayOfWeek) => dt.AddDays((dayOfWeek - (int)dt.DayOfWeek + 7) % 7);
}
