using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetSeasonPassRequest : HttpResponse;

public class GetSeasonPassResponse : HttpResponse
{
    public List<ServerSeasonPassQuest> quests = [];
    public List<ServerSeasonPassReward> rewards = [];
}

public class RewardSeasonPassStepRequest : HttpResponse
{
    public int passType;
    public bool isPremium;
    public int step;
    public bool isAllReceive;
}

public class RewardSeasonPassStepResponse : HttpResponse { public int passType, normalStep, premiumStep; }

public class RewardSeasonPassQuestRequest : HttpResponse
{
    public int passType, questId;
    public bool isAllReceive;
}

public class RewardSeasonPassQuestResponse : HttpResponse { public List<int> rewardQuestIds = []; }

public class RewardSeasonPassGoldRequest : HttpResponse { public int passType; }

public class RewardSeasonPassGoldResponse : HttpResponse { public int passType, normalStep; }
