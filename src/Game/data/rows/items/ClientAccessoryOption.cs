/*
 * Holds one option row, whose text columns are parsed into enums as they are assigned.
 */
namespace Karvex.Data.Client;

/// <summary>An option (extra effect) of an accessory, which improves a stat or adds a skill.</summary>
public sealed class ClientAccessoryOption
{
    public int Id { get; set; }

    /// <summary>
    /// The setter also parses the text into ECharacterStatusType, so the two stay in step. The
    /// initial "" goes straight to the backing field without running the setter, so the enum keeps
    /// its default until a value is assigned.
    /// </summary>
    public string StatusType { get; set { field = value; ECharacterStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType ECharacterStatusType { get; private set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    public string ApplyType { get; set { field = value; EApplyType = Cell.Enum<AccessoryEffectType>(value); } } = "";
    public AccessoryEffectType EApplyType { get; private set; }

    /// <summary>Unused column.</summary>
    public string DescKey { get; set; } = "";

    public int SkillId { get; set; }
    public float ValueMin { get; set; }
    public float ValueMax { get; set; }
}
