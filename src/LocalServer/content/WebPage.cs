using System.Net;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Content;

/// <summary>The common frame and style of the server's web pages: paper in front of a night sky.</summary>
internal static class WebPage
{
    private const string Style = """
        body { margin: 0; min-height: 100vh; box-sizing: border-box; padding: 6vh 1.2em;
          color: #3b2a22; font: 1.15em/1.6 "Baloo 2", "Noto Sans", sans-serif;
          background: radial-gradient(circle at 50% 115%, #c2587a 0, #5b3a8c 38%, #1d1a4d 78%) fixed }
        main { max-width: 40em; margin: auto; padding: 1.6em 2.2em 2em; background: linear-gradient(#fdf5e0, #f5e9c8); border: 5px solid #4d3a80;
          border-radius: 1.4em; box-shadow: 0 .5em 0 #2b2059, 0 1.4em 3em #0008 }
        header { max-width: 40em; margin: 0 auto .6em; color: #ffd95e; font-size: 2.4em; font-weight: 800; letter-spacing: .04em; text-align: center;
          text-shadow: 0 .08em 0 #2b2059 }
        h1 { margin: 0 0 .5em; font-size: 1.7em; line-height: 1.2 }
        h2 { margin: 1.4em 0 .2em; color: #6a3fa0; font-size: 1.2em }
        p { margin: 0; white-space: pre-line; text-wrap: pretty }
        nav:not(:empty) { margin: 0 0 .8em }
        a { color: #6a3fa0 }
        :lang(ko) { word-break: keep-all }
        """;

    /// <param name="title">The title, encoded with <see cref="Encode"/>.</param>
    /// <param name="body">The content as HTML.</param>
    public static string Write(ServerTexts texts, SystemLanguage language, string title, string body) => $"""
        <!DOCTYPE html>
        <html lang="{CodeOf(language)}">
        <meta charset="utf-8">
        <meta name="viewport" content="width=device-width">
        <title>{title}</title>
        <style>{Style}</style>
        <header>{Encode(texts.Get("GameName", (int)language))}</header>
        <main><h1>{title}</h1>{body}</main>
        """;

    /// <summary>Converts a string from the text table to HTML. The table writes line breaks as the two characters "\n".</summary>
    public static string Encode(string text) => WebUtility.HtmlEncode(text.Replace("\\n", "\n"));

    /// <summary>Returns the code of a language for a web page, such as "ko".</summary>
    public static string CodeOf(SystemLanguage language) => language switch
    {
        SystemLanguage.Korean => "ko",
        SystemLanguage.Japanese => "ja",
        SystemLanguage.Thai => "th",
        SystemLanguage.Vietnamese => "vi",
        SystemLanguage.ChineseSimplified => "zh-Hans",
        SystemLanguage.ChineseTraditional => "zh-Hant",
        _ => "en",
    };
}
