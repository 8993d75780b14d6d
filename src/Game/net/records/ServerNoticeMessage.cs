using System.Text.Json.Serialization;

namespace Karvex.Server.Data;

/// <summary>What one "notice" event of the chat server carries.</summary>
public class ServerNoticeMessage
{
    public List<ServerNoticeMessageData> notices = [];
}

public class ServerNoticeMessageData
{
    public int id;
    public int serverId;
    public int location;
    public long startDate; // Unix ms.
    public long endDate; // Unix ms.
    public int repeatPeriod; // Minutes between two showings of a notice without show times; 0 shows it once.
    public int baseLang;
    public string languages = ""; // A text key, or the text itself.
    public int activated; // 0 drops the notice.
    public string adminId = "";
    public long regTime;
    public List<int> showTimes = []; // Minutes before the end.

    // Kept by the client.
    [JsonIgnore] public DateTime? lastShowTime;
    [JsonIgnore] public Dictionary<int, bool> showTimesMap = []; // Whether the notice was shown at that minute.
}
