using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>The announcements of the lobby, as an export of the sheet in which an operator would write them.</summary>
internal static class NoticeSheet
{
    private const string RowEnd = "\r\n";

    // Server time.
    private const string Start = "2020-01-01 00:00:00";
    private const string End = "2099-12-31 23:59:59";

    private static readonly string[] columns =
    [
        nameof(ServerNoticeData.Index), nameof(ServerNoticeData.FirstShow), nameof(ServerNoticeData.StartDate), nameof(ServerNoticeData.EndDate),
        .. ColumnsIn("Title"), .. ColumnsIn("Content"),
    ];

    /// <summary>"NoticeTitle_1" with "NoticeContent_1", and so on; the first is the one shown first.</summary>
    public static string Write(ServerTexts texts)
    {
        var notices = Enumerable.Range(1, texts.CountOf("NoticeTitle_")).Select(
            number => new[] { $"{number}", number == 1 ? "1" : "0", Start, End }
                .Concat(Languages(texts.Find($"NoticeTitle_{number}")))
                .Concat(Languages(texts.Find($"NoticeContent_{number}"))));
        return string.Concat(notices.Prepend(columns).Select(cells => string.Join(',', cells) + RowEnd));
    }

    private static string[] ColumnsIn(string name) => [$"{name}_KR", $"{name}_EN", $"{name}_CN_S", $"{name}_CN_T", $"{name}_TH"];

    private static IEnumerable<string> Languages(ClientTextData? text) =>
        new[] { text?.KR, text?.EN, text?.CN_S, text?.CN_T, text?.TH }.Select(cell => Quote(cell ?? ""));

    /// <summary>Cells are quoted only where they must be: a title would show the quotes.</summary>
    private static string Quote(string cell) =>
        cell.AsSpan().ContainsAny(",\"\n") ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
