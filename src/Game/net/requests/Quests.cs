/*
 * Carries quest and achievement lists and the claiming of their rewards, with separate messages
 * for periodic daily quests. The handlers only forward responses to the lobby observer. Claims
 * answer in different shapes: quest claims and the bulk achievement claim return lists, while a
 * single achievement returns its id and step. Each observer method must therefore apply the shape
 * of its own response.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetQuestRequest : HttpResponse;

public class GetQuestResponse : HttpResponse
{
    public List<ServerQuestData> quests = [];
    public List<ServerAchievement> achievements = [];
}

public sealed class GetQuestResponseHandler
    : ResponseHandler<GetQuestResponseHandler, GetQuestResponse, IServerLobbyResponseObserver>
{
    private GetQuestResponseHandler() : base((lobby, response) => lobby.OnGetQuest(response)) { }
}

public class RewardQuestRequest : HttpResponse
{
    public int questId;
    /// <summary>
    /// Travels together with questId, and nothing here clears one when the other is set, so the
    /// sender decides what questId holds in a bulk claim.
    /// </summary>
    public bool isAllReceive;
    public int rewardInitType;
}

public class RewardQuestResponse : HttpResponse { public List<ServerQuestData> quests = []; }

public sealed class RewardQuestResponseHandler
    : ResponseHandler<RewardQuestResponseHandler, RewardQuestResponse, IServerLobbyResponseObserver>
{
    private RewardQuestResponseHandler() : base((lobby, response) => lobby.OnRewardQuest(response)) { }
}

public class RewardAchievementRequest : HttpResponse { public int id; }

/// <summary>
/// Brings two numbers instead of a ServerAchievement, so an observer that keeps a list has to look
/// up the entry by id and apply step to it.
/// </summary>
public class RewardAchievementResponse : HttpResponse { public int id, step; }

public sealed class RewardAchievementResponseHandler
    : ResponseHandler<RewardAchievementResponseHandler, RewardAchievementResponse, IServerLobbyResponseObserver>
{
    private RewardAchievementResponseHandler() : base((lobby, response) => lobby.OnRewardAchievement(response)) { }
}

public class RewardAllAchievementsRequest : HttpResponse;

public class RewardAllAchievementsResponse : HttpResponse
{
    public List<ServerAchievement> achievements = [];
}

public sealed class RewardAllAchievementsResponseHandler
    : ResponseHandler<RewardAllAchievementsResponseHandler, RewardAllAchievementsResponse, IServerLobbyResponseObserver>
{
    private RewardAllAchievementsResponseHandler() : base((lobby, response) => lobby.OnRewardAllAchievements(response)) { }
}

public class GetPeriodicDailyQuestRequest : HttpResponse;

public class GetPeriodicDailyQuestResponse : HttpResponse
{
    public List<ServerQuestData> quests = [];
    public int passedDay; // The current day of the event.
    /// <summary>
    /// An unset bool is false, so a response without this flag reads as an event that isn't in
    /// progress.
    /// </summary>
    public bool isProgressEvent;
}

public sealed class GetPeriodicDailyQuestResponseHandler
    : ResponseHandler<GetPeriodicDailyQuestResponseHandler, GetPeriodicDailyQuestResponse, IServerLobbyResponseObserver>
{
    private GetPeriodicDailyQuestResponseHandler() : base((lobby, response) => lobby.OnGetPeriodicDailyQuest(response)) { }
}

public class RewardPeriodicDailyQuestRequest : HttpResponse
{
    public int questId;
    public bool isAllReceive;
    /// <summary>
    /// Takes the place of rewardInitType in RewardQuestRequest; the two claims have the same fields
    /// otherwise.
    /// </summary>
    public int day;
}

public class RewardPeriodicDailyQuestResponse : HttpResponse { public List<ServerQuestData> quests = []; }

public sealed class RewardPeriodicDailyQuestResponseHandler
    : ResponseHandler<RewardPeriodicDailyQuestResponseHandler, RewardPeriodicDailyQuestResponse, IServerLobbyResponseObserver>
{
    private RewardPeriodicDailyQuestResponseHandler() : base((lobby, response) => lobby.OnRewardPeriodicDailyQuest(response)) { }
}
