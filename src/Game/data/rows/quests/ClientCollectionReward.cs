/*
 * Links a reward to a collection category, a collection type and a needed value. Setting either
 * text also updates its enum, which cannot be set from outside.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientCollectionReward : RewardRow
{
    public string CollectionCategory { get; set { field = value; ECollectionCategory = Cell.Enum<CollectionCategory>(value); } } = "";
    public CollectionCategory ECollectionCategory { get; private set; }

    public string CollectionType { get; set { field = value; ECollectionType = Cell.Enum<CollectionType>(value); } } = "";
    public CollectionType ECollectionType { get; private set; }

    public int NeedValue { get; set; }
}
