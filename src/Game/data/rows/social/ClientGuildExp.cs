namespace Karvex.Data.Client;

public sealed class ClientGuildExp
{
    public int Level { get; set; }

    /// <summary>Needed to pass this level.</summary>
    public int NeedExp { get; set; }

    /// <summary>Experience of all rows before, in file order; the loader fills it.</summary>
    public int AccumulateExp { get; set; }
}
