/*
 * Supplies a duel's opponent and result, the rankings and the weekend rewards, with PvPType
 * choosing between kinds of duel where a method takes it.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Gives access to duels against other players, and to the rankings.</summary>
public partial interface IUICommonDataStore
{
    ServerPvPStatus? GetPvPStatus(PvPType pvpType);
    List<ServerPvPState> GetPvPStates();
    PvPOpponent? GetPvPOpponent();
    PvPResultInfo GetPvPResult();
    List<ServerPvPRecentRecord> GetPvPRecentRecord();
    int GetMyPvPRank();
    List<ServerPvpRankerInfo> GetPvPRankerInfos(PvPType pvpType);
    List<ServerPvpRankerScore> GetPvPRankerScores(PvPType pvpType);
    List<ServerBattlePowerRanking> GetBattlePowerRanking();
    List<ClientPvpWeekendReward> GetPvPWeekendReward(PvPType pvpType);
    List<ClientPvpWeekendRankingReward> GetPvPWeekendRankingReward(PvPType pvpType);
    /// <summary>
    /// Takes the score first, unlike its neighbours, which start with pvpType.
    /// </summary>
    ClientPvpWeekendReward? GetPvPWeekendRewardScore(int score, PvPType pvpType);
    /// <summary>
    /// Returns the base type, so a caller that needs members of a derived reward must test the type
    /// first.
    /// </summary>
    ClientPvpWeekendRewardBase? GetPvPWeekendRewardScore(PvPType pvpType, int ranking, int score);
    ClientPvpWeekendReward? GetPvPWeekendRewardNextTier(PvPType pvpType, int score);
}
