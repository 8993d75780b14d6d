using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>Writes the announcements for the lobby in the format of a spreadsheet export (CSV).</summary>
internal static class NoticeSheet
{
    private const string RowEnd = "\r\n";

    // The period in which the announcements are shown, in server time.
    private const string Start = "2020-01-01 00:00:00";
    private const string End = "2099-12-31 23:59:59";

    /// <summary>The announcement that the client shows first. It must suit all players, because the window opens once a day.</summary>
    private const int FirstShown = 2;

    private static readonly string[] columns =
    [
        nameof(ServerNoticeData.Index), nameof(ServerNoticeData.FirstShow), nameof(ServerNoticeData.StartDate), nameof(ServerNoticeData.EndDate),
        .. ColumnsIn("Title"), .. ColumnsIn("Content"),
    ];

    /// <summary>Writes a table row for each announcement.</summary>
    public static string Write(ServerTexts texts)
    {
        var notices = Enumerable.Range(1, texts.CountOf("NoticeTitle_")).Select(
            number => new[] { $"{number}", number == FirstShown ? "1" : "0", Start, End }
                .Concat(Languages(texts.Find($"NoticeTitle_{number}")))
                .Concat(Languages(texts.Find($"NoticeContent_{number}"))));
        return string.Concat(notices.Prepend(columns).Select(cells => string.Join(',', cells) + RowEnd));
    }

    private static string[] ColumnsIn(string name) => [$"{name}_KR", $"{name}_EN", $"{name}_CN_S", $"{name}_CN_T", $"{name}_TH"];

    private static IEnumerable<string> Languages(ClientTextData? text) =>
        new[] { text?.KR, text?.EN, text?.CN_S, text?.CN_T, text?.TH }.Select(cell => Quote(cell ?? ""));

    /// <summary>Quotes a value only if CSV requires it, because the client would show the quotes around an announcement's title.</summary>
    private static string Quote(string cell) =>
        cell.AsSpan().ContainsAny(",\"\n") ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
