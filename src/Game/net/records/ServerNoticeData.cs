using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Server.Data;

/// <summary>
/// An announcement in the lobby, loaded from an online spreadsheet. The columns of the spreadsheet are named after these properties.
/// </summary>
public class ServerNoticeData
{
    public int index;
    public int firstShow;

    // The start and end in server time. With the default values, `IsShow` returns false until both dates have been read.
    public DateTime startDate = DateTime.MaxValue;
    public DateTime endDate;

    public string title_KR = "", title_EN = "", title_CN_S = "", title_CN_T = "", title_TH = "";
    public string content_KR = "", content_EN = "", content_CN_S = "", content_CN_T = "", content_TH = "";

    public int Index { get => index; set => index = value; }
    public int FirstShow { get => firstShow; set => firstShow = value; }
    public string StartDate { set => startDate = CodeHelper.StringDateTime(value); }
    public string EndDate { set => endDate = CodeHelper.StringDateTime(value); }
    public string Title_KR { get => title_KR; set => title_KR = value; }
    public string Title_EN { get => title_EN; set => title_EN = value; }
    public string Title_CN_S { get => title_CN_S; set => title_CN_S = value; }
    public string Title_CN_T { get => title_CN_T; set => title_CN_T = value; }
    public string Title_TH { get => title_TH; set => title_TH = value; }
    public string Content_KR { get => content_KR; set => content_KR = value; }
    public string Content_EN { get => content_EN; set => content_EN = value; }
    public string Content_CN_S { get => content_CN_S; set => content_CN_S = value; }
    public string Content_CN_T { get => content_CN_T; set => content_CN_T = value; }
    public string Content_TH { get => content_TH; set => content_TH = value; }

    public bool IsShow()
    {
        var now = CodeHelper.GetServerTime();
        return startDate < now && now < endDate;
    }

    /// <summary>Returns the title in the player's language, or else in English or Korean.</summary>
    public string GetTitle() => WithoutQuotes(FirstFilled(GetTitleInternal(Language), title_EN, title_KR));

    /// <summary>Returns the text in the player's language, or else in English or Korean.</summary>
    public string GetContent() => WithoutQuotes(FirstFilled(GetContentInternal(Language), content_EN, content_KR));

    public string GetTitleInternal(SystemLanguage language) => language switch
    {
        SystemLanguage.Korean => title_KR,
        SystemLanguage.Thai => title_TH,
        SystemLanguage.ChineseSimplified => title_CN_S,
        SystemLanguage.ChineseTraditional => title_CN_T,
        _ => title_EN,
    };

    public string GetContentInternal(SystemLanguage language) => language switch
    {
        SystemLanguage.Korean => content_KR,
        SystemLanguage.Thai => content_TH,
        SystemLanguage.ChineseSimplified => content_CN_S,
        SystemLanguage.ChineseTraditional => content_CN_T,
        _ => content_EN,
    };

    private static SystemLanguage Language => ClientLocalDataStore.Instance.SystemLanguage;

    private static string FirstFilled(string first, string second, string last) =>
        first.Length > 0 ? first : second.Length > 0 ? second : last;

    /// <summary>Removes the quotation marks that the spreadsheet adds to some cells, for example to those with commas or line breaks.</summary>
    private static string WithoutQuotes(string cell) => cell.Length >= 2 && cell[0] == '"' && cell[^1] == '"' ? cell[1..^1] : cell;
}
