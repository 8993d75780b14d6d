using Karvex.Global;

namespace Karvex.Server;

/// <summary>Addresses that belong to an installation, without a "/" at the end. Start options and tests change them.</summary>
public static class ServerAddresses
{
    /// <summary>Until the server list has named others: the servers inside the program.</summary>
    public static string GameServer { get; set; } = "http://127.0.0.1:7350";
    public static string ChatServer { get; set; } = "http://127.0.0.1:7350";

    /// <summary>Version file, server list and content bundles.</summary>
    public static string Content { get; set; } = "http://127.0.0.1:7350";

    /// <summary>The online sheet with the lobby's announcements.</summary>
    public static string Notices { get => field ?? $"{Content}/notices"; set; }

    /// <summary>The page with the same announcements, for when the sheet cannot be read.</summary>
    public static string Community { get => field ?? PageInLanguage("community"); set; }

    /// <summary>Where players of the worldwide server meet; all others meet on <see cref="Community"/>.</summary>
    public static string GlobalCommunity { get => field ?? Community; set; }

    /// <summary>The page where players get the newest version.</summary>
    public static string Store { get => field ?? PageInLanguage("store"); set; }

    /// <summary>The folder of the documents that players agree to; each has a Korean and an English page.</summary>
    public static string Documents { get => field ?? $"{Content}/documents"; set; }

    /// <summary>The page where players redeem codes. It learns the player and the game server from its address.</summary>
    public static string Coupons { get => field ?? $"{Content}/coupons"; set; }

    /// <summary>Where players write for help.</summary>
    public static string SupportMail { get; set; } = "support@karvex.example";

    /// <summary>Independent sites whose answer tells a dead server from a dead network.</summary>
    public static string[] NetworkProbes { get; set; } =
        ["https://www.wikipedia.org", "https://www.kernel.org", "https://www.w3.org"];

    private static string PageInLanguage(string name) => $"{Content}/{name}/{ClientLocalDataStore.Instance.SystemLanguage}";
}
