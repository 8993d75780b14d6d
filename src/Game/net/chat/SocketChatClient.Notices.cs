using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server;

/// <summary>Shows the timed notices that are kept in <see cref="ServerDataStore"/>.</summary>
public sealed partial class SocketChatClient
{
    /// <summary>Checks the notices every second. Uses real time, so that notices also appear while a battle is paused.</summary>
    private IEnumerator<Wait> WatchNotices()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            CheckNoticeMessagePush();
        }
    }

    public void CheckNoticeMessagePush()
    {
        if (!Store.HasNoticeMessages) return;
        var now = World.Clock.UtcNow;
        var over = new List<long>();
        foreach (var notice in Store.GetNoticeMessageAll())
        {
            var start = CodeHelper.ConvertUnixTimeStampToUTCTime(notice.startDate);
            var end = CodeHelper.ConvertUnixTimeStampToUTCTime(notice.endDate);
            if (notice.activated > 0 && start <= now && now <= end) Show(notice, now, end);
            if (notice.activated == 0 || now > end) over.Add(notice.endDate);
        }

        Store.RemoveNoticeMessages(over);
    }

    private void Show(ServerNoticeMessageData notice, DateTime now, DateTime end)
    {
        if (notice.showTimes.Count > 0) ShowDue(notice, now, end);
        else if (notice.lastShowTime is not { } last
            || notice.repeatPeriod > 0 && now - last >= TimeSpan.FromMinutes(notice.repeatPeriod))
        {
            notice.lastShowTime = now;
            onReceiveNoticeMessage?.Invoke(TextManagerExtension.GetText(notice.languages));
        }
    }

    private void ShowDue(ServerNoticeMessageData notice, DateTime now, DateTime end)
    {
        foreach (var minutes in notice.showTimes.OrderDescending())
        {
            if (!notice.showTimesMap.TryGetValue(minutes, out var isShown) || isShown || end.AddMinutes(-minutes) > now) continue;
            notice.showTimesMap[minutes] = true;
            onReceiveNoticeMessage?.Invoke(Format(TextManagerExtension.GetText(notice.languages), minutes, end.ToLocalTime()));
        }
    }

    /// <summary>Inserts the remaining minutes and the end time into the notice's text.</summary>
    private static string Format(string pattern, int minutes, DateTime end)
    {
        try
        {
            return string.Format(pattern, minutes, end);
        }
        catch (FormatException)
        {
            // The text comes from the server, so it may not be a valid format string.
            return pattern;
        }
    }
}
