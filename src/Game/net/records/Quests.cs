using Karvex.Misc;

namespace Karvex.Server.Data;

public class ServerQuestBase
{
    public int id;
    public int progressCount;
    public int rewarded; // 0 or 1.

    public bool IsRewarded => rewarded != 0;
}

public class ServerQuestData : ServerQuestBase
{
    public int initType; // QuestInitType
    public int adRewarded; // 0 or 1.
    public int passRewarded; // 0 or 1.

    public QuestInitType QuestInitType => (QuestInitType)initType;
    public bool IsAdRewarded => adRewarded != 0;
    public bool IsPassRewarded => passRewarded != 0;
}

public class ServerAchievement : ServerQuestBase
{
    public int rewardStep; // The last claimed step.
}

public class ServerSeasonPassQuest : ServerQuestBase
{
    public int seasonId;
    public int passType; // SeasonPassType
    public long startDate; // Unix time in ms.
    public long endDate; // Unix time in ms.

    public SeasonPassType SeasonPassType => (SeasonPassType)passType;
    public DateTime StartDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(startDate);
    public DateTime EndDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(endDate);
}

public class ServerSeasonPassReward
{
    public int passType; // SeasonPassType
    public int seasonId;
    public int normalStep; // The last claimed step of the free track. Each exchange of surplus points adds 1.
    public int premiumStep; // The last claimed step of the premium track.
    public long startDate; // Unix time in ms.
    public long endDate; // Unix time in ms.
    public int isBuyPremium; // 0 or 1.
    public int leftMultipleCount;
    public int questPoint; // Season pass points that the player has earned.

    public SeasonPassType SeasonPassType => (SeasonPassType)passType;
    public DateTime StartDateServerTime => CodeHelper.ConvertUnixTimeStampToServerDateTime(startDate);
    public DateTime EndDateServerTime => CodeHelper.ConvertUnixTimeStampToServerDateTime(endDate);
    public bool IsBuyPremium => isBuyPremium != 0;
}

public class ServerAttendanceReward
{
    public AttendanceType attendanceType;
    public int rewardDay;
}

public class ServerEventAttendance
{
    public AttendanceType attendanceType;
    public int attendanceDay;
}

/// <summary>The server's flags for the notification dots.</summary>
public class ServerContentsAlarm
{
    public bool isQuestAlarm;
    public bool isAchievementAlarm;
    public int mailCount; // The number of unclaimed messages in the mailbox.
    public bool isPvpEntrance;
    public bool isDailyDungeon;
    public bool isSeasonPassQuestAlarm;
    public bool isDispatchAlarm;
    public bool isBattleGround;
    public bool isShopAlarm;
    public bool isEventShop;
    public bool isPeriodicDailyQuest;
    public bool isOfflineMode;
    public bool isGuildRaid;
    public bool isAccountTitle;
}
