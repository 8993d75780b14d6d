using System.Net;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>The pages that players agree to, in Korean and English.</summary>
internal static class Documents
{
    private static readonly Dictionary<string, (string Title, string Text)> keys = new()
    {
        ["terms"] = ("TermOfUseTitle", "TermOfUseText"),
        ["privacy"] = ("PrivatePolicyTitle", "PrivatePolicyText"),
    };

    /// <param name="path">Such as "/documents/terms/en".</param>
    public static string? Write(string path, ServerTexts texts)
    {
        if (path.Split('/') is not ["", "documents", var name, var language] || !keys.TryGetValue(name, out var document)) return null;
        var title = Text(document.Title);
        return $"""
            <!DOCTYPE html>
            <html lang="{(language == "ko" ? "ko" : "en")}">
            <meta charset="utf-8">
            <title>{title}</title>
            <body style="max-width: 40em; margin: 3em auto; font: 1.2em/1.6 sans-serif; white-space: pre-line">
            <h1>{title}</h1>{Text(document.Text)}
            """;

        string Text(string key) =>
            WebUtility.HtmlEncode(texts.Get(key, (int)(language == "ko" ? SystemLanguage.Korean : SystemLanguage.English)).Replace("\\n", "\n"));
    }
}
