namespace Karvex.Data.Client;

/// <summary>A synergy tier: it is reached by <see cref="NeedCount"/> different heroes of the type.</summary>
public sealed class ClientBattleSynergy
{
    private SynergyType synergyType;

    public string Type { get; set { field = value; synergyType = Cell.Enum<SynergyType>(value); } } = "";
    public string NameKey { get; set; } = "";
    public int NeedCount { get; set; }

    /// <summary>Not read.</summary>
    public string EffectType { get; set; } = "";

    /// <summary>Not read.</summary>
    public string EffectValue { get; set; } = "";

    public string DescTextKey { get; set; } = "";
    public string ResourceIcon { get; set; } = "";

    public string SkillIds { get; set { field = value; SkillIdList = Cell.Ints(value); } } = "";
    public List<int> SkillIdList { get; private set; } = [];

    public string StatusEffectIds { get; set { field = value; StatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectIdList { get; private set; } = [];

    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    /// <summary>The second set goes to units that carry the synergy when the tier reaches a whole team.</summary>
    public string MoreStatusTypes { get; set { field = value; MoreStatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> MoreStatusTypeList { get; set; } = [];

    public string MoreStatusEffectIds { get; set { field = value; MoreStatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> MoreStatusEffectIdList { get; set; } = [];

    public string MoreStatusValues { get; set { field = value; MoreStatusValueList = Cell.Floats(value); } } = "";
    public List<float> MoreStatusValueList { get; private set; } = [];

    public string MoreChangeStatusType { get; set { field = value; MoreChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> MoreChangeStatusTypeList { get; private set; } = [];

    public string TargetType { get; set { field = value; ETargetType = Cell.Enum<SynergyTargetType>(value); } } = "";
    public SynergyTargetType ETargetType { get; private set; }

    /// <summary>Units that receive the effect, for synergies that work by priority; 0 for all.</summary>
    public int PriorityCount { get; set; }

    public string ActiveEffectName { get; set; } = "";

    /// <summary>Not read.</summary>
    public string PriorityEffectName { get; set; } = "";

    public SynergyType GetSynergyType() => synergyType;
}
