using Karvex.Data.Client;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns the remaining time as text, in its largest unit, such as "3d left".</summary>
    public static string GetRemainTime(TimeSpan time) =>
        time.TotalMinutes >= 1 ? string.Format(GetText("TimeLeft"), InLargestUnit(time)) : GetText("LessThan1Minute");

    private static string InLargestUnit(TimeSpan time) => time switch
    {
        { TotalDays: >= 1 } => Count((int)time.TotalDays, "Day"),
        { TotalHours: >= 1 } => Count((int)time.TotalHours, "Hour"),
        _ => Count(Math.Max(1, (int)time.TotalMinutes), "Minute"),
    };

    public static string GetCommonRemainTime(TimeSpan time) => time switch
    {
        { TotalDays: >= 1 } => $"{Count(time.Days, "Day")} {Count(time.Hours, "Hour")}",
        { TotalHours: >= 1 } => $"{Count(time.Hours, "Hour")} {Count(time.Minutes, "Minute")} {Count(time.Seconds, "Second")}",
        { TotalMinutes: >= 1 } => $"{Count(time.Minutes, "Minute")} {Count(time.Seconds, "Second")}",
        _ => Count(time.Seconds, "Second"),
    };

    /// <summary>Returns the text that says how long it takes until the results of this week are final.</summary>
    public static string GetWeekEndText()
    {
        var time = CodeHelper.GetServerBattleModeAdjustTime() - CodeHelper.GetServerTime();
        return time < TimeSpan.Zero ? GetText("SettleInProgress") : string.Format(GetText("RemainTimeToAdjustment"), GetCommonRemainTime(time));
    }

    /// <summary>Returns a duration such as "2h 5min", or only the minutes if it is shorter than an hour.</summary>
    public static string GetHourMinuteText(int minutes) =>
        minutes >= 60 ? $"{Count(minutes / 60, "Hour")} {Count(minutes % 60, "Minute")}" : Count(minutes, "Minute");

    public static string GetShopRemainTime(TimeSpan time) => string.Format(GetText("TimeLeft"), GetCommonRemainTime(time));

    /// <summary>Returns the text that says how long ago a player last signed in.</summary>
    public static string GetPassedTime(TimeSpan time) => $"{GetText("LastLogin")} " + time switch
    {
        { TotalHours: >= 24 } => string.Format(GetText("Days_BeforeDesc"), (int)time.TotalDays),
        { TotalMinutes: >= 60 } => string.Format(GetText("Hours_BeforeDesc"), (int)time.TotalHours),
        { TotalSeconds: >= 60 } => string.Format(GetText("Minutes_BeforeDesc"), (int)time.TotalMinutes),
        _ => GetText("1MinutesAgo"),
    };

    /// <param name="lastLoginTime">The time in Unix milliseconds.</param>
    public static string GetLastLoginText(long lastLoginTime) =>
        GetPassedTime(CodeHelper.UtcNow - CodeHelper.ConvertUnixTimeStampToUTCTime(lastLoginTime));

    /// <summary>Returns the text for a period, which may have no end date.</summary>
    public static string GetPeriodText(DateTime start, DateTime end) =>
        CodeHelper.IsEndless(end) ? GetText("Unlimited") : string.Format(GetText("EventPeriodDesc"), WriteDate(start), WriteDate(end));

    /// <summary>Returns the period of an event. For events that restart every month, this is the time until the next restart.</summary>
    public static string GetPeriodText(ClientEventData row)
    {
        if (!EventMonths.RestartsMonthly(row)) return GetPeriodText(row.StartDateTime, row.EndDateTime);
        var now = CodeHelper.GetServerTime();
        return string.Format(GetText("RemainTimeToInit"), InLargestUnit(EventMonths.EndOf(now) - now));
    }

    private static string WriteDate(DateTime time) =>
        string.Format(GetText("DateFormat"), time.Year, time.Month, time.Day, $"{time:HH:mm:ss}");

    private static string Count(int count, string unitKey) => count + GetText(unitKey);
}
