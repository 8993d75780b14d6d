/*
 * Adds skills, status effects and a second set of stat changes to the set inherited from
 * StatusChangeRow. Assigning a text property parses it into the list beside it, so the lists are
 * ready once the cells are set.
 */
namespace Karvex.Data.Client;

/// <summary>A table row with a second set of stat changes, which only apply to units with a certain synergy.</summary>
public abstract class MoreStatusChangeRow : StatusChangeRow
{
    /// <summary>
    /// The setter replaces the whole list. The initial empty text goes straight to the backing
    /// field without running the setter, so the list needs its own initial value.
    /// </summary>
    public string SkillIds { get; set { field = value; SkillIdList = Cell.Ints(value); } } = "";
    public List<int> SkillIdList { get; set; } = [];

    public string StatusEffectIds { get; set { field = value; StatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectIdList { get; set; } = [];

    public string MoreStatusTypes { get; set { field = value; MoreStatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> MoreStatusTypeList { get; set; } = [];

    public string MoreStatusValues { get; set { field = value; MoreStatusValueList = Cell.Floats(value); } } = "";
    public List<float> MoreStatusValueList { get; private set; } = [];

    public string MoreChangeStatusType { get; set { field = value; MoreChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> MoreChangeStatusTypeList { get; private set; } = [];

    public string MoreStatusEffectIds { get; set { field = value; MoreStatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> MoreStatusEffectIdList { get; set; } = [];

    /// <summary>
    /// Pairs the three lists by index up to the shortest: 3 types, 2 values and 3 kinds give 2
    /// modifiers and a logged error.
    /// </summary>
    public List<ChangeStatusInfo> GetMoreChangeStatusInfos() =>
        StatusLists.ToInfos(this, MoreStatusTypeList, MoreStatusValueList, MoreChangeStatusTypeList);
}
