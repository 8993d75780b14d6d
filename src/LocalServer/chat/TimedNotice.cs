using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Chat;

/// <summary>A row of the operator's table of notices: when it shows, and its text in every language. Dates are in server time.</summary>
internal sealed class TimedNotice : TextData
{
    public string Start { set => StartTime = CodeHelper.StringKSTToUTCDateTime(value); }
    public DateTime StartTime { get; private set; } // UTC, as the end.

    public string End { set => EndTime = CodeHelper.StringKSTToUTCDateTime(value); }
    public DateTime EndTime { get; private set; }

    /// <summary>Minutes between two showings; without any it shows once.</summary>
    public int Every { get; set; }

    /// <summary>Minutes before the end at which it shows instead, such as "30@10@5"; the text may name them as {0}.</summary>
    public string Before { set => MinutesBefore = CodeHelper.SplitStringToListInt(value, '@'); }
    public List<int> MinutesBefore { get; private set; } = [];

    /// <param name="place">Clients tell notices apart by their end.</param>
    public ServerNoticeMessageData In(int language, int place) => new()
    {
        id = place,
        startDate = ServerCalendar.Stamp(StartTime),
        endDate = ServerCalendar.Stamp(EndTime) + place,
        repeatPeriod = Every,
        showTimes = MinutesBefore,
        activated = 1,
        languages = In((SystemLanguage)language) is { Length: > 0 } text ? text : EN ?? "",
    };
}
