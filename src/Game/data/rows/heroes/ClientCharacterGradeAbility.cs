namespace Karvex.Data.Client;

/// <summary>What a hero gains at a grade.</summary>
public sealed class ClientCharacterGradeAbility
{
    public int CharacterId { get; set; }
    public string DescTextKey { get; set; } = "";
    public int Grade { get; set; }

    /// <summary>A unit takes the skill level and the effects of its highest reached row, and the stats of all reached rows.</summary>
    public int SkillLevel { get; set; }

    public string StatusEffectIds { get; set { field = value; StatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectIdList { get; private set; } = [];

    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    /// <summary>1 shows the grade apart from the others.</summary>
    public int IsAwakening { get; set; }
}
