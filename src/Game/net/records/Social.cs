using Karvex.Misc;

namespace Karvex.Server.Data;

public class ServerFriendInfo
{
    public long sendFriendshipPointTime; // When the player last sent points to this friend, as Unix time in ms.
    public int guildId;
    public long lastLoginTime; // Unix time in ms.
    public int aideCharacterId;
    public ulong id;
    public string greeting = "";
    public string nickName = "";
    public string guildName = "";
    public string emblemInfo = ""; // The emblem's pattern id and background id, separated by "@".
    public int todayFriendshipPoint;
    public int profileSkinId;
    public int profilePortraitId;
}

public class ServerChatBlockUser
{
    public ulong blockId;
    public string nickname = "";
    public int profilePortraitId;
}

public class ServerMailData
{
    public int id;
    public int accountId;
    public string titleNameKeys = ""; // The text key of the title, or the title itself. Support teams send "Mail_Support": see docs/support.md.
    public long sendTime; // Unix time in ms.
    public long expireTime; // Unix time in ms.
    public int rewardType; // RewardType
    public int rewardId;
    public int rewardCount;
    public bool deleted;
    public bool permanent;
    public int isPaid;

    /// <summary>Whether the mail can still be claimed.</summary>
    public bool IsOpen(DateTime utcNow) => permanent || CodeHelper.ConvertUnixTimeStampToUTCTime(expireTime) > utcNow;
}
