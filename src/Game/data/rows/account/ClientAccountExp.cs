namespace Karvex.Data.Client;

/// <summary>An account level and its rewards.</summary>
public sealed class ClientAccountExp : RewardListRow, ILevelRow
{
    public int Level { get; set; }

    /// <summary>The experience needed to complete this level.</summary>
    public int Exp { get; set; }

    /// <summary>The experience of all lower levels, set when the table is loaded.</summary>
    public int AccumulateExp { get; set; }
}
