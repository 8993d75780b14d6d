namespace Karvex.Data.Client;

/// <summary>Not read by any rule.</summary>
public sealed class ClientCharacterLevel
{
    public int Id { get; set; }
    public int Level { get; set; }
    public int AttackPower { get; set; }
    public int HP { get; set; }
}
