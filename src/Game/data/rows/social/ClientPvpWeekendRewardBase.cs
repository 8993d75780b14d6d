using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Display and rewards of a weekly tier.</summary>
public abstract class ClientPvpWeekendRewardBase
{
    private PvPType pvpType;

    public string Type { get; set { field = value; pvpType = Cell.Enum<PvPType>(value); } } = "";

    public string RewardType1 { get; set { field = value; ERewardType1 = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType1 { get; private set; }

    public int RewardId1 { get; set; }
    public int RewardCount1 { get; set; }

    public string RewardType2 { get; set { field = value; ERewardType2 = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType2 { get; private set; }

    public int RewardId2 { get; set; }
    public int RewardCount2 { get; set; }
    public string TierIconName { get; set; } = "";
    public string TierNameKey { get; set; } = "";

    public PvPType GetPvpType() => pvpType;
}
