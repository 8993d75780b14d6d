namespace Karvex.Data.Client;

/// <summary>A dice line, which is a random stat bonus that the player can roll for a hero.</summary>
public sealed class ClientCharacterDiceStatus
{
    public int Id { get; set; }

    public string Grade { get; set { field = value; EGrade = Cell.Enum<CharacterDiceGrade>(value); } } = "";
    public CharacterDiceGrade EGrade { get; private set; }

    public string StatusType { get; set { field = value; EStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType EStatusType { get; private set; }

    public float StatusValue { get; set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    /// <summary>The chance in thousandths of a percent.</summary>
    public int Rate { get; set; }
}
