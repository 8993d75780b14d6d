namespace Karvex.Data.Client;

/// <summary>What must be cleared before a stage opens.</summary>
public sealed class ClientSceneOpen
{
    public int SceneId { get; set; }
    public int WorldDifficulty { get; set; }
    public int NeedSceneId { get; set; }
    public int NeedWorldDifficulty { get; set; }
}
