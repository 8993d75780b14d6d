namespace Karvex.Data.Client;

/// <summary>A row of an unused table.</summary>
public sealed class ClientCharacterLevel
{
    public int Id { get; set; }
    public int Level { get; set; }
    public int AttackPower { get; set; }
    public int HP { get; set; }
}
