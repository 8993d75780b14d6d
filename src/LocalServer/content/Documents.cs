using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>The terms of use and the privacy policy, which players have to accept, in Korean and English.</summary>
internal static class Documents
{
    private static readonly Dictionary<string, (string Title, string Text)> keys = new()
    {
        ["terms"] = ("TermOfUseTitle", "TermOfUseText"),
        ["privacy"] = ("PrivatePolicyTitle", "PrivatePolicyText"),
    };

    /// <param name="path">The path of the request, such as "/documents/terms/en".</param>
    public static string? Write(string path, ServerTexts texts)
    {
        if (path.Split('/') is not ["", "documents", var name, var language] || !keys.TryGetValue(name, out var document)) return null;
        var isKorean = language == "ko";
        return WebPage.Write(isKorean ? "ko" : "en", Text(document.Title), $"<p>{Text(document.Text)}</p>");

        string Text(string key) => WebPage.Encode(texts.Get(key, (int)(isKorean ? SystemLanguage.Korean : SystemLanguage.English)));
    }
}
