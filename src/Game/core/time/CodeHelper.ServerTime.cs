using Engine;

namespace Karvex.Misc;

/// <summary>Calculations in server time, which is always 9 hours ahead of UTC. Convert other times before you compare them.</summary>
public static partial class CodeHelper
{
    public static DateTime UtcNow => World.Current.Clock.UtcNow;

    public static DateTime GetServerTime() => UtcNow + ServerTimeOffset;

    /// <summary>Converts a server timestamp (Unix time in milliseconds) to a date in UTC.</summary>
    public static DateTime ConvertUnixTimeStampToUTCTime(double unixTimeStamp) => DateTime.UnixEpoch.AddMilliseconds(unixTimeStamp);

    public static DateTime ConvertUnixTimeStampToServerDateTime(long unixTimeStamp) =>
        ConvertUnixTimeStampToUTCTime(unixTimeStamp) + ServerTimeOffset;

    public static DateTime ConvertUnixTimeStampToLocalDateTime(double unixTimeStamp) =>
        ConvertUnixTimeStampToUTCTime(unixTimeStamp).ToLocalTime();

    /// <summary>Whether the server's day has changed since the timestamp.</summary>
    public static bool CheckNextDailyInitTime(long lastInitTimeUnix) => IsOtherDay(lastInitTimeUnix, UtcNow);

    /// <summary>Whether the timestamp is from another day in server time. This can also be a future day, if a clock was wrong.</summary>
    public static bool IsOtherDay(long unixTimeStamp, DateTime utcNow) =>
        ConvertUnixTimeStampToServerDateTime(unixTimeStamp).Date != (utcNow + ServerTimeOffset).Date;

    /// <summary>Returns the next midnight, in server time.</summary>
    public static DateTime GetDailyServerInitTime() => GetServerTime().Date.AddDays(1);

    /// <summary>Returns the end of the weekly modes: Sunday, 23:00 server time. During the last hour of Sunday, it is in the past.</summary>
    public static DateTime GetServerBattleModeAdjustTime() => GetServerBattleModeAdjustTime(GetServerTime());

    public static DateTime GetServerBattleModeAdjustTime(DateTime serverTime) =>
        CreateDayOfWeek(serverTime.Date, (int)DayOfWeek.Sunday).AddHours(23);

    /// <summary>Whether the weekly modes have ended and the new week hasn't begun yet. The weekly modes can't be played during this hour.</summary>
    public static bool IsCounting(DateTime serverTime) => serverTime >= GetServerBattleModeAdjustTime(serverTime);

    /// <summary>Returns the next midnight, or the end of the weekly game modes if that comes first, in server time.</summary>
    public static DateTime GetNextInitTime()
    {
        var (now, midnight, week) = (GetServerTime(), GetDailyServerInitTime(), GetServerBattleModeAdjustTime());
        return now < week && week < midnight ? week : midnight;
    }

    /// <summary>Returns the next date with this day of the week, which can be the given date itself. Sunday is 0.</summary>
    public static DateTime CreateDayOfWeek(DateTime dt, int dayOfWeek) => dt.AddDays((dayOfWeek - (int)dt.DayOfWeek + 7) % 7);
}
