namespace Karvex.Data.Client;

/// <summary>The growth of each stat per level above 1. A stat with 0 or less doesn't grow.</summary>
public sealed class ClientCharacterGrowthRate : CharacterStatusData
{
    public string ClassType { get; set { field = value; EClassType = Cell.Enum<CharacterClassType>(value); } } = "";
    public CharacterClassType EClassType { get; private set; }

    public string TargetType { get; set { field = value; ECharacterGrowthTargetType = Cell.Enum<CharacterGrowthTargetType>(value); } } = "";
    public CharacterGrowthTargetType ECharacterGrowthTargetType { get; private set; }
}
