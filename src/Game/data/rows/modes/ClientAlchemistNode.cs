using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A node of the alchemist map; rewards are matched by position.</summary>
public sealed class ClientAlchemistNode
{
    public int Id { get; set; }
    public int SceneId { get; set; }

    public string RewardType { get; set { field = value; RewardTypes = Cell.Enums<RewardType>(value); } } = "";
    public List<RewardType> RewardTypes { get; private set; } = [];

    public string RewardCount { get; set { field = value; RewardCounts = Cell.Ints(value); } } = "";
    public List<int> RewardCounts { get; private set; } = [];

    public string RewardId { get; set { field = value; RewardIds = Cell.Ints(value); } } = "";
    public List<int> RewardIds { get; private set; } = [];

    public string IconName { get; set; } = "";

    public string Difficulty { get; set { field = value; EDifficulty = Cell.Enum<AlchemistDifficultyType>(value); } } = "";
    public AlchemistDifficultyType EDifficulty { get; private set; }

    /// <summary>Levels added to the monsters.</summary>
    public int MonsterLevel { get; set; }

    public int BattlePower { get; set; }
    public int PositionX { get; set; }
    public int PositionY { get; set; }
}
