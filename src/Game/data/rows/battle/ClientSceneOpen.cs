namespace Karvex.Data.Client;

/// <summary>The stage that must be cleared before another stage opens.</summary>
public sealed class ClientSceneOpen
{
    public int SceneId { get; set; }
    public int WorldDifficulty { get; set; }
    public int NeedSceneId { get; set; }
    public int NeedWorldDifficulty { get; set; }
}
