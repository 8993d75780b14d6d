namespace Karvex.Data.Client;

/// <summary>What a hero gains at a grade.</summary>
public sealed class ClientCharacterGradeAbility : StatusChangeRow
{
    public int CharacterId { get; set; }
    public string DescTextKey { get; set; } = "";
    public int Grade { get; set; }

    /// <summary>A unit takes the skill level and the effects of its highest reached row, and the stats of all reached rows.</summary>
    public int SkillLevel { get; set; }

    public string StatusEffectIds { get; set { field = value; StatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectIdList { get; private set; } = [];

    /// <summary>1 shows the grade apart from the others.</summary>
    public int IsAwakening { get; set; }
}
