using System.Globalization;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Chat;

/// <summary>A row of "notices.csv": a notice's text in all languages, and when it is shown. Dates are in server time.</summary>
internal sealed class TimedNotice : TextData
{
    public string Start { set => StartTime = CodeHelper.StringKSTToUTCDateTime(value); }
    public DateTime StartTime { get; private set; } // UTC, like EndTime.

    public string End { set => EndTime = CodeHelper.StringKSTToUTCDateTime(value); }
    public DateTime EndTime { get; private set; }

    public string Every { set => Interval = value.Length == 0 ? 0 : int.Parse(value, NumberStyles.Integer, CultureInfo.InvariantCulture); }

    /// <summary>The interval at which the notice is repeated, in minutes. If 0, the notice is shown once.</summary>
    public int Interval { get; private set; }

    /// <summary>
    /// How many minutes before <see cref="EndTime"/> the notice is shown, such as "30@10@5". The text can contain the remaining minutes as {0}.
    /// </summary>
    /// <remarks>If set, the notice isn't shown at other times.</remarks>
    public string Before { set => MinutesBefore = CodeHelper.SplitStringToListInt(value, '@'); }
    public List<int> MinutesBefore { get; private set; } = [];

    /// <summary>Returns the notice in the given language.</summary>
    /// <param name="place">
    /// The index of the notice. It is added to the end time to make the end time unique, because clients identify notices by their end time.
    /// </param>
    public ServerNoticeMessageData In(int language, int place) => new()
    {
        id = place,
        startDate = ServerCalendar.Stamp(StartTime),
        endDate = ServerCalendar.Stamp(EndTime) + place,
        repeatPeriod = Interval,
        showTimes = MinutesBefore,
        activated = 1,
        languages = In((SystemLanguage)language) is { Length: > 0 } text ? text : EN ?? "",
    };
}
