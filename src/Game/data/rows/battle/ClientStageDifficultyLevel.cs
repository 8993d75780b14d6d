using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The number of levels that a difficulty adds to the monsters. Negative numbers make them weaker, as in the first difficulty.</summary>
public sealed class ClientStageDifficultyLevel
{
    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    /// <summary>The number of levels added in all stages.</summary>
    public int IncreasingLevel { get; set; }

    /// <summary>The additional number of levels for each stage after the first.</summary>
    public int IncreasingStageLevel { get; set; }
}
