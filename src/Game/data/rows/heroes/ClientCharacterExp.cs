namespace Karvex.Data.Client;

/// <summary>Experience of one hero level.</summary>
public class ClientCharacterExp : ILevelRow
{
    public int Level { get; set; }

    /// <summary>Needed to pass this level.</summary>
    public int Exp { get; set; }

    /// <summary>Experience of all lower levels; the loader fills it. Not read.</summary>
    public int AccumulateExp { get; set; }

    public float StatusIncreaseRate { get; set; }
}
