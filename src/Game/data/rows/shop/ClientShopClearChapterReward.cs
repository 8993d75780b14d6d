using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientShopClearChapterReward
{
    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    /// <summary>Stage that must be cleared.</summary>
    public int SceneId { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; private set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
