using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientCollectionReward
{
    public string CollectionCategory { get; set { field = value; ECollectionCategory = Cell.Enum<CollectionCategory>(value); } } = "";
    public CollectionCategory ECollectionCategory { get; private set; }

    public string CollectionType { get; set { field = value; ECollectionType = Cell.Enum<CollectionType>(value); } } = "";
    public CollectionType ECollectionType { get; private set; }

    public int NeedValue { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; private set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
