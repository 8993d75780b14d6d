using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Reads the announcements from an online spreadsheet and shows them.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_ShowAnnouncements() => GetGoogleSheetNotice(forceShow: true, null, null);

    /// <param name="forceShow">Whether the player has asked for the announcements. Otherwise, the window opens only once a day.</param>
    public void GetGoogleSheetNotice(bool forceShow, Action? onSuccess, Action? onFailed)
    {
        commonObject.ShowBlockerWindow(true);
        var address = GoogleSpreadSheetLoader.GetURL_GoogleSheetCSV_All(ServerAddresses.Notices, "0");
        GoogleSpreadSheetLoader.Get_GoogleSheetTSV(this, address, useCSV: true, sheet =>
        {
            State.SetServerNotices([.. CSVParser.Read<ServerNoticeData>(new TextAsset("notices", sheet), ",").OrderBy(notice => notice.index)]);
            if (forceShow) ShowServerAnnouncement(forceShow);
            // If the greeting of the player has already begun, restart it, so that it shows the announcements.
            else if (greeting != null) Greet();
            commonObject.ShowBlockerWindow(false);
            onSuccess?.Invoke();
        }, () =>
        {
            commonObject.ShowBlockerWindow(false);
            // If the player has asked for the announcements, open the community page instead, which contains them as well.
            if (forceShow) CodeHelper.ShowUrlPopupPositionSize(ServerAddresses.Community);
            onFailed?.Invoke();
        });
    }

    public void ShowServerAnnouncement(bool forceShow)
    {
        if (State.GetServerNotices().Count == 0) return;
        // Don't open the window automatically until the player has finished the first tutorial.
        if (!forceShow && !HasBegunFirstBattle()) return;
        var today = World.Clock.UtcNow.ToLocalTime().Date;
        if (!forceShow && Device.LastNoticeTime.Date == today) return;
        if (!forceShow) Device.LastNoticeTime = today;
        windowController.OpenWindowType<UIServerAnnouncementWindow>();
    }
}
