namespace Karvex.Data.Client;

/// <summary>An account level and its rewards.</summary>
public sealed class ClientAccountExp : RewardListRow, ILevelRow
{
    public int Level { get; set; }

    /// <summary>The experience needed to complete this level.</summary>
    public int Exp { get; set; }

    /// <summary>The sum of <see cref="Exp"/> over all lower levels, calculated when the table is loaded.</summary>
    public int AccumulateExp { get; set; }
}
