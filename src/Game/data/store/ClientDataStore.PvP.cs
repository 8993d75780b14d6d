using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for the weekly reward tiers of duels.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientPvpWeekendReward> pvpWeekendRewards = new();
    private Table<ClientPvpWeekendRankingReward> pvpWeekendRankingRewards = new();

    public List<ClientPvpWeekendReward> GetPvPWeekendReward(PvPType pvpType) =>
        pvpWeekendRewards.All(static row => row.GetPvpType(), pvpType);

    public List<ClientPvpWeekendRankingReward> GetPvPWeekendRankingReward(PvPType pvpType) =>
        pvpWeekendRankingRewards.All(static row => row.GetPvpType(), pvpType);

    /// <summary>Returns the highest tier that a score reaches, or the lowest tier if it reaches none.</summary>
    public ClientPvpWeekendReward? GetPvPWeekendRewardScore(int score, PvPType pvpType)
    {
        var tiers = GetPvPWeekendReward(pvpType);
        return tiers.Where(row => row.Score <= score).MaxBy(row => row.Score) ?? tiers.MinBy(row => row.Score);
    }

    /// <summary>Returns the tier for a rank. Players without a rank, or below the last ranking tier, get the tier for their score.</summary>
    public ClientPvpWeekendRewardBase? GetPvpWeekendReward(PvPType pvpType, int ranking, int score) =>
        GetPvPWeekendRankingReward(pvpType).Where(row => ranking > 0 && row.Ranking >= ranking).MinBy(row => row.Ranking)
        ?? (ClientPvpWeekendRewardBase?)GetPvPWeekendRewardScore(score, pvpType);

    /// <summary>Returns the tier above the one that a score reaches, or the highest tier if there is none above.</summary>
    public ClientPvpWeekendReward? GetPvPWeekendRewardNextTier(PvPType pvpType, int score)
    {
        var current = GetPvPWeekendRewardScore(score, pvpType);
        return GetPvPWeekendReward(pvpType).Where(row => row.Score > current?.Score).MinBy(row => row.Score) ?? current;
    }
}
