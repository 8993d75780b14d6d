using System.Text.Json;
using Engine;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>What the makers tell all players.</summary>
public sealed partial class ServerDataStore
{
    private const int MostNotices = 100;

    /// <summary>Unix ms of the first and the last moment that a date can hold.</summary>
    private static readonly long FirstTime = DateTimeOffset.MinValue.ToUnixTimeMilliseconds(),
        LastTime = DateTimeOffset.MaxValue.ToUnixTimeMilliseconds();

    public ServerMaintenance? GetServerMaintenance() => serverMaintenance;

    public void SetServerMaintenance(ServerMaintenance? maintenance) => serverMaintenance = maintenance;

    public List<ServerNoticeData> GetServerNotices() => serverNotices;

    public void SetServerNotices(List<ServerNoticeData> notices) => serverNotices = notices;

    /// <summary>A notice whose end is known already is a repeated push and keeps its first copy.</summary>
    public void ReceiveNoticeMessage(string message)
    {
        try
        {
            foreach (var notice in RecordJson.Read<ServerNoticeMessage>(message).notices) Hold(notice);
        }
        catch (JsonException fault)
        {
            Log.Warning($"A notice of the chat server cannot be read: {fault.Message}");
        }
    }

    public bool HasNoticeMessages => noticeMessageDic.Count > 0;

    /// <summary>Sorted by their end, the earliest first.</summary>
    public List<ServerNoticeMessageData> GetNoticeMessageAll() => [.. noticeMessageDic.Values.OrderBy(notice => notice.endDate)];

    public void RemoveNoticeMessages(List<long> endDates) => endDates.ForEach(end => noticeMessageDic.Remove(end));

    /// <summary>The message comes from outside: what no clock can show is left out, and so is what would fill the memory.</summary>
    private void Hold(ServerNoticeMessageData? notice)
    {
        if (notice == null || !IsTime(notice.startDate) || !IsTime(notice.endDate) || noticeMessageDic.Count >= MostNotices) return;
        if (noticeMessageDic.TryAdd(notice.endDate, notice)) PlanShowTimes(notice);
    }

    private static bool IsTime(long milliseconds) => milliseconds >= FirstTime && milliseconds <= LastTime;

    /// <summary>Moments that have passed already, or come after the end, are never shown.</summary>
    private static void PlanShowTimes(ServerNoticeMessageData notice)
    {
        var left = CodeHelper.ConvertUnixTimeStampToUTCTime(notice.endDate) - World.Current.Clock.UtcNow;
        foreach (var minutes in notice.showTimes)
            if (minutes >= 0 && TimeSpan.FromMinutes(minutes) <= left) notice.showTimesMap[minutes] = false;
    }
}
