using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>How much stronger a difficulty makes the monsters, or weaker: the first one is gentle.</summary>
public sealed class ClientStageDifficultyLevel
{
    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    /// <summary>Levels added in every stage.</summary>
    public int IncreasingLevel { get; set; }

    /// <summary>Levels added per stage after the first.</summary>
    public int IncreasingStageLevel { get; set; }
}
