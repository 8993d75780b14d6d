namespace Karvex.Data.Client;

/// <summary>The data of an artifact at a certain grade. Each grade has its own table row.</summary>
public sealed class ClientArtifactData : MoreStatusChangeRow
{
    /// <summary>The value of the effect. Its meaning depends on the effect type. For a scarecrow, it is the unit's character id.</summary>
    public float EffectValue { get; set; }

    public string ArtifactEffectType { get; set { field = value; EArtifactEffectType = Cell.Enum<ArtifactEffectType>(value); } } = "";
    public ArtifactEffectType EArtifactEffectType { get; private set; }

    /// <summary>The synergy of the units that get the first set of effects; None for all units without <see cref="MoreSynergy"/>.</summary>
    public string TargetSynergy { get; set { field = value; ETargetSynergy = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType ETargetSynergy { get; private set; }

    /// <summary>
    /// The synergy of the units that get the second set of effects. Units that also have <see cref="TargetSynergy"/> get the first set.
    /// </summary>
    public string MoreSynergy { get; set { field = value; EMoreSynergy = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType EMoreSynergy { get; private set; }

    public int Id { get; set; }
    public int Grade { get; set; }
    public string IconName { get; set; } = "";
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";

    /// <summary>The stats that every hero gains while the player owns the artifact.</summary>
    public string HaveStatusTypes { get; set { field = value; HaveStatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> HaveStatusTypeList { get; private set; } = [];

    public string HaveStatusValues { get; set { field = value; HaveStatusValueList = Cell.Floats(value); } } = "";
    public List<float> HaveStatusValueList { get; private set; } = [];

    public string HaveChangeStatusTypes { get; set { field = value; HaveChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> HaveChangeStatusTypeList { get; private set; } = [];

    public int SkillLevel { get; set; }

    /// <summary>1 if only units with a battle item get the stat changes.</summary>
    public int IsApplyEquipped { get; set; }

    public string VisualEffectName { get; set; } = "";

    /// <summary>1 if the status effects are applied at the start of each round, 0 if they are part of the unit's stats.</summary>
    public int ApplyBattleStart { get; set; }

    public List<ChangeStatusInfo> GetHaveChangeStatusInfos() =>
        StatusLists.ToInfos(this, HaveStatusTypeList, HaveStatusValueList, HaveChangeStatusTypeList);

    /// <summary>Returns a scarecrow's HP and defence as a fraction of the best values in its team, or 1 if the row has no fraction.</summary>
    public float GetStatusValueFirst() => StatusValueList is [> 0f and var first, ..] ? first : 1f;
}
