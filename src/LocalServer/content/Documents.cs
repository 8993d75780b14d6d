using Karvex.Global;
using Karvex.LocalServer.Storage;
using Microsoft.Net.Http.Headers;

namespace Karvex.LocalServer.Content;

/// <summary>
/// The terms of use and the privacy policy, which players have to accept. Each document has a Korean page, and a page with all other languages
/// that players can choose.
/// </summary>
internal static class Documents
{
    private static readonly Dictionary<string, (string Title, string Text)> keys = new()
    {
        ["terms"] = ("TermOfUseTitle", "TermOfUseText"),
        ["privacy"] = ("PrivatePolicyTitle", "PrivatePolicyText"),
    };

    private static readonly SystemLanguage[] otherLanguages =
        [SystemLanguage.English, SystemLanguage.ChineseSimplified, SystemLanguage.ChineseTraditional, SystemLanguage.Thai];

    /// <param name="path">The path of the request, such as "/documents/terms/en".</param>
    /// <param name="accepted">The languages of the reader's browser. A page with several languages begins with the one the reader prefers.</param>
    public static string? Write(string path, IEnumerable<StringWithQualityHeaderValue> accepted, ServerTexts texts)
    {
        if (path.Split('/') is not ["", "documents", var name, var page] || !keys.TryGetValue(name, out var document)) return null;
        var first = page == "ko" ? SystemLanguage.Korean : Choose(accepted);
        SystemLanguage[] others = page == "ko" ? [] : [.. otherLanguages.Where(one => one != first)];
        var links = string.Join(" · ", others.Select(other => $"""<a href="#{Code(other)}" lang="{Code(other)}">{Title(other)}</a>"""));
        var translations = string.Concat(others.Select(other =>
            $"""<section id="{Code(other)}" lang="{Code(other)}"><h2>{Title(other)}</h2>{Paragraph(other)}</section>"""));
        return WebPage.Write(texts, first, Title(first), $"<nav>{links}</nav>{Paragraph(first)}{translations}");

        string Title(SystemLanguage language) => Text(document.Title, language);
        string Paragraph(SystemLanguage language) => $"<p>{Text(document.Text, language)}</p>";
        string Text(string key, SystemLanguage language) => WebPage.Encode(texts.Get(key, (int)language));
    }

    private static string Code(SystemLanguage language) => WebPage.CodeOf(language);

    private static SystemLanguage Choose(IEnumerable<StringWithQualityHeaderValue> accepted) =>
        accepted.OrderByDescending(static one => one.Quality ?? 1).Select(static one => Read(one.Value.ToString())).OfType<SystemLanguage>()
            .FirstOrDefault(SystemLanguage.English);

    /// <param name="code">A language code from a browser, such as "zh-TW".</param>
    private static SystemLanguage? Read(string code) => code.Split('-')[0].ToLowerInvariant() switch
    {
        "en" => SystemLanguage.English,
        "th" => SystemLanguage.Thai,
        "zh" => DeviceLanguage.IsTraditionalChinese(code) ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        _ => null,
    };
}
