using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>Writes the announcements for the lobby in the format of a spreadsheet export (CSV).</summary>
internal static class NoticeSheet
{
    private const string RowEnd = "\r\n";

    // The period in which the announcements are shown, in server time.
    private const string Start = "2020-01-01 00:00:00";
    private const string End = "2099-12-31 23:59:59";

    private static readonly string[] columns =
    [
        nameof(ServerNoticeData.Index), nameof(ServerNoticeData.FirstShow), nameof(ServerNoticeData.StartDate), nameof(ServerNoticeData.EndDate),
        .. ColumnsIn("Title"), .. ColumnsIn("Content"),
    ];

    /// <summary>Writes a table row for each announcement. The client opens the window with the last one, because it is the latest.</summary>
    public static string Write(ServerTexts texts)
    {
        var last = texts.CountOf("NoticeTitle_");
        var notices = Enumerable.Range(1, last).Select(
            number => new[] { $"{number}", number == last ? "1" : "0", Start, End }
                .Concat(Languages(texts.Find($"NoticeTitle_{number}")))
                .Concat(Languages(texts.Find($"NoticeContent_{number}"))));
        return string.Concat(notices.Prepend(columns).Select(cells => string.Join(',', cells) + RowEnd));
    }

    private static string[] ColumnsIn(string name) => [$"{name}_KR", $"{name}_EN", $"{name}_CN_S", $"{name}_CN_T", $"{name}_TH"];

    private static IEnumerable<string> Languages(ClientTextData? text) =>
        new[] { text?.KR, text?.EN, text?.CN_S, text?.CN_T, text?.TH }.Select(cell => Quote(cell ?? ""));

    /// <summary>Quotes a value if CSV requires it.</summary>
    private static string Quote(string cell) =>
        cell.AsSpan().ContainsAny(",\"\n") ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
