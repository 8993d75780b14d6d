namespace Karvex.Data.Client;

/// <summary>A dispatch level.</summary>
public sealed class ClientDispatch : RewardListRow
{
    public int Level { get; set; }
    public int AccountLevel { get; set; }
    public int CostGold { get; set; }
    public int CharacterCount { get; set; }

    public string ResourceImage { get; set; } = "";
}
