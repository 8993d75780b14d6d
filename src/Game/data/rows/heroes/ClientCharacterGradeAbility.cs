namespace Karvex.Data.Client;

/// <summary>The ability that a hero gains at a grade.</summary>
public sealed class ClientCharacterGradeAbility : StatusChangeRow
{
    public int CharacterId { get; set; }
    public string DescTextKey { get; set; } = "";
    public int Grade { get; set; }

    /// <summary>The level of the hero's skill at this grade. Unlike stat changes, the skill levels of several grades don't add up.</summary>
    public int SkillLevel { get; set; }

    public string StatusEffectIds { get; set { field = value; StatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectIdList { get; private set; } = [];

    /// <summary>1 if the battle tooltip shows the grade in a different colour.</summary>
    public int IsAwakening { get; set; }
}
