/*
 * Supplies PvP screens with status, opponent, records and rankings from State, and with weekend
 * reward tables from Data. The opponent and the status are nullable, while the result object is
 * declared non-null.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public ServerPvPStatus? GetPvPStatus(PvPType pvpType) => State.GetPvPStatus(pvpType);
    public List<ServerPvPState> GetPvPStates() => State.GetPvPStates();
    public PvPOpponent? GetPvPOpponent() => State.GetPvPOpponent();
    public PvPResultInfo GetPvPResult() => State.GetPvPResult();
    public List<ServerPvPRecentRecord> GetPvPRecentRecord() => State.GetPvPRecentRecord();
    public int GetMyPvPRank() => State.GetMyPvPRank();
    public List<ServerPvpRankerInfo> GetPvPRankerInfos(PvPType pvpType) => State.GetPvPRankerInfos(pvpType);
    public List<ServerPvpRankerScore> GetPvPRankerScores(PvPType pvpType) => State.GetPvPRankerScores(pvpType);
    public List<ServerBattlePowerRanking> GetBattlePowerRanking() => State.GetBattlePowerRanking();
    public List<ClientPvpWeekendReward> GetPvPWeekendReward(PvPType pvpType) => Data.GetPvPWeekendReward(pvpType);
    public List<ClientPvpWeekendRankingReward> GetPvPWeekendRankingReward(PvPType pvpType) =>
        Data.GetPvPWeekendRankingReward(pvpType);
    /// <summary>
    /// Score comes first here, but the next-tier lookup below takes the PvP type first.
    /// </summary>
    public ClientPvpWeekendReward? GetPvPWeekendRewardScore(int score, PvPType pvpType) =>
        Data.GetPvPWeekendRewardScore(score, pvpType);
    /// <summary>
    /// Despite the shared name, this calls a different Data method that also weighs ranking and
    /// returns the base reward type. For example, (type, 5, 1200) means rank 5 with score 1200;
    /// swapping the two ints still compiles.
    /// </summary>
    public ClientPvpWeekendRewardBase? GetPvPWeekendRewardScore(PvPType pvpType, int ranking, int score) =>
        Data.GetPvpWeekendReward(pvpType, ranking, score);
    public ClientPvpWeekendReward? GetPvPWeekendRewardNextTier(PvPType pvpType, int score) =>
        Data.GetPvPWeekendRewardNextTier(pvpType, score);
}
