namespace Karvex.Data.Client;

/// <summary>A hero or monster. Its stats are added to the base status of its class.</summary>
public sealed class ClientCharacterData : CharacterStatusData
{
    private BattleAttackType attackType;
    private List<int> openSkillIds = [];
    private readonly List<int> statusEffectIds = [];

    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";

    public string ClassType { get; set { field = value; ECharacterClassType = Cell.Enum<CharacterClassType>(value); } } = "";
    public CharacterClassType ECharacterClassType { get; private set; }

    public string SpineName { get; set; } = "";

    public string AttackRangeType { get; set { field = value; EAttackRangeType = Cell.Enum<AttackRangeType>(value); } } = "";
    public AttackRangeType EAttackRangeType { get; private set; }

    public string AttackType { get; set { field = value; attackType = Cell.Enum<BattleAttackType>(value); } } = "";

    /// <summary>Not read; the stat attack distance decides.</summary>
    public int AttackRange { get; set; }

    public string NormalProjectile { get; set; } = "";
    public string OpenSkillId { set => openSkillIds = Cell.Ints(value).FindAll(id => id != 0); }

    public string Synergies { get; set { field = value; SynergyList = Cell.Enums<SynergyType>(value); } } = "";
    public List<SynergyType> SynergyList { get; private set; } = [];

    /// <summary>1 for heroes a player can own.</summary>
    public int Drawable { get; set; }

    public float SpineSize { get; set; }

    /// <summary>Not read.</summary>
    public float SpineOffsetY { get; set; }

    public string HitEffectName { get; set; } = "";
    public string Thumbnail { get; set; } = "";
    public string IllustrateName { get; set; } = "";
    public string IllustrateAtlas { get; set; } = "";
    public string PortraitImg { get; set; } = "";

    public string AttackAnimNames { set => AttackAnimNameList = Cell.Texts(value); }
    public List<string> AttackAnimNameList { get; private set; } = [];

    /// <summary>Not read.</summary>
    public string StatusEffectIds { get; set { field = value; Cell.AppendInts(statusEffectIds, value); } } = "";

    /// <summary>1 for units that fill MP to cast.</summary>
    public int UseMana { get; set; }

    public string HitSoundName { get; set; } = "";
    public int IsBoss { get; set; }

    /// <summary>Not read.</summary>
    public int IsSummonCharacter { get; set; }

    /// <summary>Not read.</summary>
    public int StageChapter { get; set; }

    /// <summary>Size of the body for contacts.</summary>
    public float ColliderSizeX { get; set; }

    public float ColliderSizeY { get; set; }

    /// <summary>1 for a unit that cannot be sold, moved or merged.</summary>
    public int IsFixedType { get; set; }

    /// <summary>1 for a boss that returns stronger when it falls.</summary>
    public int IsGuildRaidBoss { get; set; }

    /// <summary>Scale of the HP bar.</summary>
    public float HpBarRate { get; set; }

    /// <summary>1 for units that no crowd control holds.</summary>
    public int ImmuneCC { get; set; }

    /// <summary>1 if it can be chosen for the custom summon.</summary>
    public int IsCustomPickup { get; set; }

    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    public BattleAttackType GetAttackType() => attackType;

    public List<int> GetOpenSkillIds() => openSkillIds;

    public List<int> GetStatusEffectIds() => statusEffectIds;

    public List<ChangeStatusInfo> GetChangeStatusInfos() =>
        StatusLists.ToInfos(this, StatusTypeList, StatusValueList, ChangeStatusTypeList);
}
