using System.Text.Json;
using Engine;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>What the makers tell all players.</summary>
public sealed partial class ServerDataStore
{
    public ServerMaintenance? GetServerMaintenance() => serverMaintenance;

    public void SetServerMaintenance(ServerMaintenance? maintenance) => serverMaintenance = maintenance;

    public List<ServerNoticeData> GetServerNotices() => serverNotices;

    public void SetServerNotices(List<ServerNoticeData> notices) => serverNotices = notices;

    /// <summary>A notice whose end is known already is a repeated push and keeps its first copy.</summary>
    public void ReceiveNoticeMessage(string message)
    {
        try
        {
            foreach (var notice in RecordJson.Read<ServerNoticeMessage>(message).notices)
                if (noticeMessageDic.TryAdd(notice.endDate, notice)) PlanShowTimes(notice);
        }
        catch (JsonException fault)
        {
            Log.Warning($"A notice of the chat server cannot be read: {fault.Message}");
        }
    }

    /// <summary>By their end, the earliest first.</summary>
    public List<ServerNoticeMessageData> GetNoticeMessageAll() => [.. noticeMessageDic.Values.OrderBy(notice => notice.endDate)];

    public void RemoveNoticeMessages(List<long> endDates) => endDates.ForEach(end => noticeMessageDic.Remove(end));

    /// <summary>Moments that have passed already are never shown.</summary>
    private static void PlanShowTimes(ServerNoticeMessageData notice)
    {
        var end = CodeHelper.ConvertUnixTimeStampToUTCTime(notice.endDate);
        foreach (var minutes in notice.showTimes)
            if (end.AddMinutes(-minutes) >= World.Current.Clock.UtcNow) notice.showTimesMap[minutes] = false;
    }
}
