using System.Globalization;
using Engine;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Server time is UTC + 9 hours all year.</summary>
    public static readonly TimeSpan ServerTimeOffset = TimeSpan.FromHours(9);

    private const int EndlessYear = 2090;

    /// <summary>Reads a date written in server time and gives it in UTC.</summary>
    public static DateTime StringKSTToUTCDateTime(string? value) => StringDateTime(value) - ServerTimeOffset;

    /// <summary>Reads a date and keeps it as written.</summary>
    public static DateTime StringDateTime(string? value)
    {
        if (DateTime.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        throw new FormatException($"\"{value}\" is no date; expected a form such as 2024-01-31 10:00:00.");
    }

    /// <summary>Tables write a far date where nothing is meant to end.</summary>
    public static bool IsEndless(DateTime end) => end.Year >= EndlessYear;

    /// <summary>Both ends count. The dates are compared with UTC as they are.</summary>
    public static bool IsCurrentBetweenTime(DateTime start, DateTime end)
    {
        var now = World.Current.Clock.UtcNow;
        return start <= now && now <= end;
    }
}
