using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A type of rune. The server chooses the value of each new rune at random between the minimum and the maximum.</summary>
public sealed class ClientExclusiveWeaponRune
{
    public int Id { get; set; }

    public string Grade { get; set { field = value; RuneGrade = Cell.Enum<RuneGrade>(value); } } = "";
    public RuneGrade RuneGrade { get; private set; }

    public string StatusType { get; set { field = value; ECharacterStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType ECharacterStatusType { get; private set; }

    public float ValueMin { get; set; }
    public float ValueMax { get; set; }
    public string IconName { get; set; } = "";

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    public int DisassembleMaterialCount { get; set; }
    public string NameTextKey { get; set; } = "";
}
