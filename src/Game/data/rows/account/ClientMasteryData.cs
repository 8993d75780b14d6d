namespace Karvex.Data.Client;

/// <summary>A node of the mastery trees.</summary>
public sealed class ClientMasteryData
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";

    public string Category { get; set { field = value; ECategory = Cell.Enum<MasteryCategory>(value); } } = "";
    public MasteryCategory ECategory { get; private set; }

    public int Row { get; set; }
    public int Column { get; set; }

    /// <summary>
    /// The ids of the masteries that must be learned first. <see cref="PreconditionLevels"/> contains the required levels in the same order.
    /// </summary>
    public string PreconditionIds { get; set { field = value; PreconditionIdList = Cell.Ints(value); } } = "";
    public List<int> PreconditionIdList { get; private set; } = [];

    public string PreconditionLevels { get; set { field = value; PreconditionLevelList = Cell.Ints(value); } } = "";
    public List<int> PreconditionLevelList { get; private set; } = [];

    public string StatusType { get; set { field = value; EStatusType = Cell.Enum<CharacterStatusType>(value); } } = "";
    public CharacterStatusType EStatusType { get; private set; }

    public string ChangeStatusType { get; set { field = value; EChangeStatusType = Cell.Enum<ChangeStatusType>(value); } } = "";
    public ChangeStatusType EChangeStatusType { get; private set; }

    public float StatusValue { get; set; }

    /// <summary>The increase in the effect per level above 1.</summary>
    public float IncreaseValue { get; set; }

    public int MaxLevel { get; set; }

    public string EffectType { get; set { field = value; EEffectType = Cell.Enum<MasteryEffectType>(value); } } = "";
    public MasteryEffectType EEffectType { get; private set; }

    public float EffectValue { get; set; }
    public string ResourceIcon { get; set; } = "";

    public float GetCurrentMasteryStatusValue(int level) => StatusValue + IncreaseValue * (level - 1);

    public float GetCurrentMasteryValue(int level) => EffectValue + IncreaseValue * (level - 1);

    /// <summary>Whether the masteries that lead to this one have the required levels.</summary>
    public bool IsOpen(Func<int, int> levelOf)
    {
        for (var i = 0; i < PreconditionIdList.Count; i++)
        {
            var needed = PreconditionLevelList.ElementAtOrDefault(i);
            if (PreconditionIdList[i] is not 0 and var id && levelOf(id) < needed) return false;
        }

        return true;
    }
}
