using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientStageRoundReward
{
    public int SceneId { get; set; }
    public int Difficulty { get; set; }
    public int Round { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; private set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
