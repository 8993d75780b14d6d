using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientInfiniteTower
{
    public int Floor { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; private set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
