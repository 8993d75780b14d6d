namespace Karvex.Data.Client;

/// <summary>A hero's exclusive weapon at one enhancement level.</summary>
public sealed class ClientExclusiveWeapon
{
    public int CharacterId { get; set; }
    public int Level { get; set; }

    public string StatusType { get; set { field = value; EStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType EStatusType { get; private set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    public float StatusValue { get; set; }
    public string IconName { get; set; } = "";
}
