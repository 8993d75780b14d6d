/*
 * Holds a tier's name key and gem cost, and parses the draw type whenever its text is set.
 */
namespace Karvex.Data.Client;

/// <summary>A tier of the artifact summon. Unused.</summary>
public sealed class ClientArtifactDraw
{
    public string NameKey { get; set; } = "";

    public string DrawType { get; set { field = value; EDrawType = Cell.Enum<ArtifactDrawType>(value); } } = "";
    public ArtifactDrawType EDrawType { get; private set; }

    public int CostGem { get; set; }
}
