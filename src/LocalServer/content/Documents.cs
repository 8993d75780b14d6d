using Karvex.LocalServer.Storage;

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
    public static string? Write(string path, ServerTexts texts)
    {
        if (path.Split('/') is not ["", "documents", var name, var language] || !keys.TryGetValue(name, out var document)) return null;
        SystemLanguage[] languages = language == "ko" ? [SystemLanguage.Korean] : otherLanguages;
        var first = languages[0];
        var translations = languages.Skip(1).Select(other =>
            $"""<section lang="{PlayerPages.CodeOf(other)}"><h2>{Text(document.Title, other)}</h2>{Paragraph(other)}</section>""");
        return WebPage.Write(PlayerPages.CodeOf(first), Text(document.Title, first), Paragraph(first) + string.Concat(translations));

        string Paragraph(SystemLanguage of) => $"<p>{Text(document.Text, of)}</p>";
        string Text(string key, SystemLanguage of) => WebPage.Encode(texts.Get(key, (int)of));
    }
}
