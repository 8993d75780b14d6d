using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The levels that a difficulty adds to the monsters. Negative values make them weaker, as in the first difficulty.</summary>
public sealed class ClientStageDifficultyLevel
{
    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    /// <summary>The levels added in every stage.</summary>
    public int IncreasingLevel { get; set; }

    /// <summary>The levels added per stage after the first.</summary>
    public int IncreasingStageLevel { get; set; }
}
