namespace Karvex.Data.Client;

/// <summary>The experience that a hero needs for a level.</summary>
public class ClientCharacterExp : ILevelRow
{
    public int Level { get; set; }

    /// <summary>The experience needed to reach this level. In the promotion table, the number of cards needed to reach this grade.</summary>
    public int Exp { get; set; }

    /// <summary>The sum of <see cref="Exp"/> over all lower levels, calculated when the table is loaded. Unused.</summary>
    public int AccumulateExp { get; set; }

    public float StatusIncreaseRate { get; set; }
}
