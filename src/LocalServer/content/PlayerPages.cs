using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>The web pages that the game opens in the browser, in the player's language.</summary>
internal static class PlayerPages
{
    /// <param name="path">The path of the request, such as "/community/Korean".</param>
    public static string? Write(string path, ServerTexts texts)
    {
        if (path.Split('/') is not ["", var name, var word] || !Enum.TryParse<SystemLanguage>(word, out var language)) return null;
        return name switch
        {
            "community" => Page("Community", News()),
            "store" => Page("StorePageTitle",
                $"<p>{Text("StorePageDesc")}</p><h2>{string.Format(Text("VersionDesc"), ContentHost.ClientVersion)}</h2>"),
            _ => null,
        };

        string Page(string title, string body) => WebPage.Write(texts, language, Text(title), body);

        string News() => string.Concat(Enumerable.Range(1, texts.CountOf("NoticeTitle_")).Select(
            number => $"<h2>{Text($"NoticeTitle_{number}")}</h2><p>{Text($"NoticeContent_{number}")}</p>"));

        string Text(string key) => WebPage.Encode(texts.Get(key, (int)language));
    }
}
