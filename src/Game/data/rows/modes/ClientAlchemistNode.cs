using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A room of the alchemist's dungeon.</summary>
public sealed class ClientAlchemistNode : RewardListRow
{
    public int Id { get; set; }
    public int SceneId { get; set; }

    public string IconName { get; set; } = "";

    public string Difficulty { get; set { field = value; EDifficulty = Cell.Enum<AlchemistDifficultyType>(value); } } = "";
    public AlchemistDifficultyType EDifficulty { get; private set; }

    /// <summary>The number of levels added to the level of each monster.</summary>
    public int MonsterLevel { get; set; }

    public int BattlePower { get; set; }
    public int PositionX { get; set; }
    public int PositionY { get; set; }
}
