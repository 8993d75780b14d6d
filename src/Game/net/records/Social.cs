using Karvex.Misc;

namespace Karvex.Server.Data;

public class ServerFriendInfo
{
    public long sendFriendshipPointTime; // When the player last sent this one points, Unix ms.
    public int guildId;
    public long lastLoginTime; // Unix ms.
    public int aideCharacterId;
    public ulong id;
    public string greeting = "";
    public string nickName = "";
    public string guildName = "";
    public string emblemInfo = ""; // Pattern and background emblem ids joined with "@".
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
    public string titleNameKeys = ""; // Text key of the title.
    public long sendTime; // Unix ms.
    public long expireTime; // Unix ms.
    public int rewardType; // RewardType
    public int rewardId;
    public int rewardCount;
    public bool deleted;
    public bool permanent;
    public int isPaid;

    /// <summary>Whether it can still be collected.</summary>
    public bool IsOpen(DateTime utcNow) => permanent || CodeHelper.ConvertUnixTimeStampToUTCTime(expireTime) > utcNow;
}
