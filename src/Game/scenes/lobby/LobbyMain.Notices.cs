using Engine;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Announcements, which are kept in an online sheet.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_ShowAnnouncements() => GetGoogleSheetNotice(forceShow: true, null, null);

    /// <param name="forceShow">Else the window opens only once a day.</param>
    public void GetGoogleSheetNotice(bool forceShow, Action? onSuccess, Action? onFailed)
    {
        commonObject.ShowBlockerWindow(true);
        var address = GoogleSpreadSheetLoader.GetURL_GoogleSheetCSV_All(ServerAddresses.Notices, "0");
        GoogleSpreadSheetLoader.Get_GoogleSheetTSV(this, address, useCSV: true, sheet =>
        {
            State.SetServerNotices([.. CSVParser.Read<ServerNoticeData>(new TextAsset("notices", sheet), ",").OrderBy(notice => notice.index)]);
            if (forceShow) ShowServerAnnouncement(forceShow);
            // Before the first greeting it is not too late for them.
            else if (greeting != null) Greet();
            commonObject.ShowBlockerWindow(false);
            onSuccess?.Invoke();
        }, () =>
        {
            commonObject.ShowBlockerWindow(false);
            // A player who has not asked for news is not led out of the game.
            if (forceShow) CodeHelper.ShowUrlPopupPositionSize(ServerAddresses.Community);
            onFailed?.Invoke();
        });
    }

    public void ShowServerAnnouncement(bool forceShow)
    {
        if (State.GetServerNotices().Count == 0) return;
        // Newcomers are welcomed by their first lesson, which it would cover.
        if (!forceShow && !HasBegunFirstBattle()) return;
        var today = World.Clock.UtcNow.ToLocalTime().Date;
        if (!forceShow && Device.LastNoticeTime.Date == today) return;
        if (!forceShow) Device.LastNoticeTime = today;
        windowController.OpenWindowType<UIServerAnnouncementWindow>();
    }
}
