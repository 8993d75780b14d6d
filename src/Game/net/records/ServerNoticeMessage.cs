using System.Text.Json.Serialization;

namespace Karvex.Server.Data;

/// <summary>The content of a "notice" event from the chat server.</summary>
public class ServerNoticeMessage
{
    public List<ServerNoticeMessageData> notices = [];
}

public class ServerNoticeMessageData
{
    public int id;
    public int serverId;
    public int location;
    public long startDate; // Unix time in ms.
    public long endDate; // Unix time in ms.
    public int repeatPeriod; // Minutes until the notice is shown again, or 0 to show it once. Unused if there are show times.
    public int baseLang;
    public string languages = ""; // A text key, or the text itself.
    public int activated; // If 0, the notice is removed.
    public string adminId = "";
    public long regTime;
    public List<int> showTimes = []; // Minutes before the end at which the notice is shown.

    // Used only by the client, and not part of the message.
    [JsonIgnore] public DateTime? lastShowTime;
    [JsonIgnore] public Dictionary<int, bool> showTimesMap = []; // Whether the notice has been shown, for each of the show times.
}
