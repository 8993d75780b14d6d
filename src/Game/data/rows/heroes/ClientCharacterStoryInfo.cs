namespace Karvex.Data.Client;

/// <summary>A story chapter that opens at a hero's grade.</summary>
public sealed class ClientCharacterStoryInfo : RewardRow
{
    public int CharacterId { get; set; }
    public int Grade { get; set; }
    public int DialogId { get; set; }
}
