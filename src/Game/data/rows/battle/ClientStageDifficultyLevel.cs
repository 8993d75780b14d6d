using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The levels that a difficulty adds to the monsters. A negative number makes the monsters weaker.</summary>
public sealed class ClientStageDifficultyLevel
{
    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    /// <summary>The number of levels that the monsters gain in every stage.</summary>
    public int IncreasingLevel { get; set; }

    /// <summary>The number of additional levels that the monsters gain for each stage after the first.</summary>
    public int IncreasingStageLevel { get; set; }
}
