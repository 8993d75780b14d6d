namespace Karvex.Data.Client;

/// <summary>An artifact enhancement level, with the cost of reaching it.</summary>
public sealed class ClientArtifactExp : ILevelRow
{
    public int Level { get; set; }

    /// <summary>The experience needed to reach this level.</summary>
    public int Exp { get; set; }

    /// <summary>The sum of <see cref="Exp"/> over all lower levels, calculated when the table is loaded. Unused.</summary>
    public int AccumulateExp { get; set; }

    public int Gold { get; set; }
    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }
}
