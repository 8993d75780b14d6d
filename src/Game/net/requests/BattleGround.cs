/*
 * Defines the messages of the battleground: reading its state, starting and finishing a battle,
 * and claiming the ranking reward. Each handler gives its base class a lambda that passes the
 * response to one observer method. The lobby observer gets all responses except that of a finished
 * battle, which goes to the battle observer.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetBattleGroundRequest : HttpResponse;

public class GetBattleGroundResponse : HttpResponse
{
    public ServerPrevBattleGroundRanking? prevRanking;
    public ServerBattleGround? battleGround;
    public ServerBattleGroundRankingInfo? rankingInfo;
    public List<ServerDailyDungeon> dailyDungeon = [];
}

public sealed class GetBattleGroundResponseHandler
    : ResponseHandler<GetBattleGroundResponseHandler, GetBattleGroundResponse, IServerLobbyResponseObserver>
{
    private GetBattleGroundResponseHandler() : base((lobby, response) => lobby.OnGetBattleGround(response)) { }
}

public class StartBattleGroundRequest : HttpResponse { public int presetId; }

/// <summary>
/// Repeats the presetId, so the lobby can tell which preset the battle uses without remembering the
/// request. stageBattle can be null and needs a check before the battle is built from it.
/// </summary>
public class StartBattleGroundResponse : HttpResponse
{
    public int presetId;
    public ServerStageBattle? stageBattle;
}

public sealed class StartBattleGroundResponseHandler
    : TypedResponseHandler<StartBattleGroundResponseHandler, StartBattleGroundResponse, IServerLobbyResponseObserver>
{
    private StartBattleGroundResponseHandler() : base((lobby, response) => lobby.OnStartBattleGround(response)) { }
}

public class FinishBattleGroundRequest : HttpResponse
{
    public int round, score;
    public string token = "";
}

/// <summary>
/// Contains the same four members as GetBattleGroundResponse, so the state can be refreshed without
/// another request. The three scores are only available here, and a receiver can compare bestScore
/// with prevBestScore: 500 after 420 is a new record, for example.
/// </summary>
public class FinishBattleGroundResponse : HttpResponse
{
    public int bestScore, lastScore, prevBestScore;
    public ServerPrevBattleGroundRanking? prevRanking;
    public ServerBattleGround? battleGround;
    public ServerBattleGroundRankingInfo? rankingInfo;
    public List<ServerDailyDungeon> dailyDungeon = [];
}

public sealed class FinishBattleGroundResponseHandler
    : ResponseHandler<FinishBattleGroundResponseHandler, FinishBattleGroundResponse, IServerBattleResponseObserver>
{
    private FinishBattleGroundResponseHandler() : base((battle, response) => battle.OnFinishBattleGround(response)) { }
}

public class RewardBattleGroundRankingRequest : HttpResponse;

/// <summary>
/// Declares no members of its own, so the callback mainly tells the lobby that the claim succeeded.
/// Updated ranking data has to come from another response.
/// </summary>
public class RewardBattleGroundRankingResponse : HttpResponse;

public sealed class RewardBattleGroundRankingResponseHandler
    : ResponseHandler<RewardBattleGroundRankingResponseHandler, RewardBattleGroundRankingResponse, IServerLobbyResponseObserver>
{
    private RewardBattleGroundRankingResponseHandler() : base((lobby, response) => lobby.OnRewardBattleGroundRanking(response)) { }
}
