/*
 * Carries season pass quests and rewards, and three kinds of claim: a step, a quest and gold. The
 * handlers forward responses to the lobby observer without further logic. The claim requests all
 * name a passType; the step and gold responses repeat it, but the quest response doesn't.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetSeasonPassRequest : HttpResponse;

public class GetSeasonPassResponse : HttpResponse
{
    public List<ServerSeasonPassQuest> quests = [];
    public List<ServerSeasonPassReward> rewards = [];
}

public sealed class GetSeasonPassResponseHandler
    : ResponseHandler<GetSeasonPassResponseHandler, GetSeasonPassResponse, IServerLobbyResponseObserver>
{
    private GetSeasonPassResponseHandler() : base((lobby, response) => lobby.OnGetSeasonPass(response)) { }
}

public class RewardSeasonPassStepRequest : HttpResponse
{
    public int passType;
    public bool isPremium;
    public int step;
    public bool isAllReceive;
}

/// <summary>
/// Reports both steps at once, although the request chooses with isPremium, so the observer can
/// update both from one response.
/// </summary>
public class RewardSeasonPassStepResponse : HttpResponse { public int passType, normalStep, premiumStep; }

public sealed class RewardSeasonPassStepResponseHandler
    : ResponseHandler<RewardSeasonPassStepResponseHandler, RewardSeasonPassStepResponse, IServerLobbyResponseObserver>
{
    private RewardSeasonPassStepResponseHandler() : base((lobby, response) => lobby.OnRewardSeasonPassStep(response)) { }
}

public class RewardSeasonPassQuestRequest : HttpResponse
{
    public int passType, questId;
    public bool isAllReceive;
}

/// <summary>
/// Holds quest ids without a passType, so an observer that keeps several passes must work out the
/// pass by another route. The list fits a single claim as well as one with isAllReceive set.
/// </summary>
public class RewardSeasonPassQuestResponse : HttpResponse { public List<int> rewardQuestIds = []; }

public sealed class RewardSeasonPassQuestResponseHandler
    : ResponseHandler<RewardSeasonPassQuestResponseHandler, RewardSeasonPassQuestResponse, IServerLobbyResponseObserver>
{
    private RewardSeasonPassQuestResponseHandler() : base((lobby, response) => lobby.OnRewardSeasonPassQuest(response)) { }
}

public class RewardSeasonPassGoldRequest : HttpResponse { public int passType; }

/// <summary>
/// Has no premiumStep, so unlike the step claim it tells the observer nothing about premium
/// progress.
/// </summary>
public class RewardSeasonPassGoldResponse : HttpResponse { public int passType, normalStep; }

public sealed class RewardSeasonPassGoldResponseHandler
    : ResponseHandler<RewardSeasonPassGoldResponseHandler, RewardSeasonPassGoldResponse, IServerLobbyResponseObserver>
{
    private RewardSeasonPassGoldResponseHandler() : base((lobby, response) => lobby.OnRewardSeasonPassGold(response)) { }
}
