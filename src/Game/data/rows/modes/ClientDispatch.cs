namespace Karvex.Data.Client;

/// <summary>A dispatch level. In a dispatch, heroes travel and earn rewards while the player is away.</summary>
public sealed class ClientDispatch : RewardListRow
{
    public int Level { get; set; }
    public int AccountLevel { get; set; }
    public int CostGold { get; set; }
    public int CharacterCount { get; set; }

    public string ResourceImage { get; set; } = "";
}
