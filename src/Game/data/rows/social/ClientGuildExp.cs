namespace Karvex.Data.Client;

public sealed class ClientGuildExp
{
    public int Level { get; set; }

    /// <summary>The experience needed to complete this level.</summary>
    public int NeedExp { get; set; }

    /// <summary>The sum of <see cref="NeedExp"/> over all previous rows of the file, calculated when the table is loaded.</summary>
    public int AccumulateExp { get; set; }
}
