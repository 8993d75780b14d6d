using Karvex.Global;

namespace Karvex.Server;

/// <summary>The addresses of servers and web pages, without a trailing "/". Command-line options and tests can replace them.</summary>
public static class ServerAddresses
{
    /// <summary>The game server's address until the server list has been downloaded. By default, the server runs inside the program.</summary>
    public static string GameServer { get; set; } = "http://127.0.0.1:7350";
    public static string ChatServer { get; set; } = "http://127.0.0.1:7350";

    /// <summary>The address of the content host, which serves the version file, the server list and the content bundles.</summary>
    public static string Content { get; set; } = "http://127.0.0.1:7350";

    /// <summary>The address of the online spreadsheet (CSV) with the lobby's announcements.</summary>
    public static string Notices { get => field ?? $"{Content}/notices"; set; }

    /// <summary>The address of the community page, which also contains the announcements.</summary>
    public static string Community { get => field ?? PageInLanguage("community"); set; }

    /// <summary>
    /// The address of the community page for players of the global server. Players of all other servers use <see cref="Community"/>.
    /// </summary>
    public static string GlobalCommunity { get => field ?? Community; set; }

    /// <summary>The address of the page where players get the newest version.</summary>
    public static string Store { get => field ?? PageInLanguage("store"); set; }

    /// <summary>
    /// The address of the documents that players must agree to. Each document has a Korean page, and a page for players of all other languages.
    /// </summary>
    public static string Documents { get => field ?? $"{Content}/documents"; set; }

    /// <summary>The address of the page for coupon codes. The player's id and the game server are appended to it.</summary>
    public static string Coupons { get => field ?? $"{Content}/coupons"; set; }

    /// <summary>The e-mail address of the support team.</summary>
    public static string SupportMail { get; set; } = "support@karvex.example";

    /// <summary>
    /// Independent websites that are queried after a failed request. If one responds, the game server is at fault and not the network.
    /// </summary>
    public static string[] NetworkProbes { get; set; } =
        ["https://www.wikipedia.org", "https://www.kernel.org", "https://www.w3.org"];

    private static string PageInLanguage(string name) => $"{Content}/{name}/{ClientLocalDataStore.Instance.SystemLanguage}";
}
