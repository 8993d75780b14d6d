using System.Text.Json;
using Engine;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about announcements, notices and maintenance periods, which are the same for all players.</summary>
public sealed partial class ServerDataStore
{
    private const int MostNotices = 100;

    /// <summary>The earliest and latest time that a date can represent, as Unix time in ms.</summary>
    private static readonly long FirstTime = DateTimeOffset.MinValue.ToUnixTimeMilliseconds(),
        LastTime = DateTimeOffset.MaxValue.ToUnixTimeMilliseconds();

    public ServerMaintenance? GetServerMaintenance() => serverMaintenance;

    public void SetServerMaintenance(ServerMaintenance? maintenance) => serverMaintenance = maintenance;

    public List<ServerNoticeData> GetServerNotices() => serverNotices;

    public void SetServerNotices(List<ServerNoticeData> notices) => serverNotices = notices;

    /// <summary>Adds the notices from a message of the chat server. Ignores notices with the same end time as a stored notice.</summary>
    public void ReceiveNoticeMessage(string message)
    {
        try
        {
            foreach (var notice in RecordJson.Read<ServerNoticeMessage>(message).notices) KeepNotice(notice);
        }
        catch (JsonException fault)
        {
            Log.Warning($"A notice of the chat server cannot be read: {fault.Message}");
        }
    }

    public bool HasNoticeMessages => noticeMessageDic.Count > 0;

    /// <summary>Returns all notices, sorted by end time, earliest first.</summary>
    public List<ServerNoticeMessageData> GetNoticeMessageAll() => [.. noticeMessageDic.Values.OrderBy(notice => notice.endDate)];

    public void RemoveNoticeMessages(List<long> endDates) => endDates.ForEach(end => noticeMessageDic.Remove(end));

    /// <summary>Adds a notice if its times are valid and there aren't too many notices yet, because the server's data may be faulty.</summary>
    private void KeepNotice(ServerNoticeMessageData? notice)
    {
        if (notice == null || !IsTime(notice.startDate) || !IsTime(notice.endDate) || noticeMessageDic.Count >= MostNotices) return;
        if (noticeMessageDic.TryAdd(notice.endDate, notice)) PlanShowTimes(notice);
    }

    private static bool IsTime(long milliseconds) => milliseconds >= FirstTime && milliseconds <= LastTime;

    /// <summary>Plans when the notice will be shown. Leaves out times that have already passed and times after the notice's end.</summary>
    private static void PlanShowTimes(ServerNoticeMessageData notice)
    {
        var left = CodeHelper.ConvertUnixTimeStampToUTCTime(notice.endDate) - World.Current.Clock.UtcNow;
        foreach (var minutes in notice.showTimes)
            if (minutes >= 0 && TimeSpan.FromMinutes(minutes) <= left) notice.showTimesMap[minutes] = false;
    }
}
