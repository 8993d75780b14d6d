using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetQuestRequest : HttpResponse;

public class GetQuestResponse : HttpResponse
{
    public List<ServerQuestData> quests = [];
    public List<ServerAchievement> achievements = [];
}

public class RewardQuestRequest : HttpResponse
{
    public int questId;
    public bool isAllReceive;
    public int rewardInitType;
}

public class RewardQuestResponse : HttpResponse { public List<ServerQuestData> quests = []; }

public class RewardAchievementRequest : HttpResponse { public int id; }

public class RewardAchievementResponse : HttpResponse { public int id, step; }

public class RewardAllAchievementsRequest : HttpResponse;

public class RewardAllAchievementsResponse : HttpResponse
{
    public List<ServerAchievement> achievements = [];
}

public class GetPeriodicDailyQuestRequest : HttpResponse;

public class GetPeriodicDailyQuestResponse : HttpResponse
{
    public List<ServerQuestData> quests = [];
    public int passedDay; // Day of the event reached.
    public bool isProgressEvent;
}

public class RewardPeriodicDailyQuestRequest : HttpResponse
{
    public int questId;
    public bool isAllReceive;
    public int day;
}

public class RewardPeriodicDailyQuestResponse : HttpResponse { public List<ServerQuestData> quests = []; }
