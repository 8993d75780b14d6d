namespace Karvex.Data.Client;

/// <summary>The data of a hero's exclusive weapon at a certain enhancement level. Each level has its own table row.</summary>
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
