using System.Globalization;
using Engine;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>The offset of server time from UTC, which is 9 hours all year.</summary>
    public static readonly TimeSpan ServerTimeOffset = TimeSpan.FromHours(9);

    private const int EndlessYear = 2090;

    /// <summary>Parses a date in server time and returns it in UTC.</summary>
    public static DateTime StringKSTToUTCDateTime(string? value) => StringDateTime(value) - ServerTimeOffset;

    /// <summary>Parses a date without converting it to another time zone.</summary>
    public static DateTime StringDateTime(string? value)
    {
        if (DateTime.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        throw new FormatException($"\"{value}\" is no date; expected a form such as 2024-01-31 10:00:00.");
    }

    /// <summary>Whether an end date means that something never ends. Tables use a date in the far future for this.</summary>
    public static bool IsEndless(DateTime end) => end.Year >= EndlessYear;

    /// <summary>Whether the current time is between the two dates, inclusive. Both dates must be in UTC.</summary>
    public static bool IsCurrentBetweenTime(DateTime start, DateTime end)
    {
        var now = World.Current.Clock.UtcNow;
        return start <= now && now <= end;
    }
}
