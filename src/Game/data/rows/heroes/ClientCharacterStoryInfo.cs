using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A story chapter that opens at a hero's grade.</summary>
public sealed class ClientCharacterStoryInfo
{
    public int CharacterId { get; set; }
    public int Grade { get; set; }
    public int DialogId { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; private set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
