namespace Karvex.Data.Client;

/// <summary>An artifact at one grade.</summary>
public sealed class ClientArtifactData : MoreStatusChangeRow
{
    /// <summary>Its meaning follows the effect type; for a scarecrow it is the unit's character id.</summary>
    public float EffectValue { get; set; }

    public string ArtifactEffectType { get; set { field = value; EArtifactEffectType = Cell.Enum<ArtifactEffectType>(value); } } = "";
    public ArtifactEffectType EArtifactEffectType { get; private set; }

    /// <summary>Synergy a unit needs for the normal effects; None takes every unit.</summary>
    public string TargetSynergy { get; set { field = value; ETargetSynergy = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType ETargetSynergy { get; private set; }

    /// <summary>Synergy that gives a unit the extra effects.</summary>
    public string MoreSynergy { get; set { field = value; EMoreSynergy = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType EMoreSynergy { get; private set; }

    public int Id { get; set; }
    public int Grade { get; set; }
    public string IconName { get; set; } = "";
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";

    /// <summary>What every hero gains while the artifact is owned.</summary>
    public string HaveStatusTypes { get; set { field = value; HaveStatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> HaveStatusTypeList { get; private set; } = [];

    public string HaveStatusValues { get; set { field = value; HaveStatusValueList = Cell.Floats(value); } } = "";
    public List<float> HaveStatusValueList { get; private set; } = [];

    public string HaveChangeStatusTypes { get; set { field = value; HaveChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> HaveChangeStatusTypeList { get; private set; } = [];

    public int SkillLevel { get; set; }

    /// <summary>1 leaves out units that carry no battle item.</summary>
    public int IsApplyEquipped { get; set; }

    public string VisualEffectName { get; set; } = "";

    /// <summary>1 applies the status effects at the start of the battle instead of at the unit's reset.</summary>
    public int ApplyBattleStart { get; set; }

    public List<ChangeStatusInfo> GetHaveChangeStatusInfos() =>
        StatusLists.ToInfos(this, HaveStatusTypeList, HaveStatusValueList, HaveChangeStatusTypeList);

    /// <summary>The HP rate of a scarecrow unit.</summary>
    public float GetStatusValueFirst() => StatusValueList is [> 0f and var first, ..] ? first : 1f;
}
