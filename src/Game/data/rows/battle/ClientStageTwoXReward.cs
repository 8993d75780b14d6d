using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Rewards of a stage in a special battle mode, matched by position.</summary>
public sealed class ClientStageTwoXReward
{
    public string BattleMode { get; set { field = value; EBattleMode = Cell.Enum<StageBattleMode>(value); } } = "";
    public StageBattleMode EBattleMode { get; private set; }

    public int SceneId { get; set; }
    public int Difficulty { get; set; }

    public string RewardType { get; set { field = value; RewardTypes = Cell.Enums<RewardType>(value); } } = "";
    public List<RewardType> RewardTypes { get; private set; } = [];

    public string RewardId { get; set { field = value; RewardIds = Cell.Ints(value); } } = "";
    public List<int> RewardIds { get; private set; } = [];

    public string RewardCount { get; set { field = value; RewardCounts = Cell.Ints(value); } } = "";
    public List<int> RewardCounts { get; private set; } = [];
}
