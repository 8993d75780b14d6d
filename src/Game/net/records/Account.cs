using Karvex.Misc;

namespace Karvex.Server.Data;

public class ServerAccount
{
    public ulong id;
    public string nickName = "";
    public int accountTitleId;
    public int exp; // Determines the account level.
    public int gold;
    public int paidGold;
    public int gem;
    public int paidGem;
    public int entrancePoint; // The entrance points, with which the player pays for stages.
    public int entrancePointMax;
    public int representCharacterId;
    public int characterExp; // The currency with which the player pays for hero levels.
    public int profilePortraitId;
    public int dailyAttendanceDay;
    public string greeting = "";
    public int friendshipPoint;
    public int todayFriendshipPoint;
    public int guildId; // 0 if the player has no guild.
    public long entrancePointChargeTime; // Unix time in ms.
    public int runeInventoryCount;
    public int accessoryInventoryCount;
    public int offlineModeState; // OfflineModeState
    public long offlineModeStartTime;
    public int paidCnt; // The number of purchases, used only for analytics.

    public int GetTotalGem() => (int)Math.Min(int.MaxValue, (long)gem + paidGem);
    public int GetTotalGold() => (int)Math.Min(int.MaxValue, (long)gold + paidGold);
}

public class ServerPlatform
{
    public long accountId;
    public string csId = ""; // The customer support id, which the options window shows.
}

public class ServerPlatformLink
{
    public long accountId;
    public int platformType; // PlatformType
    public string platformId = "";
}

/// <summary>Another player's public data.</summary>
public class ServerOtherAccount
{
    public string nickname = "";
    public int exp;
    public int profilePortraitId;
    public List<ServerCharacterData> characters = [];
}

public class ServerAccountTitle
{
    public int id;
    public int progressCount;
    public bool rewarded;
}

public class ServerTutorialProgress
{
    public int tutorialId;
    public bool rewarded;
    public bool isProgress;
}

public class ServerMaintenance
{
    public long startDate; // Unix time in ms.
    public long endDate; // Unix time in ms.

    public DateTime StartDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(startDate);
    public DateTime EndDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(endDate);
}
