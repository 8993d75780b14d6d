namespace Karvex.LocalServer.Rules;

/// <summary>Days, weeks and months in server time, which is UTC+9. Weeks start on Monday.</summary>
internal static class ServerCalendar
{
    public static long Stamp(DateTime utc) => new DateTimeOffset(DateTime.SpecifyKind(utc, DateTimeKind.Utc)).ToUnixTimeMilliseconds();

    public static DateTime DayOf(long stamp) => CodeHelper.ConvertUnixTimeStampToServerDateTime(stamp).Date;

    public static DateTime WeekOf(long stamp)
    {
        var day = DayOf(stamp);
        return day.AddDays(-(((int)day.DayOfWeek + 6) % 7));
    }

    public static long EndOfWeek(long stamp) => Stamp(WeekOf(stamp).AddDays(7) - CodeHelper.ServerTimeOffset);

    public static DateTime MonthOf(long stamp)
    {
        var day = DayOf(stamp);
        return day.AddDays(1 - day.Day);
    }

    /// <summary>Whether the time is in the last hour of a week, when the results are counted.</summary>
    public static bool IsCounting(long stamp) => CodeHelper.IsCounting(CodeHelper.ConvertUnixTimeStampToServerDateTime(stamp));

    /// <summary>
    /// Returns the Monday that identifies a week of the trial and the alchemist's dungeon. Such a week begins an hour early, on Sunday at 23:00.
    /// </summary>
    public static DateTime ModeWeekOf(long stamp) => IsCounting(stamp) ? WeekOf(stamp).AddDays(7) : WeekOf(stamp);

    /// <summary>Whether the current time is within a period whose start and end are in server time.</summary>
    public static bool IsWithin(DateTime start, DateTime end, DateTime utcNow) =>
        start <= utcNow + CodeHelper.ServerTimeOffset && utcNow + CodeHelper.ServerTimeOffset < end;
}
