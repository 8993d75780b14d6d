using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Rewards of a stage in a special battle mode.</summary>
public sealed class ClientStageTwoXReward : RewardListRow
{
    public string BattleMode { get; set { field = value; EBattleMode = Cell.Enum<StageBattleMode>(value); } } = "";
    public StageBattleMode EBattleMode { get; private set; }

    public int SceneId { get; set; }
    public int Difficulty { get; set; }
}
