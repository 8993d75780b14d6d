using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A type of accessory. The server chooses the value of each new accessory at random between the minimum and the maximum.</summary>
public sealed class ClientAccessoryData
{
    public int Id { get; set; }

    public string AccessoryType { get; set { field = value; EAccessoryType = Cell.Enum<AccessoryType>(value); } } = "";
    public AccessoryType EAccessoryType { get; private set; }

    public string StatusType { get; set { field = value; ECharacterStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType ECharacterStatusType { get; private set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    public string Grade { get; set { field = value; EGrade = Cell.Enum<AccessoryGrade>(value); } } = "";
    public AccessoryGrade EGrade { get; private set; }

    public float MinStatusValue { get; set; }
    public float MaxStatusValue { get; set; }

    /// <summary>The step between two possible values in the range.</summary>
    public float Division { get; set; }

    /// <summary>The number of options (extra effects) of a new accessory.</summary>
    public int OptionCount { get; set; }

    public string IconName { get; set; } = "";
    public string AtlasName { get; set; } = "";
    public string NameTextKey { get; set; } = "";
    public int DisassembleMaterialCount { get; set; }

    /// <summary>Unused column.</summary>
    public int DisassembleMaterialId { get; set; }
}
