using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public ServerBattleGround? GetBattleGround() => battleGround;

    public ServerBattleGroundRankingInfo? GetBattleGroundRankingInfo() => battleGroundRankingInfo;

    public ServerPrevBattleGroundRanking? GetPrevBattleGroundRanking() => prevBattleGroundRanking;

    public int GetLastBattleGroundScore() => lastBattleGroundScore;

    public int GetPrevBattleGroundBestScore() => prevBattleGroundBestScore;

    /// <summary>Sets the scores and rankings. The top players get their ranks from their order in the list, starting at 1.</summary>
    public void SetBattleGround(
        ServerBattleGround? battleGround, ServerBattleGroundRankingInfo? rankingInfo, ServerPrevBattleGroundRanking? prevRanking)
    {
        this.battleGround = battleGround;
        battleGroundRankingInfo = rankingInfo;
        prevBattleGroundRanking = prevRanking;
        for (var i = 0; i < rankingInfo?.topRankers.Count; i++) rankingInfo.topRankers[i].ranking = i + 1;
    }

    public void ChangeBattleGroundScore(int prevBestScore, int bestScore, int lastScore)
    {
        battleGround ??= new();
        battleGround.bestScore = bestScore;
        lastBattleGroundScore = lastScore;
        prevBattleGroundBestScore = prevBestScore;
    }

    /// <summary>Marks the reward for the previous week as claimed.</summary>
    public void SetBattleGroundRankingReward()
    {
        if (prevBattleGroundRanking != null) prevBattleGroundRanking.reward = true;
    }
}
