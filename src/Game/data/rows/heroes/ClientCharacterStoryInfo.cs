namespace Karvex.Data.Client;

/// <summary>An episode of a hero's story, which opens when the hero reaches a certain grade.</summary>
public sealed class ClientCharacterStoryInfo : RewardRow
{
    public int CharacterId { get; set; }
    public int Grade { get; set; }
    public int DialogId { get; set; }
}
