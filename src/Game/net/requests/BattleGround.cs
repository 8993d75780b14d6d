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

public class StartBattleGroundRequest : HttpResponse { public int presetId; }

public class StartBattleGroundResponse : HttpResponse
{
    public int presetId;
    public ServerStageBattle? stageBattle;
}

public class FinishBattleGroundRequest : HttpResponse
{
    public int round, score;
    public string token = "";
}

public class FinishBattleGroundResponse : HttpResponse
{
    public int bestScore, lastScore, prevBestScore;
    public ServerPrevBattleGroundRanking? prevRanking;
    public ServerBattleGround? battleGround;
    public ServerBattleGroundRankingInfo? rankingInfo;
    public List<ServerDailyDungeon> dailyDungeon = [];
}

public class RewardBattleGroundRankingRequest : HttpResponse;

public class RewardBattleGroundRankingResponse : HttpResponse;
