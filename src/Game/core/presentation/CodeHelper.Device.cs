using Engine;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Shows a web page; an address that is not safe is refused with a log line.</summary>
    public static void ShowUrlPopupPositionSize(string url) => World.Current.Service<Browser>().Open(url);

    /// <summary>The terms of use or the privacy policy.</summary>
    public static void ShowDocument(TermOfUseType type)
    {
        var language = ClientLocalDataStore.Instance.SystemLanguage == SystemLanguage.Korean ? "ko" : "en";
        ShowUrlPopupPositionSize($"{ServerAddresses.Documents}/{(type == TermOfUseType.TermOfUse ? "terms" : "privacy")}/{language}");
    }

    /// <summary>To the newest version; this one serves nobody any more.</summary>
    public static void GoToStore()
    {
        ShowUrlPopupPositionSize(ServerAddresses.Store);
        World.Current.Service<Application>().Quit();
    }

    public static void CopyToClipBoard(string str) => World.Current.Service<Input>().Clipboard.Text = str;

    /// <summary>Empty while no server is known.</summary>
    public static string GetCurrentServerIpAddress() => ClientLocalDataStore.Instance.GetCurrentServerInfo()?.gameserver ?? "";

    public static bool CheckLastSelectedServerType(string serverType) =>
        ClientLocalDataStore.Instance.LastSelectedServerType.Equals(serverType, StringComparison.OrdinalIgnoreCase);
}
