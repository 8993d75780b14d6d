using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Weekly tiers of the arenas.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientPvpWeekendReward> pvpWeekendRewards = new();
    private Table<ClientPvpWeekendRankingReward> pvpWeekendRankingRewards = new();

    public List<ClientPvpWeekendReward> GetPvPWeekendReward(PvPType pvpType) =>
        pvpWeekendRewards.All(static row => row.GetPvpType(), pvpType);

    public List<ClientPvpWeekendRankingReward> GetPvPWeekendRankingReward(PvPType pvpType) =>
        pvpWeekendRankingRewards.All(static row => row.GetPvpType(), pvpType);

    /// <summary>The highest tier that a score reaches, or the lowest of all.</summary>
    public ClientPvpWeekendReward? GetPvPWeekendRewardScore(int score, PvPType pvpType)
    {
        var tiers = GetPvPWeekendReward(pvpType);
        return tiers.Where(row => row.Score <= score).MaxBy(row => row.Score) ?? tiers.MinBy(row => row.Score);
    }

    /// <summary>The tier of a place in the ranking, or behind the last of these, and without a place, the tier of the score.</summary>
    public ClientPvpWeekendRewardBase? GetPvpWeekendReward(PvPType pvpType, int ranking, int score) =>
        GetPvPWeekendRankingReward(pvpType).Where(row => ranking > 0 && row.Ranking >= ranking).MinBy(row => row.Ranking)
        ?? (ClientPvpWeekendRewardBase?)GetPvPWeekendRewardScore(score, pvpType);

    /// <summary>The tier above that of a score; at the top the tier itself.</summary>
    public ClientPvpWeekendReward? GetPvPWeekendRewardNextTier(PvPType pvpType, int score)
    {
        var current = GetPvPWeekendRewardScore(score, pvpType);
        return GetPvPWeekendReward(pvpType).Where(row => row.Score > current?.Score).MinBy(row => row.Score) ?? current;
    }
}
