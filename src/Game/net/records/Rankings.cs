namespace Karvex.Server.Data;

public class ServerBattleGround
{
    public int bestScore;
}

public class ServerBattleGroundRankingInfo
{
    public int myRank;
    public int myScore;
    public ServerBattleGroundTopRanker? myRankInfo;
    public List<ServerBattleGroundTopRanker> topRankers = [];
}

public class ServerBattleGroundTopRanker
{
    public string nickName = "";
    public int profilePortraitId;
    public string profilePortraitIconName = "";
    public int score;
    public int ranking;
}

/// <summary>The player's result in the most recent past week with a score.</summary>
public class ServerPrevBattleGroundRanking
{
    public int score;
    public int rank;
    public bool reward; // Whether the reward has been claimed.
}

public class ServerBattlePowerRanking
{
    public int ranking;
    public long accountId;
    public int profilePortraitId;
    public int battlePower;
    public string nickName = "";
    public int exp;
    public int presetId;
}
