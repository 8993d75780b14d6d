namespace Karvex.Data.Client;

/// <summary>A summon tier of artifacts. Unused.</summary>
public sealed class ClientArtifactDraw
{
    public string NameKey { get; set; } = "";

    public string DrawType { get; set { field = value; EDrawType = Cell.Enum<ArtifactDrawType>(value); } } = "";
    public ArtifactDrawType EDrawType { get; private set; }

    public int CostGem { get; set; }
}
