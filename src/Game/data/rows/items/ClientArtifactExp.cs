namespace Karvex.Data.Client;

/// <summary>An enhancement level of artifacts.</summary>
public sealed class ClientArtifactExp : ILevelRow
{
    public int Level { get; set; }

    /// <summary>Needed to pass this level.</summary>
    public int Exp { get; set; }

    /// <summary>Experience of all lower levels; the loader fills it. Not read.</summary>
    public int AccumulateExp { get; set; }

    public int Gold { get; set; }
    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }
}
