using Engine;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Opens a web page. An unsafe address is refused and logged.</summary>
    public static void ShowUrlPopupPositionSize(string url) => World.Current.Service<Browser>().Open(url);

    /// <summary>Opens the terms of use or the privacy policy.</summary>
    public static void ShowDocument(TermOfUseType type)
    {
        var language = ClientLocalDataStore.Instance.SystemLanguage == SystemLanguage.Korean ? "ko" : "en";
        ShowUrlPopupPositionSize($"{ServerAddresses.Documents}/{(type == TermOfUseType.TermOfUse ? "terms" : "privacy")}/{language}");
    }

    /// <summary>Opens the store page with the newest version and quits, because the server no longer supports this version.</summary>
    public static void GoToStore()
    {
        ShowUrlPopupPositionSize(ServerAddresses.Store);
        World.Current.Service<Application>().Quit();
    }

    public static void CopyToClipBoard(string str) => World.Current.Service<Input>().Clipboard.Text = str;

    /// <summary>Returns the address of the current server, or an empty string if no server is known yet.</summary>
    public static string GetCurrentServerIpAddress() => ClientLocalDataStore.Instance.GetCurrentServerInfo()?.gameserver ?? "";

    public static bool CheckLastSelectedServerType(string serverType) =>
        ClientLocalDataStore.Instance.LastSelectedServerType.Equals(serverType, StringComparison.OrdinalIgnoreCase);
}
