namespace Karvex.Data.Client;

/// <summary>An account level and its rewards.</summary>
public sealed class ClientAccountExp : RewardListRow, ILevelRow
{
    public int Level { get; set; }

    /// <summary>Needed to pass this level.</summary>
    public int Exp { get; set; }

    /// <summary>Experience of all lower levels; the loader fills it.</summary>
    public int AccumulateExp { get; set; }
}
